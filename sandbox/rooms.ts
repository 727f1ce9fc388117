import type { Room } from './protocol';
import { signin } from './rooms/signin';

/** Who answers what. */
export const rooms: Room[] = [signin];
