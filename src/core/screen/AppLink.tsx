import type { AnchorHTMLAttributes, MouseEvent } from 'react';
import { open, type RouteState } from './navigation';

interface Props extends AnchorHTMLAttributes<HTMLAnchorElement> {
  to: string;
  state?: RouteState;
}

/** A link to a screen. The router's own link is drawn again at every navigation of the app; this one isn't. */
export function AppLink({ to, state, ...rest }: Props) {
  const follow = (event: MouseEvent) => {
    event.preventDefault();
    open(to, state);
  };
  return <a href={to} onClick={follow} {...rest} />;
}
