import { rvTokens } from '~/core/theme/RaveloTokens';

/** How a `Text` looks that only adds to what stands above it. */
export const supplierMuted = (size = 13) => ({ size, color: rvTokens.textSecondary });
