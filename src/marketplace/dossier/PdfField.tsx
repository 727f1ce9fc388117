import { IonButton } from '@ionic/react';
import { pickFiles } from '~/core/device/files';
import { useDialogs } from '~/core/screen/useDialogs';
import { FormPart } from '../editor/FormSection';

const PDF = 'application/pdf';

interface Props {
  file: File | undefined;
  onPick: (file: File) => void;
}

/** The extract from the criminal record. It can be replaced, but not removed. */
export function PdfField({ file, onPick }: Props) {
  const dialogs = useDialogs();
  const pick = async () => {
    const [picked] = await pickFiles(PDF);
    if (picked?.type === PDF) onPick(picked);
    else if (picked) void dialogs.message('File không đúng định dạng. vui lòng tải lên file pdf!');
  };
  return (
    <FormPart
      label="Lý lịch tư pháp"
      end={
        <IonButton size="small" fill="outline" onClick={pick}>
          Đính kèm tài liệu
        </IonButton>
      }
    >
      <p className={file ? 'file-name' : 'file-name muted'}>{file?.name ?? 'File PDF'}</p>
    </FormPart>
  );
}
