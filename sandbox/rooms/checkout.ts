import type { Room } from '../protocol';

export const checkout: Room = {};
