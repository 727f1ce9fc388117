import { whoCanSignIn } from './seed/people';
import { Sandbox } from './server';

/** The development server's own market. It starts anew when one of the sandbox's files changes. */
export const sandbox = new Sandbox();
export const welcome = (): string => whoCanSignIn(sandbox.market);
