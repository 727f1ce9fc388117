/*
 * Lets a courier write to support and shows the company's email address above the form. The letter
 * is held in kept state, and both the form and its button pass it to the same send. The address is
 * a record of its own, so a failure to load it brings a message but leaves the form in place. The
 * letter is emptied only after the backend's reply has been accepted.
 */
import { IonButton } from '@ionic/react';
import { useEffect } from 'react';
import { requestUrl } from '~/core/backend/client';
import { accepted, dataOf, Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { NETWORK, NETWORK_SHORT } from '~/core/texts';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { Form } from '~/core/widgets/Form';
import { appLogoImage } from '~/core/widgets/pictures';
import { LongTextPart, TextPart } from '~/marketplace/editor/TextPart';
import { ProfileRow, ProfileSection } from '~/marketplace/profile/ProfileRow';
import { signInOf } from '~/marketplace/profile/signIns';
import './account.css';

const ROUTE = '/shippersupport';
/**
 * This is both the first value of the letter and what it returns to after sending. The letter is
 * spread into the request, so these keys are also the posted field names, and renaming one changes
 * what the backend receives.
 */
const EMPTY = { ten: '', sodienthoai: '', message: '' };

/** Where couriers ask for help. */
export function ShipperSupportPage() {
  const { entry } = useVisit(ROUTE);
  const ShipperID = useSignedInId('shipper');
  const dialogs = useDialogs();
  const work = useWork();
  const [letter, setLetter] = useKeptState('support letter', EMPTY);
  const address = useRecord({
    key: entry ? ShipperID : null,
    revision: entry,
    // Only the email is kept from the reply, so address.data is plain text. Until it arrives the
    // span is simply empty.
    load: async () => dataOf(await requestUrl<{ email: string }>('GetInfoCompany.php', 'get')).email,
    failed: () => void dialogs.message(NETWORK),
    covered: true,
  });

  // Without a courier's id the screen stays open and shows a message; the way to the sign-in comes
  // only with sending. The effect runs again whenever one of its dependencies changes, so an
  // unstable dialogs object would repeat the message.
  useEffect(() => {
    if (entry && !ShipperID) void dialogs.message(NETWORK_SHORT);
  }, [entry, ShipperID, dialogs]);

  const send = () =>
    void work.run(async () => {
      // This returns before any request is made and before the letter is emptied, so what was
      // typed is still in the state when the sign-in opens.
      if (!ShipperID) return open(signInOf.shipper);
      try {
        accepted(await requestUrl('InsertShipperSupport.php', 'post', { ...letter, ShipperID }));
      } catch (error) {
        // A refusal is shown in the backend's own words if it has any. A refusal with an empty
        // message and every other error fall back to NETWORK. Returning here skips the reset
        // below, so the letter can be sent again.
        return void dialogs.message((error instanceof Refused && error.message) || NETWORK);
      }
      setLetter(EMPTY);
      void dialogs.message('Đã gửi hỗ trợ thành công!');
    });

  return (
    <Screen title="Hỗ trợ" back="/shipperhome" end={<ShipperHomeButton />}>
      <ProfileSection>
        <ProfileRow label="Câu hỏi thường gặp" onOpen={() => void dialogs.inDevelopment()} />
      </ProfileSection>
      <section className="card support-address">
        <img src={appLogoImage} alt="Drivana" height="32" />
        <p>
          Email: <span className="link">{address.data}</span>
        </p>
      </section>
      <Form className="card form-section" onSend={send}>
        <TextPart
          label="Tên"
          placeholder="Tên"
          autocapitalize="words"
          value={letter.ten}
          onType={(ten) => setLetter({ ...letter, ten })}
        />
        <TextPart
          label="Số điện thoại"
          placeholder="Số điện thoại"
          type="tel"
          value={letter.sodienthoai}
          onType={(sodienthoai) => setLetter({ ...letter, sodienthoai })}
        />
        <LongTextPart
          label="Tin nhắn"
          placeholder="Tin nhắn"
          rows={5}
          value={letter.message}
          onType={(message) => setLetter({ ...letter, message })}
        />
        <IonButton expand="block" onClick={send}>
          Xác nhận
        </IonButton>
      </Form>
    </Screen>
  );
}
