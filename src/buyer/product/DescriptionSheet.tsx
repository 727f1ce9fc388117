import { openSheet, Sheet } from '~/core/screen/sheet';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { StoredHtml } from '~/core/widgets/StoredHtml';

export const DescriptionSheet = (description: string | undefined): Promise<void> =>
  openSheet({ label: 'Mô tả sản phẩm' }, (close) => (
    <Sheet title="Mô tả sản phẩm" close={close}>
      {description ? (
        <div className="block">
          <StoredHtml html={description} />
        </div>
      ) : (
        <EmptyDataNotice text="Chưa có mô tả" />
      )}
    </Sheet>
  ));
