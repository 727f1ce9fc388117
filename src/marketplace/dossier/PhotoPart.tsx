import { IonButton } from '@ionic/react';
import type { ReactNode } from 'react';
import { FormPart } from '../editor/FormSection';
import { HeldPhotos } from '../media/HeldPhotos';
import type { Photos } from '../media/usePhotos';
import './dossier.css';

interface CameraProps {
  label: string;
  onTake: (() => void) | false;
  children?: ReactNode;
}

/** What is photographed, under a label with the button that does so. */
export const CameraPart = ({ label, onTake, children }: CameraProps) => (
  <FormPart
    label={label}
    end={
      onTake && (
        <IonButton size="small" fill="outline" aria-label={`Chụp hình: ${label}`} onClick={onTake}>
          Chụp hình
        </IonButton>
      )
    }
  >
    {children}
  </FormPart>
);

interface Props {
  label: string;
  photos: Photos;
  /** While so many are held, there is no button for another one. */
  most?: number;
  /** Above the photos: the number that belongs to the document. */
  children?: ReactNode;
}

/** A document that is photographed. */
export const PhotoPart = ({ label, photos, most, children }: Props) => (
  <CameraPart label={label} onTake={photos.held.length !== most && photos.add}>
    {children}
    {photos.held.length > 0 && (
      <div className="documents">
        <HeldPhotos photos={photos} large />
      </div>
    )}
  </CameraPart>
);
