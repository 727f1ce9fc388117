import { type ReactNode, useEffect } from 'react';
import { requestUrl } from '~/core/backend/client';
import { accepted, written } from '~/core/backend/reply';
import { formatPhoneNumber } from '~/core/format/contacts';
import { useVisit } from '~/core/screen/frame';
import { open, type RouteState } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { pickDate, type WheelDate, writtenDate } from '~/core/widgets/DateWheel';
import { Picture } from '~/core/widgets/Picture';
import { defaultAvatarImage } from '~/core/widgets/pictures';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { replacePicture, useNewPicture } from '../media/useNewPicture';
import { ProfileRow, ProfileSection } from './ProfileRow';
import { chooseGender, type Genders, genderName, usePersonEdits } from './usePersonEdits';

/** What a person tells of themselves, whatever the backend calls it for the role. */
export interface Person {
  picture: string | undefined;
  name: string | undefined;
  email: string | undefined;
  gender: string | number | undefined;
  birthday?: string;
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
  /** What has an editor of its own. Of e-mail address and phone, only the latter is shown without one. */
  editors: { name: string; email?: string; phone?: string };
  /** Scripts, and what they call whose. */
  saves: { id: string; picture: string };
  /** What is changed on the spot; not everywhere. */
  edits?: {
    genders: Genders;
    gender: [func: string, field: string];
    birthday: string;
    /** Shows what the backend has stored, in place of what was chosen. */
    readsAgain?: boolean;
  };
}

interface Props {
  info: PersonalInfoSettings;
  /** The header's end. */
  end?: ReactNode;
  /** Further rows. */
  children?: ReactNode;
}

const editorOf = (address: string, seed: RouteState) => () => void open(address, seed);

/** A person's own data: picture, gender and birthday are changed in place, name and e-mail in editors of their own. */
export function PersonalInfo({ info, end, children }: Props) {
  const { route, role, title, load, missing, signIn, back, nameLabel, nameless, editors, saves, edits } = info;
  const { entry } = useVisit(route);
  const id = useSignedInId(role);
  const dialogs = useDialogs();
  const [wheels, setWheels] = useKeptState<WheelDate | undefined>(`birthday ${route}`, undefined);
  const person = useRecord({
    key: entry ? id : null,
    revision: entry,
    load: () => load(id),
    failed: () => missing && dialogs.message(missing, 'Thông Báo'),
    covered: true,
  });
  const { picture, name, email, gender, birthday, phone } = person.data ?? ({} as Partial<Person>);
  const save = usePersonEdits({ person, load: () => load(id), id, idField: saves.id, readsAgain: edits?.readsAgain });

  useEffect(() => {
    if (entry && !id) void signIn();
  }, [entry, id, signIn]);

  const changePicture = useNewPicture({
    sourceTexts: { title: 'Thay đổi ảnh đại diện', camera: 'Chụp ảnh từ máy', files: 'Tải ảnh lên' },
    header: 'Thông Báo',
    store: (avatar) =>
      replacePicture(
        async () => accepted(await requestUrl(saves.picture, 'post', { [saves.id]: id, avatar })),
        person.data && (picture ?? ''),
        async () => (await load(id)).picture,
      ),
    stored() {
      void person.reload();
      void dialogs.toast('Cập nhật ảnh thành công.');
    },
  });

  type Edits = NonNullable<typeof edits>;

  const changeGender = async ({ genders, gender: [func, field] }: Edits) => {
    const value = await chooseGender(genders, gender);
    if (value) await save({ func, field, value, change: { gender: value } });
  };

  const changeBirthday = async ({ birthday: func }: Edits) => {
    const date = await pickDate({ start: wheels, onTurn: setWheels });
    if (!date) return;
    const value = writtenDate(date);
    await save({ func, field: 'ngaysinh', value, change: { birthday: value }, told: 'Cập nhật thành công' });
  };

  return (
    <Screen title={title} back={back} end={end}>
      {person.failed && <RetryNotice onRetry={person.reload} />}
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
              onOpen={editorOf(editors.name, { fullname: name })}
            />
            {editors.email && (
              <ProfileRow label="Email" value={written(email)} onOpen={editorOf(editors.email, { email })} />
            )}
            {edits && (
              <>
                <ProfileRow
                  label="Giới tính"
                  value={genderName(edits.genders, gender)}
                  onOpen={() => void changeGender(edits)}
                />
                <ProfileRow label="Ngày sinh" value={written(birthday)} onOpen={() => void changeBirthday(edits)} />
              </>
            )}
            <ProfileRow
              label="Số điện thoại"
              value={formatPhoneNumber(phone)}
              onOpen={editors.phone ? editorOf(editors.phone, { phone }) : undefined}
            />
            {children}
          </ProfileSection>
        </>
      )}
    </Screen>
  );
}
