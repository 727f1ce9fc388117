import type { Room } from '../protocol';

export const catalogue: Room = {};
