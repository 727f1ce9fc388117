import type { ComponentType } from 'react';

/** A room's own list: path and screen, loaded when it is first opened. */
export type Routes = Record<string, () => Promise<{ default: ComponentType }>>;

/** One screen of a file that holds several. */
export const screen =
  <Name extends string>(load: () => Promise<Record<Name, ComponentType>>, name: Name) =>
  async () => ({ default: (await load())[name] });
