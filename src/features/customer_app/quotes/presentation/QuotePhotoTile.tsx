import close from 'icon:close';
import { useContainer } from '~/core/container';
import { quoteRepositoryProvider } from '~/data/providers/quoteRepositoryProvider';
import { inBackground } from '~/platform/background';
import { startCopier } from '~/platform/copyPicture';
import type { CopyTask } from '~/platform/copyPicture.worker';
import { LoadedPicture } from '~/shared/widgets/LoadedPicture';
import { IconButton } from '~/ui/IconButton';
import { withCustomerToken } from '../../session/withCustomerToken';
import type { QuoteShot } from '../NewQuote';
import classes from './newQuote.module.css';

/** Enough for the sharpest screens, and a fraction of the memory that the whole photograph takes. */
const SMALL = { quality: 80, maxWidth: 312 };

interface QuotePhotoTileProps {
  shot: QuoteShot;
  index: number;
  /** Of the draft, for a photograph that is only there. */
  requestId: number | undefined;
  onRemove: () => void;
}

export function QuotePhotoTile({ shot: { file, photoId = 0 }, index, requestId = 0, onRemove }: QuotePhotoTileProps) {
  const container = useContainer();
  const load = async () => {
    if (file) return inBackground<CopyTask, Blob>(startCopier(), { picture: file, limits: SMALL });
    const quotes = container.read(quoteRepositoryProvider);
    return withCustomerToken(container, (token) => quotes.photo(token, requestId, photoId));
  };
  const name = `Fotoğraf ${index + 1}`;
  return (
    <li className={classes.shot}>
      <span role="img" aria-label={name}>
        <LoadedPicture load={load} fit="cover" />
      </span>
      <IconButton
        icon={close}
        tooltip={`${name}: kaldır`}
        variant="tonal"
        size={18}
        onPressed={onRemove}
        dataKey={`quote-remove-photo-${index}`}
      />
    </li>
  );
}
