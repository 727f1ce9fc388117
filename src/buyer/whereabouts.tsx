import { type Position, recentPosition } from '~/core/device/position';
import { useNewVisit } from '~/core/screen/frame';
import { RetryNotice } from '~/core/widgets/RetryNotice';

export const NOWHERE = 'Không xác định được vị trí!';
export const SWITCH_ON = 'Vui lòng bật định vị rồi thử lại!';

/** The device doesn't tell where it is. */
export class NoPosition extends Error {}

/** Whether the buyer has been asked to let the phone tell, and shops on. */
let anywhere = false;

/** Where the buyer is, for lists that tell how far away things are. Whoever shops on without that sees no distances. */
export const buyerPosition = (): Promise<Position> =>
  recentPosition().catch((error) => {
    if (anywhere) return { lat: 0, lng: 0 };
    throw error;
  });

/** Stands in place of goods for which nobody could ask yet. A second try brings them in any case. */
export function NoPositionNotice() {
  const beginAnew = useNewVisit();
  const goOn = () => {
    anywhere = true;
    beginAnew();
  };
  return <RetryNotice text={`${NOWHERE} ${SWITCH_ON}`} onRetry={goOn} />;
}
