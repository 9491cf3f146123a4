import { path } from '~/core/utils/path';

export const QUOTES_PATH = '/m/teklifler';
export const NEW_QUOTE_PATH = '/m/teklifler/yeni';

/** The form of a draft that is gone on with. */
export const quoteDraftPath = (id: number): string => `${NEW_QUOTE_PATH}?taslak=${id}`;

export const quotePath = (id: number): string => path`/m/teklifler/${id}`;
