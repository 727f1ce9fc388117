import Quill from 'quill/core';
import Blockquote from 'quill/formats/blockquote';
import Bold from 'quill/formats/bold';
import CodeBlock from 'quill/formats/code';
import Header from 'quill/formats/header';
import Image from 'quill/formats/image';
import Indent from 'quill/formats/indent';
import Italic from 'quill/formats/italic';
import Link from 'quill/formats/link';
import List from 'quill/formats/list';
import Strike from 'quill/formats/strike';
import Underline from 'quill/formats/underline';
import Video from 'quill/formats/video';
import { cleanHtml } from '~/core/format/html';

/** Keeps a video as an embedded frame. By default, the editor stores a link in its place. */
class VideoFrame extends Video {
  override html(): string {
    return (this.domNode as HTMLElement).outerHTML;
  }
}

const formats = {
  header: Header,
  bold: Bold,
  italic: Italic,
  underline: Underline,
  strike: Strike,
  link: Link,
  image: Image,
  video: VideoFrame,
  'code-block': CodeBlock,
  blockquote: Blockquote,
  // There is no button for lists, but stored texts may have some.
  list: List,
  indent: Indent,
};

for (const [name, format] of Object.entries(formats)) Quill.register(`formats/${name}`, format, true);

export function openText(holder: HTMLElement, placeholder: string, start: string): Quill {
  const quill = new Quill(holder, { placeholder, formats: Object.keys(formats) });
  quill.setContents(quill.clipboard.convert({ html: cleanHtml(start) }), 'silent');
  quill.history.clear();
  return quill;
}

/** The text as HTML, to be stored; empty if nothing of it is visible. */
export function htmlOf(quill: Quill): string {
  const isEmpty = !quill.getText().trim() && !quill.root.querySelector('img, iframe');
  return isEmpty ? '' : quill.getSemanticHTML().replaceAll('&nbsp;', ' ');
}
