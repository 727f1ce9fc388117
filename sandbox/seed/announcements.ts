/** What everyone who buys, sells or repairs is told: title and HTML. */
export const announcements: [title: string, content: string][] = [
  [
    'Lịch làm việc dịp Tết Dương lịch',
    '<p>Tổng đài hỗ trợ nghỉ ngày <strong>01/01</strong> và làm việc lại từ 8 giờ ngày 02/01.</p><p>Đơn cứu hộ vẫn được nhận suốt 24 giờ.</p>',
  ],
];
