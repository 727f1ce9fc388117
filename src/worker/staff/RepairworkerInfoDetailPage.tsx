import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { sureGone } from '~/core/backend/sure';
import { formatDate } from '~/core/format/dates';
import { leaveForm } from '~/core/screen/frame';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { DayField } from '~/core/widgets/DayField';
import { Form } from '~/core/widgets/Form';
import { Picture } from '~/core/widgets/Picture';
import { defaultAvatarImage } from '~/core/widgets/pictures';
import { type Edited, type EditorSettings, StoredEditorScreen } from '~/marketplace/editor/EditorScreen';
import { FormPart, FormSection } from '~/marketplace/editor/FormSection';
import { TextPart } from '~/marketplace/editor/TextPart';
import { useSave } from '~/marketplace/editor/useSave';
import { isStaff, loadWorker, removeWorker, type StaffDetail, updateWorker } from './api';
import '~/marketplace/profile/profile.css';
import './staff.css';

const LIST = '/manageworker';
const HEADING = 'Thông Báo';

const editor: EditorSettings = {
  route: '/repairworkerinfodetail',
  title: 'Thông tin thợ',
  of: 'worker',
  list: LIST,
  button: 'Cập nhật',
  failure: NETWORK,
  heading: HEADING,
};

/** One of a company's workers. */
export const RepairworkerInfoDetailPage = () => (
  <StoredEditorScreen settings={editor} load={loadWorker} beside={({ id }) => <RemoveButton id={id} />}>
    {(stored) => <WorkerForm {...stored} />}
  </StoredEditorScreen>
);

function WorkerForm({ id, detail: { image, hoten, sdt, ngaysinh, service } }: Edited<StaffDetail>) {
  const [name, setName] = useState(hoten);
  const [birthday, setBirthday] = useState(ngaysinh ?? '');
  const account = useSignedInId('worker') ?? '';
  const save = useSave();
  const send = () =>
    save({
      checks: [
        [!name, 'Vui lòng nhập họ tên thợ sửa chữa'],
        [!birthday, 'Vui lòng nhập ngày sinh thợ sửa chữa'],
      ],
      send: () => updateWorker(id, name, birthday),
      async made() {
        const { hoten, ngaysinh } = await loadWorker(id, account);
        return hoten === name && formatDate(ngaysinh) === formatDate(birthday);
      },
      failed: () => NETWORK,
      heading: HEADING,
      saved: 'Cập nhật thợ sửa chữa thành công!',
      list: LIST,
    });

  return (
    <>
      <div className="profile-picture">
        <Picture src={uploaded(image)} fallback={defaultAvatarImage} />
      </div>
      <FormSection title="Thông tin thợ">
        <Form className="form-section" onSend={() => void send()}>
          <TextPart
            label="Họ tên thợ"
            placeholder="Nhập họ tên thợ"
            autocapitalize="words"
            value={name}
            onType={setName}
          />
          <FormPart label="Số điện thoại">
            <p>{sdt}</p>
          </FormPart>
          <DayField past label="Ngày sinh" placeholder="Nhập ngày sinh" value={birthday} onPick={setBirthday} />
        </Form>
      </FormSection>
      <FormSection title="Dịch vụ đã sửa">
        {service?.length ? (
          <ul className="repaired">
            {service.map(({ name, total }) => (
              <li key={name} className="row">
                <span className="grow">{name}</span>
                <span className="repaired-count">{total}</span>
              </li>
            ))}
          </ul>
        ) : (
          <p className="muted">Không có dịch vụ nào</p>
        )}
      </FormSection>
    </>
  );
}

function RemoveButton({ id }: { id: string }) {
  const account = useSignedInId('worker');
  const dialogs = useDialogs();
  const work = useWork();
  const remove = async () => {
    if (!(await dialogs.confirm('Bạn muốn xóa thợ sửa chữa này ra khỏi danh sách?'))) return;
    await work.run(async (isHere) => {
      try {
        await sureGone(
          () => removeWorker(id, account),
          async () => !(await isStaff(id, account)),
        );
      } catch {
        return void dialogs.failure(NETWORK, HEADING);
      }
      void SaveSuccessToast('Xóa thợ sửa chữa thành công!');
      await leaveForm(LIST, isHere);
    });
  };
  return (
    <IonButton fill="outline" onClick={() => void remove()}>
      Xóa
    </IonButton>
  );
}
