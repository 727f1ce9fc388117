import { IonButton } from '@ionic/react';
import { useEffect } from 'react';
import { equals, Refused } from '~/core/backend/reply';
import { marketTime } from '~/core/format/dates';
import { inDong } from '~/core/format/numbers';
import { useNewVisit, useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { announce, useDialogs } from '~/core/screen/useDialogs';
import { useKeptRef } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { Field } from '~/core/widgets/Field';
import { RescuePositionMap } from '~/core/widgets/maps';
import { OrderCardRow } from '~/marketplace/orders/OrderCard';
import { TrackingPage } from '~/marketplace/orders/TrackingPage';
import { hasPosition } from '~/marketplace/places/placeSearch';
import { activeVehicle } from '~/marketplace/vehicles/vehicles';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { goBackFromProductDetail } from '../detail/goBack';
import { MissingNotice } from '../detail/MissingNotice';
import { ToTopButton } from '../detail/ToTopButton';
import { choosePaymentMethod } from '../ordering/PaymentMethodSheet';
import { loadDefaultPaymentMethod, methodWith, type PaymentMethod } from '../ordering/paymentMethods';
import { PlaceAddressField } from '../PlaceAddressField';
import { loadContact, loadService } from './api';
import { callRescue, mayCall, problemWith } from './callRescue';
import { ServiceSummary } from './ServiceSummary';
import { useRescuePlace } from './useRescuePlace';
import { NO_SERVICE, useService } from './useService';
import './services.css';

const NOT_CALLED = 'Bạn đã rời khỏi trang, yêu cầu cứu hộ chưa được gửi!';

/** Calls for help on the road: where one stands, what is needed, and one button. */
export function ServiceDetailHelpPage() {
  const visit = useVisit('/servicedetailhelp');
  const { entry, query, state } = visit;
  const { id = '' } = query;
  const here = link('servicedetailhelp', { id });
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const { search, position, settle } = useRescuePlace(entry);
  const service = useService({ visit, position, revision: search.place.named, advice: 'Vui lòng nhập địa chỉ.' });
  const info = service.data?.info;
  const tryAgain = useNewVisit();

  const contact = useRecord({
    key: entry ? buyer : null,
    revision: entry,
    load: () => loadContact(buyer ?? ''),
    failed: () => void dialogs.message(NETWORK),
  });
  const usual = useRecord({
    key: entry ? buyer : null,
    revision: entry,
    load: () => loadDefaultPaymentMethod(buyer ?? ''),
  });
  const [typedName, setName] = useVisitState<string | undefined>(entry, undefined);
  const [chosen, setChosen] = useVisitState<PaymentMethod | undefined>(entry, undefined);
  const name = typedName ?? contact.data?.fullname ?? '';
  const paymentMethod = chosen ?? usual.data;

  // The sign-in comes between: help is to go where it was called to, not to where the phone is.
  const interrupted = useKeptRef<{ id: string; address: string; name?: string; method?: PaymentMethod }>('rescue');
  const signUp = async (): Promise<void> => {
    const agreed = await dialogs.confirm('Vui lòng đăng ký để sử dụng chức năng này.', { header: 'Thông báo' });
    if (!agreed) return;
    interrupted.current = { id, address: search.wish, name: typedName, method: chosen };
    void open('/registerbuyer', { linknavigate: here });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the next entry goes on with it
  useEffect(() => {
    const draft = interrupted.current;
    if (!entry || !draft) return;
    interrupted.current = undefined;
    if (draft.id !== id) return;
    setName(draft.name);
    setChosen(draft.method);
    if (!draft.address) return;
    search.type(draft.address);
    search.lookUpTyped();
  }, [entry]);

  /** What didn't come before is asked for again: whoever needs help has no time to go back and forth. */
  const call = () =>
    work.run(async (isHere) => {
      if (!buyer) return void signUp();
      const stop = (why?: string) => {
        if (!isHere()) announce(NOT_CALLED);
        else if (why) void dialogs.message(why);
      };
      const now = marketTime();
      if (!(await mayCall(buyer, id))) return;
      const known = contact.data ?? (await loadContact(buyer).catch(() => undefined));
      const fullname = typedName ?? known?.fullname ?? '';
      if (known) setName(fullname);
      const method = paymentMethod ?? (await loadDefaultPaymentMethod(buyer).catch(() => undefined));
      setChosen(method);
      const caller = { phone: known?.didong, fullname, paymentMethod: method, vehicle: activeVehicle() ?? [] };
      const problem = problemWith(caller);
      if (problem) return stop(problem);
      const place = await settle();
      if (!place) return stop();
      let wanted = info;
      try {
        wanted ??= (await loadService(id, buyer, place)).info;
      } catch (error) {
        if (!(error instanceof Refused)) return stop(NETWORK);
      }
      if (!wanted) return stop(NO_SERVICE);
      if (!isHere()) return stop();
      const changed = async () => {
        const present = await loadService(id, buyer, place);
        service.show(present);
        const price = present.info?.price ?? wanted.price;
        return equals(price, wanted.price)
          ? ''
          : `Giá dịch vụ đã thay đổi thành ${inDong(price)}. Vui lòng kiểm tra lại!`;
      };
      await callRescue({ ...caller, nguoilienhe: buyer, id, info: wanted, place, now, changed });
    });

  return (
    <TrackingPage
      title="Thông tin dịch vụ"
      back={() => goBackFromProductDetail(state)}
      end={<CartButton count={cart.count} from={here} />}
      map={
        <div className="rescue-place">
          <div className="rescue-address">
            <PlaceAddressField search={search} />
          </div>
          {hasPosition(search.place) ? <RescuePositionMap locat={search.place} /> : <div className="map" />}
          <ToTopButton entry={entry} />
        </div>
      }
      footer={
        <div className="actions">
          <IonButton onClick={call}>Đặt ngay</IonButton>
        </div>
      }
    >
      {service.problem && (
        <MissingNotice
          error={service.error}
          none={NO_SERVICE}
          text={service.problem}
          onRetry={hasPosition(search.place) ? service.reload : tryAgain}
        />
      )}
      {info && (
        <section className="card product-head">
          <ServiceSummary {...info} />
        </section>
      )}
      <section className="card order-card">
        <div className="row rescue-name">
          <span aria-hidden="true">Họ tên</span>
          <Field label="Họ tên" className="grow" autocapitalize="words" value={name} onType={setName} />
        </div>
        <OrderCardRow
          end={<strong>{methodWith(paymentMethod)?.label}</strong>}
          onOpen={() => void choosePaymentMethod(paymentMethod, setChosen, true)}
        >
          Phương thức thanh toán
        </OrderCardRow>
      </section>
    </TrackingPage>
  );
}
