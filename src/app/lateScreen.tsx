import { type ComponentType, lazy, useState } from 'react';
import type { Routes } from '~/core/screen/routes';

export interface LateScreen {
  Page: ComponentType;
  /** Brings the screen's script; undefined when it is here. */
  prepare: () => Promise<unknown> | undefined;
}

/** A screen whose script comes when it is needed. A lazy component alone would be drawn late even with its script here. */
export function lateScreen(load: Routes[string]): LateScreen {
  let Loaded: ComponentType | undefined;
  const bring = async () => {
    const module = await load();
    Loaded = module.default;
    return module;
  };
  const Late = lazy(bring);
  return {
    Page() {
      const [Page] = useState(() => Loaded ?? Late);
      return <Page />;
    },
    prepare: () => (Loaded ? undefined : bring()),
  };
}
