import { useCallback } from 'react';
import { useDialogs } from '~/core/screen/useDialogs';
import { serviceFallbackImage } from '~/core/widgets/pictures';
import type { ServiceCard } from '~/marketplace/items/records';
import { ServiceTile } from '~/marketplace/items/tiles';

const service = (id: number, name: string, price: number, kilomet: string, dadung: number, star: number) => ({
  id,
  name,
  price,
  kilomet,
  dadung,
  star,
  image: '',
  tennhacungcap: 'Thợ bảo dưỡng, sửa chữa',
});

const services: ServiceCard[] = [
  service(1, 'Bảo dưỡng định kỳ', 650_000, '1.2 Km', 48, 4.8),
  service(2, 'Thay dầu động cơ tận nơi', 150_000, '2.4 Km', 126, 4.9),
  service(3, 'Thay má phanh trước', 250_000, '3.1 Km', 35, 4.7),
];

/** Three made-up services, which lead nowhere yet. */
export function DemonstrationServices() {
  const { inDevelopment } = useDialogs();
  const tell = useCallback(() => void inDevelopment(), [inDevelopment]);
  return (
    <div className="tiles">
      {services.map((item) => (
        <ServiceTile key={item.id} item={item} onOpen={tell} picture={serviceFallbackImage} />
      ))}
    </div>
  );
}
