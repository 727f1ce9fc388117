import { ConvertHTML } from '../format/html';
import './storedHtml.css';

/** A text that someone formatted: a seller’s description, a content page. ConvertHTML leaves nothing in it that acts. */
export const StoredHtml = ({ html }: { html: string }) => (
  <div className="stored-html" dangerouslySetInnerHTML={ConvertHTML(html)} />
);
