import { PagedList } from '~/core/data/PagedList';
import type { DirectoryReview } from '~/domain/entities/DirectoryReview';
import type { DirectoryRepository } from '~/domain/repositories/DirectoryRepository';

/** All that customers have written about one workshop, the newest first. */
export class ReviewList extends PagedList<DirectoryReview> {
  /** How many there are, as the last page had it. */
  total = 0;
  readonly #directory: DirectoryRepository;
  readonly #slug: string;

  constructor(directory: DirectoryRepository, slug: string) {
    super();
    this.#directory = directory;
    this.#slug = slug;
  }

  protected async load(page: number) {
    const { reviews, currentPage, lastPage, total } = await this.#directory.reviews(this.#slug, page);
    this.total = total;
    return { items: reviews, page: currentPage, lastPage };
  }
}
