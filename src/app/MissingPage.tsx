import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';

export function MissingPage() {
  return (
    <Screen title="Drivana" back={goBack}>
      <p>Chưa có</p>
    </Screen>
  );
}
