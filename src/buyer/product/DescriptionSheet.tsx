import { openSheet, Sheet } from '~/core/screen/sheet';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { StoredHtml } from '~/core/widgets/StoredHtml';

/** `notice` tells what stands there while nobody has written one; without it, nothing does. */
export const DescriptionSheet = (description: string | undefined, notice?: string): Promise<void> =>
  openSheet({ label: 'Mô tả sản phẩm' }, (close) => (
    <Sheet title="Mô tả sản phẩm" close={close}>
      {description || !notice ? (
        <div className="block">
          <StoredHtml html={description ?? ''} />
        </div>
      ) : (
        <EmptyDataNotice text={notice} />
      )}
    </Sheet>
  ));
