// Prices are in thousand đồng.

/** Parts made for one vehicle. Each vehicle gets its own product: the line's id plus the vehicle's place. */
export const madeFor = `
1010 | Má phanh gốm | Phanh | Hayaki | 300 | pads | Toyota Vios, Honda City, Kia Morning, Ford Ranger, Mazda CX-5
1020 | Bugi Iridium | Bugi | Denryu | 145 | spark | Toyota Vios, Honda City, Hyundai Accent, Mazda CX-5
1030 | Lọc gió động cơ | Bộ lọc | Airvina | 98 | airFilter | Toyota Vios, Honda City, Kia Morning, Toyota Innova, Ford Ranger
1040 | Dây curoa tổng | Dây curoa, xích | Daesong | 520 | belt | Toyota Vios 2014-, Hyundai Accent, Toyota Innova
1050 | Giảm xóc trước | Giảm xóc, gầm | Hayaki | 1150 | shock | Toyota Vios, Honda City, Kia Morning, Mitsubishi Xpander
1060 | Cụm đèn pha bên phải | Đèn, gương | Nordlicht | 2150 | headlight | Toyota Vios 2018-, Hyundai Accent 2018-, Mitsubishi Xpander
1070 | Lọc dầu động cơ | Bộ lọc | Airvina | 75 | canister | Toyota Vios, Honda City, Kia Morning, Ford Ranger
1080 | Đĩa phanh trước | Phanh | Daesong | 780 | disc | Toyota Vios, Mazda CX-5, Ford Ranger
1090 | Két nước làm mát | Làm mát | Denryu | 1650 | radiator | Toyota Vios 2014-, Kia Morning, Hyundai Accent
1100 | Bộ gạt mưa silicon | Gạt mưa | Nordlicht | 195 | wipers | Toyota Vios, Honda City, Mazda CX-5, Mitsubishi Xpander
1110 | Gương chiếu hậu bên trái | Đèn, gương | Pakdee | 1450 | mirror | Toyota Vios 2014-2022, Honda City, Kia Morning
1120 | Thảm lót sàn 5D | Nội thất | Haivan | 890 | mat | Toyota Vios, Honda City, Mazda CX-5, Mitsubishi Xpander
1130 | Lọc gió điều hòa than hoạt tính | Bộ lọc | Airvina | 165 | cabinFilter | Toyota Vios, Honda City, Toyota Innova
1140 | Rô tuyn cân bằng trước | Giảm xóc, gầm | Daesong | 185 | link | Toyota Vios, Kia Morning, Toyota Innova
1150 | Guốc phanh sau | Phanh | Hayaki | 260 | shoes | Toyota Vios, Honda City, Kia Morning
1160 | Cao su chân máy | Giảm xóc, gầm | Pakdee | 640 | mount | Toyota Vios 2003-2013, Hyundai Accent
1210 | Má phanh đĩa trước | Phanh | Pakdee | 95 | pads | Honda Air Blade, Honda Vision, Yamaha Exciter
1220 | Nhông sên dĩa | Dây curoa, xích | Pakdee | 320 | chain | Honda Wave Alpha, Yamaha Sirius, Yamaha Exciter, Honda Winner X
1230 | Dây curoa xe tay ga | Dây curoa, xích | Daesong | 265 | belt | Honda Vision, Honda Air Blade, Honda SH, Honda Lead
1240 | Lọc gió | Bộ lọc | Airvina | 70 | airFilter | Honda Vision, Honda Wave Alpha, Yamaha Janus
1310 | Lọc dầu diesel | Bộ lọc | Airvina | 240 | canister | Hyundai Porter H150, Isuzu QKR, Thaco Kia K200
1320 | Má phanh tang trống | Phanh | Daesong | 480 | shoes | Hyundai Porter H150, Isuzu QKR, Hino XZU
`;

/** What such a part costs beside the one for a small car or motorbike. */
export const dearer: Record<string, number> = {
  'Kia Morning': 0.85,
  'Honda City': 1.05,
  'Mitsubishi Xpander': 1.15,
  'Toyota Innova': 1.2,
  'Mazda CX-5': 1.35,
  'Ford Ranger': 1.5,
  'Honda SH': 1.4,
  'Yamaha Exciter': 1.2,
  'Isuzu QKR': 1.15,
  'Hino XZU': 1.4,
};

/** Parts for whole kinds of vehicles. */
export const general = `
2011 | Bình ắc quy 12V 45Ah | Ắc quy | Sunvolt | 1150 | battery | Ô tô
2021 | Dầu nhớt tổng hợp 5W-30 | Dầu nhớt | Lubrano | 690 | oil | Ô tô
2031 | Lốp 185/60R15 84H | Lốp xe | Roadline | 1350 | tyre | Toyota Vios, Honda City, Hyundai Accent
2041 | Camera hành trình 2K trước và sau | Điện tử | Denryu | 1890 | dashcam | Ô tô, Xe tải, Xe khách
2051 | Nước làm mát động cơ màu hồng 4L | Làm mát | Lubrano | 180 | coolant | Ô tô, Xe tải
2061 | Bóng đèn pha LED H4 (cặp) | Đèn, gương | Nordlicht | 650 | bulbs | Ô tô
2071 | Bơm lốp điện mini 12V | Dụng cụ, an toàn | Sunvolt | 590 | inflator | Ô tô, Xe máy
2081 | Giá đỡ điện thoại nam châm | Nội thất | Haivan | 120 | phoneHolder
2091 | Dầu phanh DOT 4 500 ml | Phanh | Lubrano | 95 | oil | Ô tô, Xe máy, Xe tải
2101 | Bộ 4 lốp 185/60R15 kèm công lắp, cân bằng động và cân chỉnh thước lái miễn phí trong 12 tháng | Lốp xe | Roadline | 5200 | tyre | Toyota Vios, Honda City, Hyundai Accent
2111 | Bình ắc quy AGM 12V 60Ah cho xe có tính năng tự ngắt máy khi dừng chờ | Ắc quy | Sunvolt | 2350 | battery | Ô tô
2121 | Bọc vô lăng da khâu tay | Nội thất | Haivan | 320 | steering | Ô tô
2131 | Dầu nhớt bán tổng hợp 10W-40 4L | Dầu nhớt | Lubrano | 420 | oil | Ô tô
2141 | Bình chữa cháy mini 1 kg | Dụng cụ, an toàn | Haivan | 145 | extinguisher
2151 | Camera lùi AHD góc rộng | Điện tử | Denryu | 650 | camera | Ô tô
2161 | Dây câu bình ắc quy 3 m | Dụng cụ, an toàn | Sunvolt | 160 | cables | Ô tô, Xe tải
2171 | Nước rửa kính đậm đặc 1L | Gạt mưa | Haivan | 45 | washer | Ô tô, Xe tải, Xe khách
2181 | Cảm biến áp suất lốp van ngoài | Điện tử | Denryu | 980 | tyreSensors | Ô tô
2191 | Khăn lau xe sợi mịn, gói 5 cái | Nội thất | Haivan | 75 | towels
2201 | Dầu hộp số tự động ATF 1L | Dầu nhớt | Lubrano | 210 | oil | Ô tô
2211 | Kích cá sấu 2 tấn | Dụng cụ, an toàn | Daesong | 780 | jack | Ô tô
2221 | Áo ghế da 5 chỗ | Nội thất | Haivan | 2900 | seat | Ô tô
2231 | Còi sên điện 12V | Điện tử | Nordlicht | 280 | horns | Ô tô, Xe máy
2241 | Túi sơ cứu theo xe 36 món | Dụng cụ, an toàn | Haivan | 190 | firstAid
2251 | Đèn pin cứu hộ sạc USB có nam châm | Dụng cụ, an toàn | Sunvolt | 230 | torch
2261 | Rô tuyn lái ngoài Honda City 2020 | Giảm xóc, gầm | Daesong | 220 | link | Honda City 2020-2020
2281 | Nẹp bước chân inox Mazda CX-5 2018 | Nội thất | Haivan | 650 | mat | Mazda CX-5 2018-2018
2291 | Lọc nhớt hộp số Kia Morning 2016 | Bộ lọc | Airvina | 210 | canister | Kia Morning 2016-2016
2311 | Dầu nhớt xe tay ga 10W-30 0,8L | Dầu nhớt | Lubrano | 115 | oil | Xe máy
2321 | Bình ắc quy xe máy 12V 5Ah | Ắc quy | Sunvolt | 280 | battery | Xe máy
2331 | Lốp không săm 80/90-14 | Lốp xe | Roadline | 310 | tyre | Honda Vision, Honda Air Blade, Yamaha Janus
2341 | Đèn trợ sáng LED 40W (cặp) | Đèn, gương | Nordlicht | 380 | worklights | Xe máy
2351 | Bugi xe máy chân dài | Bugi | Denryu | 55 | spark | Xe máy
2411 | Lốp tải 7.00R16 14PR | Lốp xe | Roadline | 3450 | tyre | Xe tải, Rơ moóc
2421 | Bình ắc quy 12V 100Ah | Ắc quy | Sunvolt | 2650 | battery | Xe tải, Xe khách, Tàu thuyền
2431 | Dầu động cơ diesel 15W-40 18L | Dầu nhớt | Lubrano | 1950 | oil | Xe tải, Xe khách, Tàu thuyền
2441 | Đèn hông LED 24V | Đèn, gương | Nordlicht | 65 | markers | Xe tải, Xe khách, Rơ moóc
2511 | Chân vịt nhôm 3 cánh 9 7/8 x 12 | Máy và thiết bị tàu | Pakdee | 2450 | propeller | Tàu thuyền
2521 | Áo phao cứu sinh có phản quang | Dụng cụ, an toàn | Haivan | 285 | lifeVest | Tàu thuyền
2531 | Dây neo 16 mm, cuộn 50 m | Máy và thiết bị tàu | Haivan | 950 | rope | Tàu thuyền
2541 | Bơm nước đáy tàu 12V | Máy và thiết bị tàu | Denryu | 690 | bilgePump | Tàu thuyền
2551 | Đèn hành trình mạn xanh đỏ | Đèn, gương | Nordlicht | 420 | navigationLights | Tàu thuyền
2561 | Kẽm chống ăn mòn vỏ tàu 2 kg | Máy và thiết bị tàu | Haivan | 310 | anode | Tàu thuyền
2686 | Lốp du lịch êm, chọn theo cỡ | Lốp xe | Roadline | 1150 | tyre | Ô tô
2709 | Má phanh trước theo số khung | Phanh | Hayaki | 420 | pads | Ô tô
2727 | Bộ 4 bugi Iridium theo số khung | Bugi | Denryu | 560 | spark | Ô tô
2768 | Má phanh xe máy theo đời xe | Phanh | Pakdee | 85 | pads | Xe máy
2850 | Bộ lọc gió và lọc dầu theo số khung | Bộ lọc | Airvina | 190 | airFilter | Ô tô
2973 | Gạt mưa mềm, chọn theo chiều dài | Gạt mưa | Nordlicht | 95 | wipers | Ô tô
`;
