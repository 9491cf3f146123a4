import { CreateOnce } from './CreateOnce';
import { isRefusal } from './outcome';

interface Creation<Data, Made> {
  readonly create: (data: Data, idempotencyKey: string) => Promise<Made>;
  readonly takeBack: (made: Made) => Promise<unknown>;
  /** As that of `CreateOnce`. */
  readonly isOther?: (sent: Data, data: Data) => boolean;
}

/**
 * Makes records that nobody can edit afterwards, one for each call that ends well. When the reply to an attempt is lost
 * and the next one wants something else, the first record is taken back and another takes its place.
 */
export function createOrReplace<Data, Made>({ create, takeBack, isOther }: Creation<Data, Made>) {
  const once = new CreateOnce<Data, Made>({
    create,
    async update(made) {
      // Somebody may have closed it already: then it stays, and counts as another one.
      await takeBack(made).catch((error) => (isRefusal(error) ? undefined : Promise.reject(error)));
      return undefined;
    },
    isOther,
  });
  return (data: Data): Promise<Made> => once.save(data);
}
