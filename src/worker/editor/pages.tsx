import { EditorScreen, type EditorSettings, StoredEditorScreen } from '~/marketplace/editor/EditorScreen';
import { loadService } from './api';
import { ServiceForm } from './ServiceForm';

const ways = { of: 'worker', list: '/repairworkerlistproduct', hub: '/repairworkerstoremanager' } as const;
const creator: EditorSettings = { ...ways, route: '/addnewservice', title: 'Thêm dịch vụ' };
const editor: EditorSettings = { ...ways, route: '/editservice', title: 'Chỉnh sửa dịch vụ' };

export const AddNewServicePage = () => (
  <EditorScreen settings={creator}>
    <ServiceForm />
  </EditorScreen>
);

export const EditServicePage = () => (
  <StoredEditorScreen settings={editor} load={loadService}>
    {(stored) => <ServiceForm stored={stored} />}
  </StoredEditorScreen>
);
