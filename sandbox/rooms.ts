import type { Room } from './protocol';
import { signin } from './rooms/signin';
import { vehicles } from './rooms/vehicles';

/** Who answers what. */
export const rooms: Room[] = [signin, vehicles];
