import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';

/** Answers every address that has no screen of its own. */
export default function MissingPage() {
  return (
    <Screen title="Drivana" back={goBack}>
      <EmptyDataNotice text="Chức năng đang được phát triển" picture="building" />
    </Screen>
  );
}
