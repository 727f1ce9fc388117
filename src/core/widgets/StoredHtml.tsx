import { ConvertHTML } from '../format/html';
import './storedHtml.css';

/** A text that someone formatted: a seller's description, a content page. */
export const StoredHtml = ({ html }: { html: string }) => (
  // biome-ignore lint/security/noDangerouslySetInnerHtml: ConvertHTML leaves nothing that acts
  <div className="stored-html" dangerouslySetInnerHTML={ConvertHTML(html)} />
);
