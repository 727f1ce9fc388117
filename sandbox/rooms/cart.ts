import type { Room } from '../protocol';

export const cart: Room = {};
