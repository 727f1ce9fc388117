import { accepted, dataOf, equals, type Reply } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { askFor } from '../provider/earner';

const scripts = { seller: 'SellerInfo.php', worker: 'RepairworkerInfo.php' };

/** What a shop or repair worker keeps about itself. */
export const loadOwnProfile = async <Profile>(earner: keyof typeof scripts, id: string | null): Promise<Profile> =>
  dataOf(await askFor<Profile>(scripts[earner], earner, id));

/** Positions may come back with other decimals; a tax code without its 0 is another one. */
const says = (stored: unknown, value: unknown): boolean =>
  typeof value === 'number' ? equals(stored, value) : String(stored) === String(value);

/** Changes something of a profile. When no answer came, it was done if the profile says `wanted` by now. */
export const changeProfile = (send: () => Promise<Reply>, load: () => Promise<object | undefined>, wanted: object) =>
  sure<unknown>(
    async () => accepted(await send()),
    async () => {
      const profile = new Map<string, unknown>(Object.entries((await load()) ?? {}));
      return Object.entries(wanted).every(([name, value]) => says(profile.get(name), value));
    },
  );
