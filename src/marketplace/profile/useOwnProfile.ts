import { useEffect } from 'react';
import { requestUrl } from '~/core/backend/client';
import { accepted, Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { replace } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK, TRY_LATER } from '~/core/texts';
import { replacePicture, useNewPicture } from '../media/useNewPicture';
import { idFields } from '../provider/earner';
import { loadOwnProfile } from './ownProfile';

interface Options {
  route: string;
  earner: 'seller' | 'worker';
  /** The script that takes another picture. */
  avatar: string;
  /** Where those go who aren't signed in. */
  signIn: string;
  /** Of what is said. */
  heading?: string;
  /** Tells that the new picture was stored. */
  pictureStored: () => unknown;
}

/** Where a profile has its picture. */
const pictureIn = (profile: { files?: string; image?: string }): string => profile.files ?? profile.image ?? '';

/** What a shop or repair worker keeps about itself, asked for at each visit, and the way to another picture. */
export function useOwnProfile<Profile extends object>({
  route,
  earner,
  avatar,
  signIn,
  heading,
  pictureStored,
}: Options) {
  const { entry } = useVisit(route);
  const id = useSignedInId(earner);
  const dialogs = useDialogs();
  const load = (id: string | null) => loadOwnProfile<Profile>(earner, id);
  const profile = useRecord({
    key: entry ? id : null,
    revision: entry,
    load: () => load(id),
    failed: (error) => void dialogs.message(error instanceof Refused ? TRY_LATER : NETWORK, heading),
    covered: true,
  });
  const changePicture = useNewPicture({
    source: 'files',
    header: heading,
    store: (picture) =>
      replacePicture(
        async () => accepted(await requestUrl(avatar, 'post', { [idFields[earner]]: id, avatar: picture })),
        profile.data && pictureIn(profile.data),
        async () => pictureIn(await load(id)),
      ),
    stored() {
      void profile.reload();
      void pictureStored();
    },
  });

  useEffect(() => {
    if (entry && !id) void replace(signIn);
  }, [entry, id, signIn]);

  return { id, entry, load, profile, changePicture };
}
