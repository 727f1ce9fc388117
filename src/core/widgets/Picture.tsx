import { type ImgHTMLAttributes, useState } from 'react';

interface Props extends ImgHTMLAttributes<HTMLImageElement> {
  /** Shown where there is no `src`, and once its picture has failed to load. */
  fallback?: string;
}

/** A picture in its reserved place, square unless its class says otherwise. It loads when it comes near the view. */
export function Picture({ src, fallback, alt = '', className = '', ...rest }: Props) {
  const [failed, setFailed] = useState<string>();
  const shown = src && src !== failed ? src : fallback;
  return (
    <img
      loading="lazy"
      decoding="async"
      {...rest}
      className={`picture ${className}`}
      alt={alt}
      src={shown}
      onError={() => setFailed(src)}
    />
  );
}
