import { useMemo, useRef } from 'react';
import { cover, useFrame } from './frame';

export interface Work {
  /** Covers the screen until a task has ended, however it ends. */
  cover<T>(task: Promise<T>): Promise<T>;
  /** The same for what a tap starts. While it runs, a second tap does nothing and gets undefined. */
  run<T>(task: () => Promise<T>): Promise<T | undefined>;
}

export function useWork(): Work {
  const frame = useFrame();
  const running = useRef(false);
  return useMemo(() => {
    const covered = async <T>(task: Promise<T>) => {
      cover(frame, 1);
      try {
        return await task;
      } finally {
        cover(frame, -1);
      }
    };
    return {
      cover: covered,
      async run(task) {
        if (running.current) return undefined;
        running.current = true;
        try {
          return await covered(task());
        } finally {
          running.current = false;
        }
      },
    };
  }, [frame]);
}
