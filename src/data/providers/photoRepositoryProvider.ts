/*
 * Provides the photo repository, typed as the domain interface and built from the API class.
 */
import { provider } from '~/core/container';
import { ApiPhotoRepository } from '~/data/api/ApiPhotoRepository';
import type { PhotoRepository } from '~/domain/repositories/PhotoRepository';

export const photoRepositoryProvider = provider((): PhotoRepository => new ApiPhotoRepository(), {
  name: 'photoRepository',
});
