import { futureProvider } from '~/core/container';
import { UserAccess } from '~/domain/entities/UserAccess';
import { platform } from '~/platform';
import { type ReleaseNote, releaseNotes } from './releaseNotes';
import { WhatsNewPrefs } from './WhatsNewPrefs';

/** The news of the installed version, until somebody has put them away. */
export const whatsNewProvider = futureProvider(
  async () => {
    const version = await platform.packageInfo().then(
      (info) => info.version,
      () => '',
    );
    const items = releaseNotes.get(version);
    if (!items || (await WhatsNewPrefs.seen()) === version) return undefined;
    return { items, version };
  },
  { name: 'whatsNew' },
);

/** What there is to tell this member. */
export const whatsNewItemsFor = (access: UserAccess, notes: readonly ReleaseNote[]): ReleaseNote[] =>
  notes.filter(({ permission }) => !permission || UserAccess.has(access, permission));
