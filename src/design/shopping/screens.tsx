import { AddNewPlaceMapNotLoginPage } from './AddNewPlaceMapNotLoginPage';
import { VehicleServiceEngPage } from './VehicleServiceEngPage';

export const screens = {
  vehicleserviceeng: VehicleServiceEngPage,
  addnewplacemapnotlogin: AddNewPlaceMapNotLoginPage,
};
