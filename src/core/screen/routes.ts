import type { ComponentType } from 'react';

/** The routes of one room: each path, and the function that loads the script of its screen. */
export type Routes = Record<string, () => Promise<{ default: ComponentType }>>;

/** For a screen whose file exports several. */
export const screen =
  <Name extends string>(load: () => Promise<Record<Name, ComponentType>>, name: Name) =>
  async () => ({ default: (await load())[name] });
