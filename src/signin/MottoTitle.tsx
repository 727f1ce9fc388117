import { LogoTitle } from '~/core/widgets/LogoTitle';

export const MOTTO = 'Hoả tốc - Uy tín - Tận tâm';

export const MottoTitle = () => <LogoTitle lines={['Phụ tùng chính hãng – Sửa chữa tận nơi', MOTTO]} />;
