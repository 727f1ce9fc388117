import { checkmarkCircle } from 'ionicons/icons';
import { CancelFacts } from '../orders/CancelFacts';
import { type MoneyRow, MoneyRows } from '../orders/MoneyRows';
import { OrderBand, OrderSection } from '../orders/OrderCard';
import { OrderScreen } from './OrderScreen';
import { type ProviderOrderSettings, useProviderOrder } from './useProviderOrder';

interface Ending {
  lydohuy: string;
  thoigianhuy: string;
}

interface Props<T extends Ending> {
  settings: ProviderOrderSettings<T>;
  /** What has become of it, in words. */
  band?: string;
  amounts?: (ending: T | undefined) => MoneyRow[];
  endedBy: (ending: T) => string;
}

/** An order that came to nothing: what goes back to the buyer, who ended it, why and when. */
export function EndedOrder<T extends Ending>({ settings, band, amounts, endedBy }: Props<T>) {
  const order = useProviderOrder(settings);
  const { data } = order;
  return (
    <OrderScreen order={order}>
      {band && data && <OrderBand icon={checkmarkCircle}>{band}</OrderBand>}
      {amounts && (
        <OrderSection>
          <MoneyRows rows={amounts(data)} />
        </OrderSection>
      )}
      <OrderSection>
        <CancelFacts by={data && endedBy(data)} reason={data?.lydohuy} time={data?.thoigianhuy} />
      </OrderSection>
    </OrderScreen>
  );
}
