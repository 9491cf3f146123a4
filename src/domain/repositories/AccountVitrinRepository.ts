import type { VitrinFormMeta } from '../entities/VitrinFormMeta';

/** What anybody may know who wants a place in the directory. */
export interface AccountVitrinRepository {
  meta(): Promise<VitrinFormMeta>;
}
