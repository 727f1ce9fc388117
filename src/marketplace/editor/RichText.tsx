import { lazy, Suspense } from 'react';
import './editor.css';

export interface RichTextProps {
  label: string;
  placeholder: string;
  /** The stored text, as HTML. */
  start: string;
  /** Called after each change with the whole text as HTML; empty if nothing is left. */
  onType: (html: string) => void;
}

// The editor's script is large, and loaded with the first form that needs it.
const RichTextEditor = lazy(() => import('./RichTextEditor'));

/** A field for a text with headings, links, pictures and videos. */
export const RichText = (props: RichTextProps) => (
  <div className="rich-text">
    <Suspense fallback={null}>
      <RichTextEditor {...props} />
    </Suspense>
  </div>
);
