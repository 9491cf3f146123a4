import { CreateOnce } from './CreateOnce';
import { isRefusal } from './outcome';

interface Creation<Data, Made> {
  readonly create: (data: Data, idempotencyKey: string) => Promise<Made>;
  readonly takeBack: (made: Made) => Promise<unknown>;
}

/**
 * Makes records that nobody can edit afterwards, one for each call that ends well. When the reply to an attempt is lost
 * and the next one wants something else, the first record is taken back and another takes its place.
 */
export function createOrReplace<Data, Made>({ create, takeBack }: Creation<Data, Made>) {
  const once = new CreateOnce<Data, Made>({
    create,
    async update(made) {
      // Somebody may have closed it already: then it stays, and counts as another one.
      await takeBack(made).catch((error) => (isRefusal(error) ? undefined : Promise.reject(error)));
      return undefined;
    },
  });
  return (data: Data): Promise<Made> => once.save(data);
}
