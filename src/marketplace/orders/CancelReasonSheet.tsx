import { IonButton, IonRadio, IonRadioGroup } from '@ionic/react';
import { useState } from 'react';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { useDraft } from '~/core/screen/useDraft';
import { useWork } from '~/core/screen/useWork';
import '~/core/widgets/widgets.css';
import './orders.css';

/** A reason as it is offered, and as it is sent. */
export interface CancelReason {
  label: string;
  value: string;
}

/** What has been chosen so far. The screen keeps it for the visit, so that one can close the sheet and go on later. */
export interface CancelDraft {
  chosen: string;
  typed: string;
}

export const emptyCancelDraft = (): CancelDraft => ({ chosen: '', typed: '' });

/** The draft of the order or the visit in view: another one begins with an empty draft. */
export const useCancelDraft = (order: number | string | undefined): CancelDraft => useDraft(order, emptyCancelDraft);

interface Options {
  title: string;
  /** Beside "Khác", which lets one type a reason. */
  reasons: CancelReason[];
  placeholder: string;
  draft: CancelDraft;
  /** Told in place of sending when there is no reason. Without it none is needed. */
  missing?: string;
  /** Of the message that tells it. */
  header?: string;
  /** Whether a text of nothing but blanks is no reason. */
  refuseBlanks?: boolean;
  /** True once the order is cancelled; the sheet stays open otherwise, and whoever sends says why. */
  send: (reason: string) => Promise<boolean>;
}

/** Asks why an order is to be cancelled, and cancels it; true once that is done. */
export const cancelWithReason = (options: Options): Promise<true | undefined> =>
  openSheet<true>({ label: options.title }, (close) => <CancelReasonSheet {...options} close={close} />);

const OTHER = 'Khác';

function CancelReasonSheet(props: Options & { close: (done?: true) => void }) {
  const { title, reasons, placeholder, draft, missing, header, refuseBlanks = false, send, close } = props;
  const [{ chosen, typed }, setShown] = useState(draft);
  const dialogs = useDialogs();
  const work = useWork();

  const keep = (change: CancelDraft) => {
    Object.assign(draft, change);
    setShown(change);
  };

  const submit = () =>
    work.run(async () => {
      const reason = chosen === OTHER ? typed : (reasons.find(({ label }) => label === chosen)?.value ?? '');
      if (missing && !(refuseBlanks ? reason.trim() : reason)) return void dialogs.message(missing, header);
      if (await send(reason)) close(true);
    });

  return (
    <Sheet title={title} close={close} footer={<IonButton onClick={submit}>Xác nhận</IonButton>}>
      <IonRadioGroup
        className="options"
        value={chosen}
        onIonChange={({ detail }) => keep({ chosen: detail.value, typed: '' })}
      >
        {[...reasons.map(({ label }) => label), OTHER].map((label) => (
          <IonRadio key={label} value={label} justify="space-between">
            {label}
          </IonRadio>
        ))}
      </IonRadioGroup>
      {chosen === OTHER && (
        <textarea
          className="field cancel-text"
          rows={5}
          placeholder={placeholder}
          aria-label={placeholder}
          value={typed}
          onChange={({ target }) => keep({ chosen, typed: target.value })}
        />
      )}
    </Sheet>
  );
}
