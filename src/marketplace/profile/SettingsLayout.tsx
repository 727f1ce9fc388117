import { IonRadio, IonRadioGroup, IonToggle } from '@ionic/react';
import { useState } from 'react';
import { back, goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { ProfileSection } from './ProfileRow';

const languages = ['Tiếng Việt', 'English'];

/** The settings as they are planned: nothing of them is kept or used yet. */
export function SettingsLayout({ back: address }: { back?: string }) {
  const [language, setLanguage] = useState(languages[0]);
  return (
    <Screen title="Cài đặt" back={address ? () => back(address) : goBack}>
      <ProfileSection title="Thông báo">
        {['Email', 'Trong ứng dụng'].map((label) => (
          <IonToggle key={label} className="profile-switch">
            {label}
          </IonToggle>
        ))}
      </ProfileSection>
      <ProfileSection title="Ngôn ngữ">
        <IonRadioGroup className="languages" value={language} onIonChange={({ detail }) => setLanguage(detail.value)}>
          {languages.map((language) => (
            <IonRadio key={language} value={language} labelPlacement="end" justify="start">
              {language}
            </IonRadio>
          ))}
        </IonRadioGroup>
      </ProfileSection>
    </Screen>
  );
}
