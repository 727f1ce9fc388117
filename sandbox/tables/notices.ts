import type { Role } from '../../src/core/screen/session';

/** Something that people are told. */
export interface Notice {
  id: number;
  title: string;
  /** HTML. */
  content: string;
  time: string;
  /** The order that it is about. */
  order?: number;
}

/** One person's copy of a notice. */
export interface NoticeRow {
  id: number;
  notice: number;
  role: Role;
  person: number;
  seen: boolean;
}

/** What everyone who buys, sells or repairs is told: title and HTML. */
export const announcements: [title: string, content: string][] = [
  [
    'Tổng đài hỗ trợ làm việc cả ngày lễ',
    '<p>Tổng đài hỗ trợ làm việc <strong>từ 7 giờ đến 22 giờ</strong>, cả ngày lễ.</p><p>Đơn cứu hộ vẫn được nhận suốt 24 giờ.</p>',
  ],
];
