import type { Room } from '../protocol';

export const addresses: Room = {};
