import { useVisit } from '~/core/screen/frame';
import { returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK } from '~/core/texts';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { StoredHtml } from '~/core/widgets/StoredHtml';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import './account.css';
import { loadContent } from './api';

const ROUTE = '/contentupdate';

const pages: Record<string, { title: string; flag: number } | undefined> = {
  DKSD: { title: 'Điều khoản sử dụng', flag: 1 },
  CS: { title: 'Chính sách', flag: 2 },
  GT: { title: 'Giới thiệu', flag: 3 },
  HT: { title: 'Hỗ trợ', flag: 4 },
};

/** A text of the market's own; every role reads it here. */
export function ContentUpdatePage() {
  const { entry, query, state, name } = useVisit(ROUTE);
  const page = pages[query.title || 'DKSD'];
  const dialogs = useDialogs();
  const cart = useCartCount(entry);
  const text = useRecord({
    key: entry && page ? `${entry} ${page.flag}` : null,
    load: () => loadContent(page?.flag ?? 0),
    failed: () => void dialogs.message(NETWORK, 'Thông Báo'),
  });
  return (
    <Screen
      title={page?.title ?? ''}
      back={returnAddress(state.linknavigate, '/tab5')}
      end={<CartButton count={cart.count} from={name} />}
    >
      {text.missing && <RetryNotice onRetry={text.reload} />}
      {text.data && (
        <section className="card">
          <StoredHtml html={text.data} />
        </section>
      )}
    </Screen>
  );
}
