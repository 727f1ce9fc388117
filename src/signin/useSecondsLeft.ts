import { useEffect, useState } from 'react';

const PAUSE_BEFORE_NEXT_CODE = 30;

/** Seconds until a new code may be asked for; nothing before the first one. */
export function useSecondsLeft(sentAt: number | undefined): number | undefined {
  const [now, setNow] = useState(Date.now);
  const left =
    sentAt === undefined
      ? undefined
      : Math.max(0, PAUSE_BEFORE_NEXT_CODE - Math.floor((Math.max(now, sentAt) - sentAt) / 1000));
  useEffect(() => {
    if (!left) return;
    const timer = setInterval(() => setNow(Date.now()), 250);
    return () => clearInterval(timer);
  }, [left]);
  return left;
}
