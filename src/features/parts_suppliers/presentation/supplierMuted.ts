import { rvTokens } from '~/core/theme/RaveloTokens';

/** How a secondary line looks that stands by itself, and so may be larger than a `Note`. */
export const supplierMuted = (size = 13) => ({ size, color: rvTokens.textSecondary });
