import { path } from '~/core/utils/path';

export const QUOTES_PATH = '/m/teklifler';
export const NEW_QUOTE_PATH = '/m/teklifler/yeni';

export const quotePath = (id: number): string => path`/m/teklifler/${id}`;
