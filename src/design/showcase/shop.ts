/*
 * Sample contents of the shop page: cards for the grid and the carousels, vouchers and categories.
 * Three goods are defined once and reused, while sold counts, stars and links are set per list.
 */
import type { ComponentProps } from 'react';
import type { DemoProductCard } from '../DemoProductCard';
import { pictures } from '../pictures';
import { oils } from '../products';

type Card = ComponentProps<typeof DemoProductCard>;

const petrol = {
  picture: pictures['list-shop-img-2'],
  price: '1.200.000 đ',
  name: 'Dầu nhớt tổng hợp cho động cơ xăng Lubrano Ultra 0W-20',
};
const motorbike = {
  picture: pictures['list-shop-img-3'],
  price: '90.000 đ',
  name: 'Dầu nhớt xe máy Lubrano 4T 10W-40 800ml',
};
const scooter = {
  picture: pictures['list-shop-img-4'],
  price: '190.000 đ',
  name: 'Dầu nhớt tổng hợp toàn phần xe tay ga Lubrano Scooter 10W-30 0,8L',
};

/**
 * Shared by all three lists, so a change here shows in each. It gives no star, which leaves that
 * to the card.
 */
const first: Card = { product: oils.synthetic, sold: '50', to: '/productdetail' };

export const goods: Card[] = [
  first,
  { product: petrol, sold: '500', star: '5.0' },
  { product: motorbike, sold: '230', star: '4.7' },
  { product: scooter, sold: '150', star: '4.7' },
];

/**
 * The same goods with their own order and figures: petrol has '4.7' here but '5.0' in goods, and
 * just here the scooter card has a link.
 */
export const bestSellers: Card[] = [
  first,
  { product: petrol, sold: '500', star: '4.7' },
  { product: scooter, sold: '150', star: '5.0', to: '/productdetail2' },
  { product: motorbike, sold: '230', star: '4.7' },
];

export const deals: Card[] = [
  first,
  { product: scooter, sold: '150', star: '5.0' },
  { product: petrol, sold: '230', star: '4.7' },
  { product: motorbike, sold: '232', star: '5.0' },
];

/**
 * Pairs of title and condition, taken apart by position on the shop page.
 */
export const vouchers = [
  ['Giảm 30K', 'Cho đơn hàng từ 2 triệu'],
  ['Giảm 20K', 'Cho đơn hàng từ 1.5 triệu'],
  ['Giảm 100K', 'Cho đơn hàng từ 5 triệu'],
];

/**
 * Shaped as rows for Facts without an icon, which draws their values muted; each name is a key
 * there and must be unique.
 */
export const categories = [
  { name: 'Dầu nhớt máy', value: '10 sản phẩm' },
  { name: 'Mỡ bôi trơn', value: '5 sản phẩm' },
  { name: 'Dung dịch súc rửa', value: '2 sản phẩm' },
  { name: 'Dung dịch làm mát', value: '2 sản phẩm' },
  { name: 'Bảo dưỡng động cơ', value: '3 sản phẩm' },
];
