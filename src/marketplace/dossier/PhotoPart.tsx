import { IonButton } from '@ionic/react';
import type { ReactNode } from 'react';
import { FormPart } from '../editor/FormSection';
import { HeldPhotos } from '../media/HeldPhotos';
import type { Photos } from '../media/usePhotos';
import './dossier.css';

interface Props {
  label: string;
  photos: Photos;
  /** While so many are held, no other one is taken. */
  most?: number;
  /** A number that belongs to the document, above its photos. */
  children?: ReactNode;
}

/** A document that is photographed. */
export const PhotoPart = ({ label, photos, most, children }: Props) => (
  <FormPart
    label={label}
    end={
      photos.held.length !== most && (
        <IonButton size="small" fill="outline" aria-label={`Chụp hình: ${label}`} onClick={() => void photos.add()}>
          Chụp hình
        </IonButton>
      )
    }
  >
    {children}
    <div className="documents">
      <HeldPhotos photos={photos} large />
    </div>
  </FormPart>
);
