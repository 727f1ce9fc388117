import { type ReactNode, useEffect } from 'react';
import { post, requestUrl } from '~/core/backend/client';
import { accepted, equals } from '~/core/backend/reply';
import { formatPhoneNumber } from '~/core/format/contacts';
import { chooseAction } from '~/core/screen/actions';
import { useVisit } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { pickDate, type WheelDate, writtenDate } from '~/core/widgets/DateWheel';
import { Picture } from '~/core/widgets/Picture';
import { defaultAvatarImage } from '~/core/widgets/pictures';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { useNewPicture } from '../media/useNewPicture';
import { ProfileRow, ProfileSection } from './ProfileRow';

/** What a person tells of themselves, whatever the backend calls it for the role. */
export interface Person {
  picture: string | undefined;
  name: string | undefined;
  email: string | undefined;
  gender: string | number | undefined;
  birthday: string | undefined;
  phone: string | undefined;
}

export interface PersonalInfoSettings {
  route: string;
  role: 'buyer' | 'shipper';
  title: string;
  load: (id: string | null) => Promise<Person>;
  /** Said when that fails; without it, nothing is. */
  missing?: string;
  signIn: () => unknown;
  back: () => unknown;
  nameLabel: string;
  nameless: string;
  /** Their codes in the role's own order. */
  genders: Record<string, string>;
  editors: { name: string; email: string };
  /** Scripts and funcs, and what they call whose. */
  saves: { id: string; picture: string; gender: [func: string, field: string]; birthday: string };
  /** Shows what the backend stored of a gender or a birthday, in place of what was chosen. */
  readsAgain?: boolean;
}

interface Props {
  info: PersonalInfoSettings;
  /** The header's end. */
  end?: ReactNode;
  /** Further rows. */
  children?: ReactNode;
}

const written = (text: string | undefined) => (text && text !== 'null' ? text : '');

/** A person's own data: picture, gender and birthday are changed in place, name and e-mail in editors of their own. */
export function PersonalInfo({ info, end, children }: Props) {
  const { route, role, title, load, missing, signIn, back, nameLabel, nameless, genders, editors, saves } = info;
  const { entry } = useVisit(route);
  const id = useSignedInId(role);
  const dialogs = useDialogs();
  const work = useWork();
  const [wheels, setWheels] = useKeptState<WheelDate | undefined>(`birthday ${route}`, undefined);
  const person = useRecord({
    key: entry ? id : null,
    revision: entry,
    load: () => load(id),
    failed: () => missing && dialogs.message(missing, 'Thông Báo'),
    covered: true,
  });
  const { picture, name, email, gender, birthday, phone } = person.data ?? ({} as Partial<Person>);

  useEffect(() => {
    if (entry && !id) void signIn();
  }, [entry, id, signIn]);

  const changePicture = useNewPicture({
    sourceTexts: { title: 'Thay đổi ảnh đại diện', camera: 'Chụp ảnh từ máy', files: 'Tải ảnh lên' },
    header: 'Thông Báo',
    store: async (avatar) => accepted(await requestUrl(saves.picture, 'post', { [saves.id]: id, avatar })),
    stored() {
      void person.reload();
      void dialogs.toast('Cập nhật ảnh thành công.');
    },
  });

  /** Unless it is read again, the new value is shown at once, and stays: the next visit tells what is stored. */
  const save = (func: string, field: string, value: string, change: Partial<Person>, told?: string) =>
    work.run(async () => {
      if (!info.readsAgain) person.update((person) => ({ ...person, ...change }));
      try {
        accepted(await post({ func, [saves.id]: id, [field]: value }));
      } catch {
        return void dialogs.message('Cập nhật thất bại', 'Thông Báo');
      }
      if (told) void dialogs.toast(told);
      if (info.readsAgain) await person.reload();
    });

  const chooseGender = async () => {
    const [func, field] = saves.gender;
    const actions = Object.entries(genders).map(([value, text]) => ({ value, text, chosen: equals(gender, value) }));
    const chosen = await chooseAction('Chọn giới tính', actions);
    if (chosen) await save(func, field, chosen, { gender: chosen });
  };

  const chooseBirthday = async () => {
    const date = await pickDate({ start: wheels, onTurn: setWheels });
    if (!date) return;
    const birthday = writtenDate(date);
    await save(saves.birthday, 'ngaysinh', birthday, { birthday }, 'Cập nhật thành công');
  };

  return (
    <Screen title={title} back={back} end={end}>
      {person.missing && <RetryNotice onRetry={person.reload} />}
      {person.data && (
        <>
          <button type="button" className="plain profile-photo" onClick={changePicture}>
            <Picture src={picture} fallback={defaultAvatarImage} />
            Thay đổi ảnh đại diện
          </button>
          <ProfileSection>
            <ProfileRow
              label={nameLabel}
              value={written(name) || nameless}
              onOpen={() => open(editors.name, { fullname: name })}
            />
            <ProfileRow label="Email" value={written(email)} onOpen={() => open(editors.email, { email })} />
            <ProfileRow
              label="Giới tính"
              value={genders[String(gender)] ?? 'Chọn giới tính'}
              onOpen={() => void chooseGender()}
            />
            <ProfileRow label="Ngày sinh" value={written(birthday)} onOpen={() => void chooseBirthday()} />
            <ProfileRow label="Số điện thoại" value={formatPhoneNumber(phone)} />
            {children}
          </ProfileSection>
        </>
      )}
    </Screen>
  );
}
