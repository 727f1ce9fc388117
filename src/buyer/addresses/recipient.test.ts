import { expect, test } from 'vitest';
import { problemWith } from './recipient';

const complete = { placetype: '1', fullname: 'Lan Anh', phone: '0901234567' };

test.each([
  ['nothing but the first problem', { placetype: '', fullname: '', phone: '' }, false, 'Vui lòng chọn loại địa chỉ!'],
  ['the address before the name', { ...complete, fullname: '' }, false, 'Vui lòng nhập địa chỉ!'],
  ['a name of blanks', { ...complete, fullname: '  ' }, true, 'Vui lòng nhập họ tên!'],
  ['no phone', { ...complete, phone: '' }, true, 'Vui lòng nhập số điện thoại!'],
  [
    'ten digits without the leading 0',
    { ...complete, phone: '9012345678' },
    true,
    'Số điện thoại không đúng định dạng',
  ],
  ['a number of another country', { ...complete, phone: '+66123456' }, true, 'Số điện thoại không đúng định dạng'],
  ['nine digits without the leading 0', { ...complete, phone: '901234567' }, true, undefined],
])('%s', (_, recipient, addressed, problem) => {
  expect(problemWith(recipient, addressed)).toBe(problem);
});
