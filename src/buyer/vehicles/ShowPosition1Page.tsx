import { IonButton } from '@ionic/react';
import { locationOutline, searchOutline } from 'ionicons/icons';
import { logFailure } from '~/core/backend/http';
import { findRoute, type Route } from '~/core/device/maps';
import { readPosition } from '~/core/device/position';
import { useVisit } from '~/core/screen/frame';
import { goBack, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { DirectionsOnlyMap } from '~/core/widgets/maps';
import { addressOfPosition, PlaceUnknown, positionOfAddress } from '~/marketplace/places/geocoding';
import './vehicles.css';

/** The way that the map shows, wherever one is. */
const [start, end] = [
  { lat: 16.463713, lng: 107.590866 },
  { lat: 16.469207, lng: 107.5988142 },
];

/** Tells the address of where one is, or of what one looks for. It goes nowhere from here. */
export function ShowPosition1Page() {
  const { entry } = useVisit('/showposition1');
  const dialogs = useDialogs();
  const work = useWork();
  const [text, setText] = useVisitState(entry, '');
  const [found, setFound] = useVisitState<string | undefined>(entry, undefined);
  const tell = (error: unknown) => {
    if (error instanceof PlaceUnknown) void dialogs.message(error.message);
    else logFailure('Address not found', error);
  };

  const route = useRecord<Route | undefined>({
    key: entry ? 'route' : null,
    revision: entry,
    load: async (before) => (await findRoute(start, end)) ?? before,
  });
  const own = useRecord({
    key: entry || null,
    load: async () => addressOfPosition(await readPosition()),
    failed: tell,
  });
  const address = found ?? own.data;

  const search = () =>
    void work.run(async () => {
      try {
        setFound((await positionOfAddress(text)).address);
      } catch (error) {
        tell(error);
      }
    });

  return (
    <Screen
      className="position-screen"
      title={<LogoTitle lines={['Phụ tùng chính hãng – Sửa chữa tận nơi']} />}
      heading="Vị trí của bạn"
      back={goBack}
      footer={
        <div className="actions">
          <IonButton onClick={() => open('/vehicleservice')}>Xác nhận</IonButton>
        </div>
      }
    >
      <DirectionsOnlyMap directions={route.data} />
      <div className="card position-bar">
        <Form className="row" onSend={search}>
          <Field label="Tìm kiếm địa chỉ" placeholder="Tìm kiếm địa chỉ" value={text} onType={setText}>
            <Icon slot="start" icon={searchOutline} className="muted" />
          </Field>
          <IonButton onClick={search}>Tìm kiếm</IonButton>
        </Form>
        {address && (
          <p className="row strong">
            <Icon icon={locationOutline} color="primary" />
            {address}
          </p>
        )}
      </div>
    </Screen>
  );
}
