import { IonButton } from '@ionic/react';
import { addCircleOutline, checkmarkCircle, ellipsisVertical, locationOutline } from 'ionicons/icons';
import { logFailure } from '~/core/backend/http';
import { equals } from '~/core/backend/reply';
import { formatPhoneNumber } from '~/core/format/contacts';
import { chooseAction } from '~/core/screen/actions';
import { useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { Icon } from '~/core/widgets/Icon';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { CartButton } from '../CartButton';
import type { DeliveryAddress } from '../cart/records';
import { useCartCount } from '../counts';
import './addresses.css';
import { deleteAddress, loadAddressList } from './api';
import { type AddressListSettings, lists } from './settings';

export const ListPlacePage = () => <AddressList settings={lists.checkout} />;
export const ListPlace1Page = () => <AddressList settings={lists.earlier} />;
export const ListPlaceTab5Page = () => <AddressList settings={lists.book} />;

function AddressList({ settings }: { settings: AddressListSettings }) {
  const { route, title, form, pick, earlier } = settings;
  const { entry, query, name } = useVisit(route);
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(earlier ? 0 : entry);
  const addresses = useRecord({
    key: entry ? buyer : null,
    revision: entry,
    covered: true,
    load: () => loadAddressList(buyer ?? ''),
    failed: (error) => logFailure('Addresses not loaded', error),
  });

  // The way back from the form leads here again, with the same address marked.
  const openForm = (id?: DeliveryAddress['id']) => open(link(form, { id }), { marked: query.id });

  const remove = async (id: DeliveryAddress['id']) => {
    const sure = await dialogs.confirm('Bạn có muốn xóa địa chỉ này khỏi danh sách ?', {
      header: 'Xác nhận!',
      yes: earlier ? 'Đồng Ý' : undefined,
    });
    if (!sure) return;
    await work.run(async () => {
      try {
        await deleteAddress(id);
        // While the screen is still covered: whoever deletes several aims at the next one.
        addresses.update((all) => all.filter((address) => address.id !== id));
        void dialogs.toast('Địa chỉ đã được xóa');
      } catch {
        void dialogs.message('Xóa thất bại. Vui lòng thử lại sau!', 'Thông Báo');
      }
      await addresses.renew();
    });
  };

  const offer = async ({ id }: DeliveryAddress) => {
    const action = await chooseAction<(id: DeliveryAddress['id']) => unknown>('Địa chỉ', [
      { text: 'Chỉnh sửa', value: openForm },
      { text: 'Xóa', value: remove, danger: true },
    ]);
    await action?.(id);
  };

  return (
    <Screen
      title={title}
      back={settings.back(query)}
      end={!earlier && <CartButton count={cart.count} from={name} />}
      header={
        !earlier && (
          <button type="button" className="plain row address-add" onClick={() => openForm()}>
            <Icon icon={addCircleOutline} />
            Thêm địa chỉ
          </button>
        )
      }
      footer={
        earlier && (
          <div className="actions">
            <IonButton onClick={() => openForm()}>Thêm địa chỉ</IonButton>
          </div>
        )
      }
    >
      {/* An older list may lack what has just been saved, and that would be saved again. */}
      {addresses.failed && <RetryNotice onRetry={addresses.reload} />}
      {(addresses.failed ? [] : addresses.data)?.map((address) => (
        <div key={address.id} className="card row address">
          <Icon icon={locationOutline} color="primary" />
          {pick ? (
            <button type="button" className="plain grow" onClick={() => pick(address.id)}>
              <AddressText address={address} oneLine={!earlier} phone={earlier ? address.phone : undefined} />
            </button>
          ) : (
            <div className="grow">
              <AddressText address={address} />
            </div>
          )}
          <div className="address-end">
            <IonButton fill="clear" aria-label={`Tùy chọn cho ${address.full_address}`} onClick={() => offer(address)}>
              <Icon slot="icon-only" icon={ellipsisVertical} />
            </IonButton>
            {pick && equals(query.id, address.id) && <Icon icon={checkmarkCircle} color="success" label="Đang chọn" />}
          </div>
        </div>
      ))}
    </Screen>
  );
}

/** Whose address it is, and where. */
function AddressText({ address, oneLine, ...own }: { address: DeliveryAddress; oneLine?: boolean; phone?: string }) {
  const { typename, status, fullname, full_address } = address;
  const phone = own.phone ?? formatPhoneNumber(address.phone);
  const name = <span className="strong person-name">{fullname}</span>;
  return (
    <>
      <span className="address-kind">
        {typename && <span className="address-type">{typename}</span>}
        {equals(status, 1) && <span className="small">Địa chỉ mặc định</span>}
      </span>
      {oneLine ? (
        <span>
          {name} | <span className="whole">{phone}</span>
        </span>
      ) : (
        <>
          {name}
          <span>{phone}</span>
        </>
      )}
      <span className="muted">{full_address}</span>
    </>
  );
}
