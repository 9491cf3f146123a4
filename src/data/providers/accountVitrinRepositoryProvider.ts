/*
 * Provides the account vitrin repository under a name, built as its API version but typed as the
 * domain interface.
 */
import { provider } from '~/core/container';
import { ApiAccountVitrinRepository } from '~/data/api/ApiAccountVitrinRepository';
import type { AccountVitrinRepository } from '~/domain/repositories/AccountVitrinRepository';

export const accountVitrinRepositoryProvider = provider(
  (): AccountVitrinRepository => new ApiAccountVitrinRepository(),
  { name: 'accountVitrinRepository' },
);
