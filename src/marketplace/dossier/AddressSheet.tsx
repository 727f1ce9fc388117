import { IonButton } from '@ionic/react';
import { useSyncExternalStore } from 'react';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { useWork } from '~/core/screen/useWork';
import { AddressMarkerMap } from '~/core/widgets/maps';
import { PickRow } from '~/core/widgets/PickListField';
import { FormPart } from '../editor/FormSection';
import { PlaceSuggestField } from '../places/PlaceSuggestField';
import { hasPosition, type PlaceSearch } from '../places/placeSearch';
import './dossier.css';

interface Props {
  search: PlaceSearch;
  /** Keeps the sheet open after "Xác nhận". */
  staysOpen?: boolean;
}

const TITLE = 'Chọn địa chỉ kinh doanh';

/** Lets one write an address and see it on a map. What is written counts, however the sheet is closed. */
export const AddressSheet = (props: Props): Promise<void> =>
  openSheet({ label: TITLE, swipe: false }, (close) => <PlacePicker {...props} close={close} />);

function PlacePicker({ search, staysOpen, close }: Props & { close: () => void }) {
  const place = useSyncExternalStore(search.subscribe, () => search.place);
  const work = useWork();
  const confirm = () =>
    work.run(async () => {
      if ((await search.confirm()) && !staysOpen) close();
    });
  return (
    <Sheet title={TITLE} close={close} footer={<IonButton onClick={() => void confirm()}>Xác nhận</IonButton>}>
      <div className="place-picker">
        <PlaceSuggestField search={search} />
        <AddressMarkerMap locat={place} isMarkerShown={hasPosition(place)} />
      </div>
    </Sheet>
  );
}

/** An address under its label; a tap opens the sheet. */
export const AddressPart = ({ label, ...props }: Props & { label: string }) => (
  <FormPart label={label}>
    <PickRow
      placeholder="Nhập địa chỉ"
      value={props.search.place.address.trim()}
      onOpen={() => void AddressSheet(props)}
    />
  </FormPart>
);
