import type { ComponentType } from 'react';
import { pictures } from '../pictures';
import { AddYourNewVehiclePage } from './AddYourNewVehiclePage';
import { ChoicePage } from './ChoicePage';
import { choicePages } from './choices';
import { englishFields, partField, vehicleFields } from './fields';
import { ListPage } from './ListPage';
import { lists } from './lists';
import { OtpEnterCodePage } from './OtpEnterCodePage';
import { OtpStartPage, OtpStartV2Page } from './OtpStartPage';
import { PitchPage } from './PhonePage';
import { PictureTilesPage } from './PictureTilesPage';
import { SelectShoppingInfoPage } from './SelectShoppingInfoPage';
import { SelectVehicleTypePage } from './SelectVehicleTypePage';
import { ShoppingStep6Page } from './ShoppingStep6Page';
import { ShowPositionPage } from './ShowPositionPage';
import { SignInFormPage } from './SignInFormPage';
import { signInForms } from './signInForms';

/** One component shows many screens, each with its own settings. */
const shownBy = <Name extends string, Props extends object>(
  Page: ComponentType<Props>,
  settings: Record<Name, Props>,
) =>
  Object.fromEntries<ComponentType>(
    Object.entries<Props>(settings).map(([name, props]) => [name, () => <Page {...props} />]),
  ) as Record<Name, ComponentType>;

export const screens = {
  ...shownBy(ChoicePage, choicePages),

  otpstart: OtpStartPage,
  otpstart_v2: OtpStartV2Page,
  ...shownBy(PitchPage, {
    otpstartedit2: { ground: 'night', register: 'Hãy đang ký' },
    otpstartedit3: { ground: 'grey', picture: pictures['car-side'] },
    otpstartedit4: { ground: 'blue', picture: pictures['car-side'] },
    otpstartedit5: { ground: 'blue', picture: pictures['car-side-2'] },
  }),
  otpentercode: OtpEnterCodePage,
  ...shownBy(SignInFormPage, signInForms),
  showposition: ShowPositionPage,

  ...shownBy(SelectVehicleTypePage, {
    selectvehicletype: {
      back: '/selectrolestart5vi',
      fields: [...vehicleFields, partField],
      place: 'Vị trí của bạn',
      button: 'Tiếp tục',
      home: '/vehicleservice',
    },
    selectvehicletypeeng: {
      back: '/selectrolestart5eng',
      fields: englishFields,
      place: 'Your location',
      notices: true,
      button: 'Continue',
      home: '/vehicleserviceeng',
    },
  }),
  addyournewvehicle: AddYourNewVehiclePage,

  selectshoppinginfo: SelectShoppingInfoPage,
  ...shownBy(ListPage, lists),
  ...shownBy(PictureTilesPage, {
    shoppingstep4: {
      heading: 'chọn loại phụ tùng',
      tiles: [
        { picture: pictures['6-daunhot'], label: 'Nhớt máy' },
        { picture: pictures['2_phanhxe'], label: 'Phụ tùng' },
        { picture: pictures['8-lopxe'], label: 'Lốp xe' },
        { picture: pictures['part-toys'], label: 'Đồ chơi xe' },
        { picture: pictures['9-phukien'], label: 'Phụ kiện' },
      ],
      to: '/shoppingstep5',
    },
    shoppingstep5: {
      heading: 'chọn nhãn hàng',
      tiles: ([1, 2, 3, 4, 5, 6, 7, 8] as const).map((number) => ({ picture: pictures[`brand-${number}`] })),
    },
  }),
  shoppingstep6: ShoppingStep6Page,
};
