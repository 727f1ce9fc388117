import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { useVisit } from '~/core/screen/frame';
import { back, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { openSheet } from '~/core/screen/sheet';
import { Wheel, Wheels } from '~/core/widgets/wheels';
import { Changeable } from '~/marketplace/cart/Changeable';
import { RemoveButton } from '~/marketplace/cart/RemoveButton';
import { TotalBar } from '~/marketplace/cart/TotalBar';
import { pictures } from '../pictures';
import { wayBack } from '../wayBack';
import { SelectAll, ShopGroup, useRemoval } from './cart';

const service = { picture: pictures['car-service-1'], name: 'Sửa chữa, đại tu xe' };

/** A buyer's cart with a repair. */
export function CartServicePage() {
  const { state } = useVisit('/cartservice');
  const [time, setTime] = useState('16:00 - 17:00 , Hôm nay');
  const remove = useRemoval();
  const changeTime = async () => {
    const chosen = await chooseTime();
    if (chosen) setTime(chosen);
  };
  return (
    <Screen
      title="Giỏ hàng"
      back={() => back(wayBack('cartservice', state.linknavigate))}
      header={<SelectAll />}
      footer={
        <TotalBar label="Tổng thanh toán" total="250.000 đ">
          <IonButton onClick={() => open('/checkoutservice')}>Thanh toán</IonButton>
        </TotalBar>
      }
    >
      <ShopGroup {...service} shop="Thợ sửa xe Minh Phát" hasPage count="1 dịch vụ" sum="250.000 đ">
        <Changeable onClick={changeTime}>Thời gian giao: {time}</Changeable>
        <div className="row cart-end">
          <p className="price">250.000 đ</p>
          <RemoveButton name={service.name} onClick={remove} />
        </div>
      </ShopGroup>
    </Screen>
  );
}

const asOptions = (texts: string[]) => texts.map((text) => ({ value: text, text }));
const times = ['Đến ngay', '16:00 - 17:00', '17:00 - 18:00', '18:00 - 19:00'];
const days = ['Hôm nay', '30/03'];

const chooseTime = () =>
  openSheet<string>({ label: 'Chọn thời gian', swipe: false }, (close) => <TimeWheels close={close} />);

function TimeWheels({ close }: { close: (chosen?: string) => void }) {
  const [time, setTime] = useState(times[0]);
  const [day, setDay] = useState(days[0]);
  return (
    <Wheels closing="Hủy" close={() => close()} choose={() => close(`${time} , ${day}`)}>
      <Wheel label="Giờ" options={asOptions(times)} value={time} onTurn={setTime} />
      <Wheel label="Ngày" options={asOptions(days)} value={day} onTurn={setDay} />
    </Wheels>
  );
}
