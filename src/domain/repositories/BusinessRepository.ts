import type { Business } from '~/domain/entities/Business';

export interface BusinessRepository {
  getBusiness(): Promise<Business>;
}
