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
    'Lịch làm việc dịp Tết Dương lịch',
    '<p>Tổng đài hỗ trợ nghỉ ngày <strong>01/01</strong> và làm việc lại từ 8 giờ ngày 02/01.</p><p>Đơn cứu hộ vẫn được nhận suốt 24 giờ.</p>',
  ],
];
