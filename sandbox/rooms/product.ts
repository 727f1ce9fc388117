import type { Room } from '../protocol';

export const product: Room = {};
