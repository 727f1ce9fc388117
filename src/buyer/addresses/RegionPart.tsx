import { useDialogs } from '~/core/screen/useDialogs';
import type { LoadedRecord } from '~/core/screen/useRecord';
import { chooseOption } from '~/core/widgets/chooseOption';
import { PickRow } from '~/core/widgets/PickListField';
import { FormPart } from '~/marketplace/editor/FormSection';
import type { Region } from './regions';

interface Props {
  label: string;
  placeholder: string;
  /** Over the list, unless that is called like the field. */
  title?: string;
  search: string;
  regions: LoadedRecord<Region[]>;
  /** What must be chosen first. */
  lacking?: string | false;
  value: Region | undefined;
  onPick: (region: Region) => void;
}

/** One part of the country that an address lies in. */
export function RegionPart(props: Props) {
  const { label, placeholder, title = placeholder, search, regions, lacking, value, onPick } = props;
  const dialogs = useDialogs();
  const pick = async () => {
    if (lacking) return dialogs.message(lacking, 'Thông Báo');
    if (!regions.data) return regions.reload();
    const nameOf = ({ name }: Region) => name;
    const region = await chooseOption({ title, search, options: regions.data, nameOf, chosen: value?.id });
    if (region) onPick(region);
  };
  return (
    <FormPart label={label}>
      <PickRow placeholder={placeholder} value={value?.name} onOpen={pick} />
    </FormPart>
  );
}
