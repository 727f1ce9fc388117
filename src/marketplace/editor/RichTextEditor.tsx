import { backspaceOutline, codeSlash, image, link, videocam } from 'ionicons/icons';
import type Quill from 'quill/core';
import { type MouseEvent, type ReactNode, useEffect, useRef, useState } from 'react';
import { pause } from '~/core/pause';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { Icon } from '~/core/widgets/Icon';
import { choosePhotos } from '../media/choosePhotos';
import { askForAddress } from './askForAddress';
import { htmlOf, openText } from './quill';
import type { RichTextProps } from './RichText';
import 'quill/dist/quill.core.css';

type Formats = Record<string, unknown>;

interface Range {
  index: number;
  length: number;
}

interface Tool {
  name: string;
  sign: ReactNode;
  /** The format that the button sets, or removes if it is set already. */
  format: string;
  value?: unknown;
}

const tools: Tool[] = [
  { name: 'H1, tiêu đề lớn', sign: 'H1', format: 'header', value: 2 },
  { name: 'H2, tiêu đề nhỏ', sign: 'H2', format: 'header', value: 3 },
  { name: 'Chữ đậm', sign: <b>B</b>, format: 'bold' },
  { name: 'Chữ nghiêng', sign: <i>I</i>, format: 'italic' },
  { name: 'Gạch chân', sign: <u>U</u>, format: 'underline' },
  { name: 'Gạch ngang chữ', sign: <s>S</s>, format: 'strike' },
  { name: 'Trích dẫn', sign: '”', format: 'blockquote' },
  { name: 'Đoạn mã', sign: <Icon icon={codeSlash} />, format: 'code-block' },
];

export default function RichTextEditor({ label, placeholder, start, onType }: RichTextProps) {
  const holder = useRef<HTMLDivElement>(null);
  const [quill, setQuill] = useState<Quill>();
  const [formats, setFormats] = useState<Formats>({});
  const first = useRef({ placeholder, start });
  const told = useRef(onType);
  told.current = onType;

  useEffect(() => {
    if (!holder.current) return;
    // The editor leaves its element changed, so each one gets a new element.
    const place = holder.current.appendChild(document.createElement('div'));
    const quill = openText(place, first.current.placeholder, first.current.start);
    quill.on('text-change', () => told.current(htmlOf(quill)));
    quill.on('editor-change', () => {
      const range = quill.getSelection();
      if (range) setFormats(quill.getFormat(range));
    });
    setQuill(quill);
    return () => place.remove();
  }, []);

  useEffect(() => {
    const attributes = { role: 'textbox', 'aria-multiline': 'true', 'aria-label': label };
    for (const [name, value] of Object.entries(attributes)) quill?.root.setAttribute(name, value);
  }, [quill, label]);

  return (
    <>
      {quill && <Toolbar quill={quill} formats={formats} />}
      <div ref={holder} />
    </>
  );
}

/** The selected range. If the cursor is in a link and nothing is selected, the range of the link. */
function linkedAt(quill: Quill, { index, length }: Range): Range {
  const [leaf, offset] = quill.getLeaf(index);
  const isInLink = !length && leaf && quill.getFormat(index).link;
  return isInLink ? { index: index - offset, length: leaf.length() } : { index, length };
}

function Toolbar({ quill, formats }: { quill: Quill; formats: Formats }) {
  const dialogs = useDialogs();
  const work = useWork();

  const insert = (kind: 'image' | 'video', value: string, at: number) => {
    const before = quill.getLength();
    quill.insertEmbed(at, kind, value, 'user');
    // A video also ends the line that it comes into.
    quill.setSelection(at + quill.getLength() - before);
  };
  // The selection is read first, since opening a sheet removes it.
  const addLink = async () => {
    const { index, length } = linkedAt(quill, quill.getSelection(true));
    const address = await askForAddress('link', String(formats.link ?? ''));
    if (address && !length) quill.insertText(index, address, 'link', address, 'user');
    else if (address !== undefined) quill.formatText(index, length, 'link', address, 'user');
    quill.setSelection(index + (length || address?.length || 0));
  };
  const addVideo = async () => {
    const { index } = quill.getSelection(true);
    const address = await askForAddress('video');
    if (address) insert('video', address, index);
  };
  const addImage = async () => {
    const { index } = quill.getSelection(true);
    const [picture] = await choosePhotos({ most: 1 }, work, dialogs);
    if (picture) insert('image', picture, index);
  };
  const clean = () => {
    const { index, length } = quill.getSelection(true);
    if (length) quill.removeFormat(index, length, 'user');
    else for (const name of Object.keys(formats)) quill.format(name, false, 'user');
  };

  /**
   * The word that a phone's keyboard is still composing isn't in the editor yet. It comes when the text is left, and the
   * cursor finds its place behind it a moment later. Only then does the tool hear of the tap.
   */
  const takeLastWord = (tap: MouseEvent) => {
    if (!tap.isTrusted || !quill.composition.isComposing) return;
    tap.stopPropagation();
    quill.root.blur();
    quill.root.focus({ preventScroll: true });
    const tool = (tap.target as Element).closest('button');
    void pause(50).then(() => tool?.click());
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps the focus in the text
    <div className="rich-tools" onMouseDown={(event) => event.preventDefault()} onClickCapture={takeLastWord}>
      {tools.map(({ name, sign, format, value = true }) => (
        <ToolButton
          key={name}
          name={name}
          pressed={formats[format] === value}
          onTap={() => {
            quill.focus();
            quill.format(format, formats[format] === value ? false : value, 'user');
          }}
        >
          {sign}
        </ToolButton>
      ))}
      <ToolButton name="Liên kết" pressed={Boolean(formats.link)} onTap={addLink}>
        <Icon icon={link} />
      </ToolButton>
      <ToolButton name="Thêm hình ảnh vào mô tả" onTap={addImage}>
        <Icon icon={image} />
      </ToolButton>
      <ToolButton name="Thêm video vào mô tả" onTap={addVideo}>
        <Icon icon={videocam} />
      </ToolButton>
      <ToolButton name="Xóa định dạng" onTap={clean}>
        <Icon icon={backspaceOutline} />
      </ToolButton>
    </div>
  );
}

interface ButtonProps {
  name: string;
  /** Whether the format is set at the cursor. Undefined for buttons that don't set a format. */
  pressed?: boolean;
  onTap: () => void;
  children: ReactNode;
}

const ToolButton = ({ name, pressed, onTap, children }: ButtonProps) => (
  <button type="button" className="plain rich-tool" aria-label={name} aria-pressed={pressed} onClick={onTap}>
    {children}
  </button>
);
