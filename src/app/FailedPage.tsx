import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { RetryNotice } from '~/core/widgets/RetryNotice';

export default function FailedPage() {
  return (
    <Screen title="Drivana" back={goBack}>
      <RetryNotice onRetry={() => window.location.reload()} />
    </Screen>
  );
}
