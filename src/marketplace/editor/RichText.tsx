import { lazy, Suspense } from 'react';
import './editor.css';

export interface RichTextProps {
  label: string;
  placeholder: string;
  /** What it begins with, as it is stored. */
  start: string;
  /** Receives the whole text as HTML after each change; the empty text when nothing is left. */
  onType: (html: string) => void;
}

// The editor comes with the first text that is formatted.
const RichTextEditor = lazy(() => import('./RichTextEditor'));

/** A text with headings, links, pictures and videos. */
export const RichText = (props: RichTextProps) => (
  <div className="rich-text">
    <Suspense fallback={null}>
      <RichTextEditor {...props} />
    </Suspense>
  </div>
);
