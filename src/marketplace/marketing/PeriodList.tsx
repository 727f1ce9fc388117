import { IonButton, IonRefresher, IonRefresherContent } from '@ionic/react';
import { add } from 'ionicons/icons';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { unlessRefused } from '~/core/backend/reply';
import { sureGone } from '~/core/backend/sure';
import { useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Rows } from '~/core/screen/Rows';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { NETWORK, NETWORK_SHORT } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { Icon } from '~/core/widgets/Icon';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import type { Count } from '../notices/count';
import { HeaderSegments } from '../provider/HeaderSegments';
import { isGone, loadOffers, type Marketer, type Period, remove } from './marketers';
import './marketing.css';

export interface Offer {
  id: Count;
  /** The first and the last day, as the backend writes them. */
  ngaybatdau: string;
  ngayhethan: string;
}

export interface PeriodListSettings<Row extends Offer> {
  route: string;
  title: string;
  marketer: Marketer;
  what: 'Voucher' | 'Programme';
  adds: { label: string; opens: string };
  edits: string | Record<Period, string>;
  empty: string;
  /** Asked before one is deleted, and what is said then. */
  question: string;
  deleted: string;
  /** Says so in passing, and loads again when the list is pulled down. */
  light?: boolean;
  /** Says nothing to whoever isn't signed in. */
  silent?: boolean;
  nameOf: (row: Row) => string;
  /** The first and the last day, where a list has them under other names. */
  daysOf?: (row: Row) => [string | undefined, string | undefined];
  draw: (row: Row) => ReactNode;
}

const periods: Record<Period, string> = { upcoming: 'Sắp diễn ra', happenning: 'Đang diễn ra', end: 'Đã kết thúc' };

/** A provider's vouchers or promotions, by when they hold. */
export function PeriodList<Row extends Offer>({ settings }: { settings: PeriodListSettings<Row> }) {
  const { route, title, marketer, what, adds, empty, light, silent } = settings;
  const { entry } = useVisit(route);
  const account = useSignedInId(marketer.earner);
  const dialogs = useDialogs();
  const [{ period, taps }, setChosen] = useVisitState<{ period: Period; taps: number }>(entry, {
    period: 'upcoming',
    taps: 0,
  });
  const [pulled, setPulled] = useState(false);
  const offers = useRecord({
    key: entry && account ? `${account} ${period}` : null,
    revision: `${entry} ${taps}`,
    load: () => unlessRefused(loadOffers<Row>(marketer, what, account, period), []),
    failed: () => void dialogs.message(NETWORK),
    // A list that is pulled down shows by itself that it loads.
    covered: !pulled,
  });

  useEffect(() => {
    if (entry && !account && !silent) void dialogs.message(NETWORK_SHORT);
  }, [entry, account, silent, dialogs]);

  const refresh = async (refresher: HTMLIonRefresherElement) => {
    setPulled(true);
    await offers.reload();
    setPulled(false);
    await refresher.complete();
  };

  const { renew, update } = offers;
  const dropped = useCallback(
    (gone: Offer) => {
      // While the screen is still covered: whoever deletes several aims at the next one.
      update((rows) => rows.filter(({ id }) => id !== gone.id));
      void renew();
    },
    [renew, update],
  );
  const draw = useCallback(
    (offer: Row) => <OfferCard offer={offer} settings={settings} account={account} period={period} dropped={dropped} />,
    [settings, account, period, dropped],
  );

  return (
    <Screen
      title={title}
      back={marketer.hub}
      end={
        <IonButton aria-label={adds.label} onClick={() => open(adds.opens)}>
          <Icon slot="icon-only" icon={add} />
        </IonButton>
      }
      header={
        <HeaderSegments
          labels={periods}
          chosen={period}
          onChoose={(period) => setChosen({ period, taps })}
          onAgain={() => setChosen({ period, taps: taps + 1 })}
        />
      }
    >
      {light && (
        <IonRefresher slot="fixed" onIonRefresh={({ target }) => void refresh(target as HTMLIonRefresherElement)}>
          <IonRefresherContent />
        </IonRefresher>
      )}
      {offers.failed && <RetryNotice onRetry={offers.reload} />}
      {((offers.data?.length === 0 && !offers.failed) || !account) && (
        <EmptyDataNotice picture="voucher" text={empty} />
      )}
      {offers.data && <Rows items={offers.data} keyOf={({ id }) => id} draw={draw} />}
    </Screen>
  );
}

interface CardProps<Row extends Offer> {
  offer: Row;
  settings: PeriodListSettings<Row>;
  account: string | null;
  period: Period;
  /** Takes a deleted offer out of the list. */
  dropped: (offer: Offer) => void;
}

function OfferCard<Row extends Offer>({ offer, settings, account, period, dropped }: CardProps<Row>) {
  const { marketer, what, edits, question, deleted, light } = settings;
  const { daysOf = ({ ngaybatdau, ngayhethan }) => [ngaybatdau, ngayhethan] } = settings;
  const { id } = offer;
  const dialogs = useDialogs();
  const work = useWork();

  const drop = async () => {
    if (!(await dialogs.confirm(question))) return;
    await work.run(async () => {
      try {
        await sureGone(
          () => remove(marketer, what, id),
          () => isGone(id, marketer, what, account, period),
        );
      } catch {
        return void dialogs.failure('Xóa không thành công. Vui lòng thử lại!');
      }
      dropped(offer);
      void (light ? SaveSuccessToast(deleted) : dialogs.message(deleted));
    });
  };

  return (
    <article className="card own-offer">
      <h2>{settings.nameOf(offer)}</h2>
      <p className="muted small">{daysOf(offer).join(' - ')}</p>
      {settings.draw(offer)}
      <div className="own-offer-actions">
        <IonButton fill="outline" onClick={() => open(link(typeof edits === 'string' ? edits : edits[period], { id }))}>
          Chỉnh sửa
        </IonButton>
        <IonButton fill="outline" onClick={() => void drop()}>
          Xóa
        </IonButton>
      </div>
    </article>
  );
}
