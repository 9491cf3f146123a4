import { provider } from '~/core/container';
import { lookFirst, seekAmong } from '~/core/data/lookFirst';
import { newEachWish } from '~/core/data/newEachWish';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import type { ShowcasePhoto } from '~/domain/entities/ShowcasePhoto';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';

/** Known by what it shows, however often it is chosen. */
class Picture {
  readonly file: Blob;
  readonly #digest: string;

  constructor(file: Blob, digest: ArrayBuffer) {
    this.file = file;
    this.#digest = new Uint8Array(digest).join();
  }

  toString(): string {
    return this.#digest;
  }
}

const photosOf = (profile: MarketplaceProfile | undefined) => profile && MarketplaceProfile.gallery(profile);

/** Adds a picture to the showcase: one, although it is chosen again after a lost reply. */
export const addShowcasePhotoProvider = provider(
  (ref) => {
    ref.watch(memberProvider);
    const marketplace = ref.watch(marketplaceRepositoryProvider);
    /** Nothing but that they are accounted for tells the others from a picture of which nobody has heard. */
    const others = new Set<string | undefined>([undefined]);
    const seek = seekAmong<Picture, ShowcasePhoto>({
      known: () => photosOf(ref.read(marketplaceProfileProvider).value),
      load: async () => photosOf(await marketplace.getProfile()) ?? [],
      isOf: ({ id }) => !others.has(id),
    });
    // The picker has made a JPEG of it, without the camera's notes and without a name.
    const upload = ({ file }: Picture) => marketplace.uploadShowcasePhoto(file, 'vitrin.jpg');
    const add = newEachWish(lookFirst(upload, seek));
    return async (file: Blob) => {
      const digest = await crypto.subtle.digest('SHA-256', await file.arrayBuffer());
      const { id } = await add(new Picture(file, digest));
      others.add(id);
    };
  },
  { name: 'addShowcasePhoto' },
);
