import type { Room } from '../protocol';

export const home: Room = {};
