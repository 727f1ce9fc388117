import { Form } from '~/core/widgets/Form';
import { PriceField } from '~/core/widgets/PriceField';
import { SelectField } from '~/core/widgets/SelectField';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { FormPart, FormSection } from '~/marketplace/editor/FormSection';
import { OneChoiceRow } from '~/marketplace/editor/OneChoiceRow';
import { PictureParts } from '~/marketplace/editor/pictures';
import { RichText } from '~/marketplace/editor/RichText';
import { TextPart } from '~/marketplace/editor/TextPart';
import { textRule } from '~/marketplace/editor/texts';
import { VehicleFitRows } from '~/marketplace/vehicles/VehicleFitRows';
import type { WorkerServiceDetail } from './api';
import { useSaveService } from './useSaveService';
import { useServiceForm } from './useServiceForm';
import { VariantRows } from './VariantRows';
import { WorkingDays } from './WorkingDays';

const category = {
  label: 'Danh mục dịch vụ',
  placeholder: 'Chọn danh mục dịch vụ',
  title: 'Danh mục dịch vụ',
  search: 'Tìm danh mục dịch vụ...',
};

/** A new service, or a stored one. */
export function ServiceForm({ stored }: { stored?: Edited<WorkerServiceDetail> }) {
  const form = useServiceForm(stored);
  const { fields, change, fit, lists } = form;
  const save = useSaveService(form);

  return (
    <Form onSend={save}>
      <FormSection title="Thông tin chung">
        <PictureParts pictures={form.pictures} />
        <TextPart
          label="Tên dịch vụ"
          placeholder="Nhập tên dịch vụ"
          value={fields.name}
          onType={(name) => change({ name })}
          note={textRule(15)}
        />
        <FormPart label="Mô tả" note={textRule(1000)}>
          <RichText
            label="Mô tả"
            placeholder="Nhập mô tả dịch vụ"
            start={fields.description}
            onType={(description) => change({ description })}
          />
        </FormPart>
      </FormSection>

      <FormSection title="Thông tin chi tiết">
        <div>
          <OneChoiceRow
            texts={category}
            list={lists.categories}
            nameOf={({ services_name }) => services_name}
            chosen={fields.category}
            onChoose={(category) => change({ category })}
            staysOpen
          />
          <VehicleFitRows fit={fit} types={lists.vehicles} />
        </div>
        <TextPart
          heading="Từ khóa tìm kiếm (cách nhau bởi dấu , )"
          label="Từ khóa tìm kiếm"
          placeholder="Nhập từ khóa, vd: thay nhớt, lọc nhớt, xả nhớt..."
          value={fields.hashtag}
          onType={(hashtag) => change({ hashtag })}
        />
      </FormSection>

      <FormSection title="Thông tin bán hàng">
        <FormPart label="Giá">
          <PriceField label="Giá" placeholder="Nhập giá" value={fields.price} onType={(price) => change({ price })} />
        </FormPart>
        <VariantRows form={form} />
        <FormPart label="Cho phép đặt lại">
          <SelectField
            placeholder="Chọn"
            options={lists.rebooks.options.map(({ id, name }) => ({ value: id, text: name }))}
            value={fields.rebook}
            onPick={(rebook) => change({ rebook })}
            onEmpty={lists.rebooks.onRetry}
          />
        </FormPart>
      </FormSection>

      <FormSection title="Thông tin hoạt động">
        <WorkingDays days={lists.days} chosen={fields.days} onTick={form.tickDay} />
      </FormSection>
    </Form>
  );
}
