import { pictures } from '../pictures';
import './start.css';

const grounds = {
  grey: pictures['bg-wave-gray'],
  blue: pictures['bg-wave-blue'],
  night: pictures['otpstart-tpl-bg-2'],
};

export type GroundName = keyof typeof grounds;

/** Lies behind a screen whose bars let it through: a wave along the lower edge, or the night over all of it. */
export const Ground = ({ name }: { name: GroundName }) => (
  <img slot="fixed" className={`ground ${name}`} src={grounds[name]} alt="" />
);
