import { useContainer } from '~/core/container';
import { quoteRepositoryProvider } from '~/data/providers/quoteRepositoryProvider';
import { LoadedPicture } from '~/shared/widgets/LoadedPicture';
import { withCustomerToken } from '../../session/withCustomerToken';
import classes from './quotes.module.css';

/** The photographs of a request, in a strip. Only its owner may load them. */
export function QuotePhotos({ id, photoIds }: { id: number; photoIds: readonly number[] }) {
  const container = useContainer();
  const load = (photoId: number) => {
    const quotes = container.read(quoteRepositoryProvider);
    return withCustomerToken(container, (token) => quotes.photo(token, id, photoId));
  };
  return (
    <ul className={classes.photos}>
      {photoIds.map((photoId, i) => (
        <li key={photoId}>
          <div className={classes.photo} role="img" aria-label={`Fotoğraf ${i + 1} / ${photoIds.length}`}>
            <LoadedPicture load={() => load(photoId)} fit="cover" />
          </div>
        </li>
      ))}
    </ul>
  );
}
