/*
 * Holds the settings of the choice screens in one object, where each entry has the shape that
 * `ChoicePage` takes as props. `to` decides how the tiles behave: a path opens that screen,
 * 'notice' tells that it isn't built yet, and 'nowhere' makes them plain blocks without a click.
 * Entries refer to one another by path, as `homestart3d` has `/selectrole` as its way back and
 * `selectrole` has `/homestart3d` as its target. `satisfies` checks the entries against `Choices`
 * but keeps their exact keys in the type.
 */
import {
  bagHandleOutline,
  bicycleOutline,
  caretDown,
  carSportOutline,
  cartOutline,
  constructOutline,
  cubeOutline,
  hammerOutline,
  storefrontOutline,
} from 'ionicons/icons';
import { goBack } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import type { Choices } from './ChoicePage';
import { Ground } from './Ground';
import { kinds } from './icons';
import { PhoneForm } from './PhoneForm';
import { genuine, market } from './slogans';

/**
 * The role texts stand apart because the entries pair them with different colours, icons and
 * descriptions. `ChoicePage` takes the text as React key, so within one entry they must differ.
 */
const buy = 'Mua phụ tùng';
const sell = 'Bán phụ tùng';
/**
 * `selectrolestart4` writes this text and that of `deliver` out again with a line break inside, so
 * a new wording has to be made there as well.
 */
const repair = 'Cung cấp dịch vụ sửa chữa';
const deliver = 'Cung cấp dịch vụ giao hàng';

/**
 * `ChoicePage` shows it only when an entry has `slogans`. The empty array in `selectrolestart4` is
 * enough for that, since an empty array is truthy.
 */
const question = 'Bạn muốn ?';
/**
 * For the entries that need neither icon nor colour: `selectrole1`, `selectrole` and
 * `selectrolev3` share this one array.
 */
const roles = [{ text: buy }, { text: sell }, { text: repair }, { text: deliver }];

/**
 * A component and not ready markup, because `useDialogs` is a hook: it may be called while a
 * component renders, but not while the object below is being built.
 */
const Language = () => {
  const { inDevelopment } = useDialogs();
  return (
    <button type="button" className="plain row accent language" onClick={inDevelopment}>
      English
      <Icon icon={caretDown} />
    </button>
  );
};

/**
 * Wraps the form for the same reason as `Language` does its button. Going on gives the development
 * notice here, where `PhoneFrame` opens the screen for the code.
 */
const PhoneRow = ({ className }: { className: string }) => {
  const { inDevelopment } = useDialogs();
  return <PhoneForm className={className} onGoOn={inDevelopment} />;
};

/** Which vehicle one has, and what one wants of the market. */
export const choicePages = {
  homestart: { choices: kinds, look: 'outlined', to: 'notice' },
  homestart3d: {
    slogans: market,
    back: '/selectrole',
    question: 'Phương tiện của bạn',
    choices: kinds,
    look: 'raised floating',
    to: '/selectshoppinginfo',
  },
  homestart3dv2: { choices: kinds, look: 'raised dark', to: '/selectrole3d' },
  homestart3dv3: { choices: kinds, look: 'raised', to: '/selectrolev3' },

  selectrole1: {
    slogans: [genuine],
    back: '/registerbuyer',
    question: (
      <>
        Bạn muốn <span className="danger">?</span>
      </>
    ),
    choices: roles,
    look: 'cards',
    to: '/homestart3d',
  },
  selectrole: {
    slogans: market,
    back: '/otpentercode',
    question,
    choices: roles,
    look: 'raised floating',
    to: '/homestart3d',
  },
  selectrole3d: {
    slogans: [genuine],
    back: goBack,
    question,
    className: 'asks-loud',
    choices: [
      { text: buy, color: 'primary' },
      { text: sell, color: 'danger' },
      { text: repair, color: 'success' },
      { text: deliver, color: 'warning' },
    ],
    look: 'coloured',
    to: 'notice',
    children: <PhoneRow className="strip-form" />,
  },
  selectrolev3: {
    slogans: [genuine],
    back: '/homestart3dv3',
    question,
    className: 'asks-loud',
    choices: roles,
    look: 'raised',
    to: 'notice',
    children: <PhoneRow className="framed-form" />,
  },
  selectrolestart3: {
    slogans: market,
    question,
    className: 'start-clear',
    choices: [
      { text: buy, icon: carSportOutline },
      { text: sell, icon: storefrontOutline },
      { text: repair, icon: constructOutline },
      { text: deliver, icon: bicycleOutline },
    ],
    look: 'glass',
    to: 'nowhere',
  },
  selectrolestart4: {
    slogans: [],
    question,
    className: 'start-clear',
    choices: [
      { text: buy, icon: cartOutline },
      { text: sell, icon: bagHandleOutline },
      { text: 'Cung cấp dịch vụ\nsửa chữa', icon: hammerOutline },
      { text: 'Cung cấp dịch vụ\ngiao hàng', icon: cubeOutline },
    ],
    look: 'stairs',
    to: 'nowhere',
    children: <Ground name="blue" />,
  },
  selectrolestart5: {
    slogans: [genuine],
    end: <Language />,
    question,
    className: 'start-clear on-white',
    choices: [
      { text: buy, icon: carSportOutline, about: 'Mua phụ tùng ô tô, mô tô và phương tiện giao thông.' },
      {
        text: sell,
        icon: storefrontOutline,
        about: 'Bán phụ tùng, nguyên liệu và nhiên liệu cho xe ô tô, mô tô... tàu thuyền.',
      },
      {
        text: repair,
        icon: constructOutline,
        about: 'Cung cấp cho khách hàng các dịch vụ sửa chữa, chính xác và nhanh chóng.',
      },
      { text: deliver, icon: bicycleOutline, about: 'Dịch vụ giao nhận hàng tận nơi, nhanh chóng.' },
    ],
    look: 'told',
    to: 'notice',
  },
} satisfies Record<string, Choices>;
