import { decimal, integer, onlyObject } from '~/core/utils/json';

/** How many orders are owed for, and how much in lira. */
export interface CollectionBucket {
  readonly count: number;
  readonly total: number;
}

export const CollectionBucket = {
  empty: { count: 0, total: 0 } as CollectionBucket,

  from(value: unknown): CollectionBucket {
    const json = onlyObject(value);
    return json ? { count: integer(json.count) ?? 0, total: decimal(json.total) ?? 0 } : CollectionBucket.empty;
  },
};
