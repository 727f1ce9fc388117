import type { AnchorHTMLAttributes, MouseEvent } from 'react';
import { open, type RouteState } from './navigation';

interface Props extends AnchorHTMLAttributes<HTMLAnchorElement> {
  to: string;
  state?: RouteState;
}

/** A link to a screen. Unlike the router's own it doesn't draw anew at every navigation of the app. */
export function AppLink({ to, state, ...rest }: Props) {
  const follow = (event: MouseEvent) => {
    event.preventDefault();
    open(to, state);
  };
  return <a href={to} onClick={follow} {...rest} />;
}
