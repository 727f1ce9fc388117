import type { Market } from './market';
import { Sandbox } from './server';
import { CODE, DEAD_NUMBER } from './tables/people';

function whoCanSignIn({ buyers, providers, staff, shippers }: Market): string {
  const rows: [string, { phone: string; name: string }[]][] = [
    [
      'Người mua',
      buyers.filter(({ id }) => id < 21).map(({ phone, fullname }) => ({ phone, name: fullname || '(chưa có tên)' })),
    ],
    ['Người bán', providers.filter(({ is_product }) => is_product === 1)],
    ['Thợ (công ty)', providers.filter(({ is_product, role }) => is_product === 0 && role === 0)],
    ['Thợ (cá nhân)', providers.filter(({ is_product, role }) => is_product === 0 && role === 1)],
    ['Thợ của công ty', staff],
    ['Người giao hàng', shippers.map(({ phone, fullname }) => ({ phone, name: fullname }))],
  ];
  const people = rows.flatMap(([role, list]) => list.map(({ phone, name }) => `  ${phone}  ${role}: ${name}`));
  return [
    '\nSign in with any of these numbers (a new number signs up):',
    ...people,
    `\nThe code is always ${CODE}; no code can be sent to ${DEAD_NUMBER}.\n`,
  ].join('\n');
}

// People of the market read its clock in the app, too, wherever this machine stands.
process.env.TZ = 'Asia/Ho_Chi_Minh';

/** The development server's own market. It starts anew when one of the sandbox's files changes. */
export const sandbox = new Sandbox();
export const welcome = (): string => whoCanSignIn(sandbox.market);
