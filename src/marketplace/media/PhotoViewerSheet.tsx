import { uploaded } from '~/core/backend/pictures';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { Picture } from '~/core/widgets/Picture';
import { photoFallbackImage } from '~/core/widgets/pictures';
import './media.css';

/** Shows one stored picture as wide as the screen. A photo whose file is missing has a picture too. */
export const PhotoViewerSheet = (file: string | undefined): Promise<void> =>
  openSheet({ label: 'Xem hình ảnh' }, (close) => (
    <Sheet title="Xem hình ảnh" close={close}>
      <Picture className="whole-picture" src={uploaded(file)} fallback={photoFallbackImage} alt="Hình ảnh" />
    </Sheet>
  ));
