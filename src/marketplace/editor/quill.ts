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

/** The data URLs of the pictures in texts, by the short addresses under which the editor has them. */
const pictures = new Map<string, string>();

/** A picture that the text itself holds. The editor writes its HTML anew with each letter, and a photo would take a second. */
class ShortImage extends Image {
  // By itself, the editor takes no such address.
  static override sanitize(url: string): string {
    return pictures.has(url) ? url : shorten(Image.sanitize(url));
  }
}

function shorten(value: string): string {
  const [head, type] = /^data:([\w./+-]*);base64,/.exec(value) ?? [];
  if (!head) return value;
  // The same text is opened again and again, and its pictures stay in memory.
  for (const [address, picture] of pictures) if (picture === value) return address;
  try {
    const letters = atob(value.slice(head.length));
    const bytes = new Uint8Array(letters.length);
    for (let at = 0; at < letters.length; at++) bytes[at] = letters.charCodeAt(at);
    const address = URL.createObjectURL(new Blob([bytes], { type }));
    pictures.set(address, value);
    return address;
  } catch {
    // A broken picture stays as it is.
    return value;
  }
}

const formats = {
  header: Header,
  bold: Bold,
  italic: Italic,
  underline: Underline,
  strike: Strike,
  link: Link,
  image: ShortImage,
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
  // A tap on a picture leaves the cursor in another field, and what is typed then would go there.
  quill.root.addEventListener('click', ({ target }) => {
    const picture = target instanceof HTMLImageElement && quill.scroll.find(target);
    if (picture) quill.setSelection(quill.getIndex(picture) + 1);
  });
  return quill;
}

/** The text as HTML, to be stored; empty if nothing of it is visible. */
export function htmlOf(quill: Quill): string {
  const isEmpty = !quill.getText().trim() && !quill.root.querySelector('img, iframe');
  if (isEmpty) return '';
  const html = quill.getSemanticHTML().replaceAll('&nbsp;', ' ');
  // Strings that are only put together aren't copied.
  return html.split(/(blob:[^"]+)/).reduce((text, part) => text + (pictures.get(part) ?? part), '');
}
