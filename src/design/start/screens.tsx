import { RoleChoice } from './RoleChoice';

export const screens = {
  selectrole1: () => <RoleChoice back="/registerbuyer" />,
};
