import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';

const kinds = {
  link: { title: 'Liên kết', placeholder: 'Địa chỉ trang web', wrong: 'Địa chỉ không hợp lệ!', read: linkAddress },
  video: {
    title: 'Video',
    placeholder: 'Địa chỉ video YouTube hoặc Vimeo',
    wrong: 'Chỉ dùng được video của YouTube hoặc Vimeo!',
    read: videoAddress,
  },
};

/** Asks for the address of a link or a video. An empty text removes the link. */
export const askForAddress = (kind: keyof typeof kinds, before = ''): Promise<string | undefined> =>
  openSheet<string>({ label: kinds[kind].title }, (close) => <AddressForm kind={kind} before={before} close={close} />);

interface Props {
  kind: keyof typeof kinds;
  before: string;
  close: (address?: string) => void;
}

function AddressForm({ kind, before, close }: Props) {
  const { title, placeholder, wrong, read } = kinds[kind];
  const [typed, setTyped] = useState(before);
  const dialogs = useDialogs();
  const send = () => {
    const address = typed.trim() && read(typed.trim());
    if (address === undefined) void dialogs.message(wrong);
    else close(address);
  };
  return (
    <Sheet title={title} close={() => close()} footer={<IonButton onClick={send}>Xong</IonButton>}>
      <Form className="address-form-part" onSend={send}>
        <Field
          label={placeholder}
          placeholder={placeholder}
          inputmode="url"
          autocapitalize="none"
          value={typed}
          onType={setTyped}
        />
      </Form>
    </Sheet>
  );
}

/** The complete address of a link; people leave out its "https://". */
function linkAddress(typed: string): string | undefined {
  const address = /^[a-z]+:/i.test(typed) ? typed : `https://${typed}`;
  return /^(https?:\/\/[^\s/]+\.[^\s]+|mailto:\S+|tel:\S+)$/i.test(address) ? address : undefined;
}

/** The address to embed a video, made from that of its page. */
function videoAddress(typed: string): string | undefined {
  const [, tube] =
    /(?:youtu\.be\/|youtube(?:-nocookie)?\.com\/(?:watch\?(?:.*&)?v=|embed\/|shorts\/))([\w-]+)/.exec(typed) ?? [];
  if (tube) return `https://www.youtube.com/embed/${tube}`;
  const [, vimeo] = /vimeo\.com\/(?:video\/)?(\d+)/.exec(typed) ?? [];
  return vimeo && `https://player.vimeo.com/video/${vimeo}`;
}
