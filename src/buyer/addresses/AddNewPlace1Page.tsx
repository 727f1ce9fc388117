import { IonButton } from '@ionic/react';
import { logFailure } from '~/core/backend/http';
import { unlessRefused } from '~/core/backend/reply';
import { beginAnew, useIsHere, useVisit } from '~/core/screen/frame';
import { finish, goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useStart } from '~/core/screen/useStart';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { Form } from '~/core/widgets/Form';
import { PhoneField } from '~/core/widgets/PhoneField';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { SelectField } from '~/core/widgets/SelectField';
import { FormPart } from '~/marketplace/editor/FormSection';
import { Gone, leaveGone } from '~/marketplace/editor/gone';
import { TextPart } from '~/marketplace/editor/TextPart';
import { loadAddressTypes } from './api';
import { RegionPart } from './RegionPart';
import {
  addAddressInParts,
  loadAddressInParts,
  loadDistricts,
  loadProvinces,
  loadWards,
  updateAddressInParts,
} from './regions';
import { asSent, NO_DISTRICT, NO_PROVINCE, problemWithTyped, type TypedAddress, typedFrom } from './typedAddress';

const HEADER = 'Thông Báo';
const LIST = '/listplace1';

/** An address that is typed without a map, by province, district and ward. */
export function AddNewPlace1Page() {
  const visit = useVisit('/addnewplace1');
  // Whoever comes back from the sign-in goes on.
  const { entry, query, name } = useStart(visit, ({ step }) => step === visit.step);
  const id = query.id || undefined;
  const dialogs = useDialogs();
  const work = useWork();
  const isHere = useIsHere();
  const load = () => loadAddressInParts(id ?? '');
  const stored = useRecord({
    key: entry && id ? `${id} at ${entry}` : null,
    covered: true,
    load,
    failed(error) {
      if (error instanceof Gone && isHere()) void leaveGone(LIST);
      else logFailure('Address not loaded', error);
    },
  });
  // An address that isn't known can't be saved over.
  const ready = entry > 0 && (!id || stored.data !== undefined);
  const [address, setAddress] = useVisitState(stored.data ?? entry, typedFrom(stored.data));
  // A phone that knows them fills several fields at once.
  const change = (part: Partial<TypedAddress>) => setAddress((address) => ({ ...address, ...part }));
  const { province, district, ward } = address;

  const asked = { revision: entry, covered: true };
  const types = useRecord({ ...asked, key: entry ? 'types' : null, load: loadAddressTypes });
  const provinces = useRecord({ ...asked, key: entry ? 'provinces' : null, load: loadProvinces });
  const districts = useRecord({
    ...asked,
    key: province?.id ?? null,
    load: () => loadDistricts(province?.id ?? ''),
  });
  const wards = useRecord({
    ...asked,
    key: province && district ? `${province.id} ${district.id}` : null,
    load: () => unlessRefused(loadWards(province?.id ?? '', district?.id ?? ''), []),
  });

  const save = async () => {
    const nguoilienhe = signedInId('buyer');
    if (!nguoilienhe) return dialogs.signIn(name);
    // Where nobody knows whether there are wards, one may be missing.
    const problem = problemWithTyped(address, wards.data?.length !== 0);
    if (problem) return dialogs.message(problem, HEADER);
    const saved = await work.run(async (isHere) => {
      const { data: detail } = stored;
      try {
        await (id && detail
          ? updateAddressInParts({ id, detail, load }, nguoilienhe, asSent(address))
          : addAddressInParts(nguoilienhe, asSent(address)));
      } catch (error) {
        if (error instanceof Gone) return void (isHere() && (await leaveGone(LIST)));
        return void dialogs.failure('Lưu thất bại. Vui lòng thử lại sau!', HEADER);
      }
      if (!isHere()) beginAnew(LIST);
      return true;
    });
    if (!saved) return;
    const buttons = [{ text: 'OK', value: true }];
    const read = await dialogs.choose({ header: HEADER, message: 'Lưu thành công', buttons, backdrop: false });
    if (read) await finish('/checkout1');
  };

  return (
    <Screen
      title={id ? 'Chỉnh sửa địa chỉ' : 'Thêm địa chỉ'}
      back={goBack}
      footer={
        ready && (
          <div className="actions">
            <IonButton onClick={save}>{id ? 'Xác nhận' : 'Lưu địa chỉ'}</IonButton>
          </div>
        )
      }
    >
      {stored.failed && <RetryNotice onRetry={stored.reload} />}
      {ready && (
        <Form className="card form-section" onSend={save}>
          <FormPart label="Loại địa chỉ">
            <SelectField
              placeholder="Chọn loại địa chỉ"
              options={(types.data ?? []).map(({ id, name }) => ({ value: id, text: name }))}
              value={address.placetype}
              onPick={(placetype) => change({ placetype })}
              onEmpty={types.reload}
            />
          </FormPart>
          <TextPart
            label="Tên người nhận"
            placeholder="Nhập họ & tên người nhận"
            autocomplete="name"
            autocapitalize="words"
            value={address.fullname}
            onType={(fullname) => change({ fullname })}
          />
          <FormPart label="Số điện thoại">
            <PhoneField
              placeholder="Nhập số điện thoại nhận hàng"
              maxlength={10}
              value={address.phone}
              onType={(phone) => change({ phone })}
            />
          </FormPart>
          <TextPart
            label="Địa chỉ nhận hàng"
            placeholder="Nhập số nhà, tên đường..."
            autocomplete="address-line1"
            value={address.street}
            onType={(street) => change({ street })}
          />
          <RegionPart
            label="Tỉnh / Thành phố"
            placeholder="Chọn tỉnh / thành phố"
            search="Tìm kiếm tỉnh / thành phố"
            regions={provinces}
            value={province}
            onPick={(province) => change({ province, district: undefined, ward: undefined })}
          />
          <RegionPart
            label="Quận / Huyện"
            placeholder="Chọn quận / huyện"
            title="Chọn quận huyện"
            search="Tìm kiếm quận / huyện"
            regions={districts}
            lacking={!province && NO_PROVINCE}
            value={district}
            onPick={(district) => change({ district, ward: undefined })}
          />
          <RegionPart
            label="Phường / Xã"
            placeholder="Chọn phường / xã"
            title="Chọn phường xã"
            search="Tìm phường / xã"
            regions={wards}
            lacking={(!province && NO_PROVINCE) || (!district && NO_DISTRICT)}
            value={ward}
            onPick={(ward) => change({ ward })}
          />
          <label className="row">
            <input
              type="checkbox"
              checked={address.isDefault}
              onChange={({ target }) => change({ isDefault: target.checked })}
            />
            Đặt làm mặc định
          </label>
        </Form>
      )}
    </Screen>
  );
}
