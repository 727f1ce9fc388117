import { Refused } from '~/core/backend/reply';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';

interface Props {
  error: unknown;
  /** What stands there where the backend doesn't say more. */
  none: string;
  text?: string;
  onRetry: () => void;
}

/** Stands in place of a product, a service or a shop. What the backend refuses is gone: another try would change nothing. */
export const MissingNotice = ({ error, none, text, onRetry }: Props) =>
  error instanceof Refused ? (
    <EmptyDataNotice text={error.message || none} />
  ) : (
    <RetryNotice text={text} onRetry={onRetry} />
  );
