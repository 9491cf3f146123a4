import type { Business } from '~/domain/entities/Business';

const MOTORCYCLES = 'motosiklet';

/** Workshops that repair motorcycles ask each other for parts. */
export const partNetworkVisible = ({ categories, jobForms }: Business): boolean =>
  categories.includes(MOTORCYCLES) || jobForms.some(({ tradeKey }) => tradeKey === MOTORCYCLES);
