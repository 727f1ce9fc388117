import type { ReactNode } from 'react';
import { Screen } from '~/core/screen/Screen';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import type { ProviderOrder } from './useProviderOrder';

interface Props {
  order: Pick<ProviderOrder<unknown>, 'bar' | 'missing' | 'reload'>;
  footer?: ReactNode;
  children: ReactNode;
}

/** The screen of one order, for what `useProviderOrder` gives. Its footer can be used whether or not the order came. */
export const OrderScreen = ({ order: { bar, missing, reload }, footer, children }: Props) => (
  <Screen {...bar} footer={footer}>
    {missing ? <RetryNotice onRetry={reload} /> : children}
  </Screen>
);
