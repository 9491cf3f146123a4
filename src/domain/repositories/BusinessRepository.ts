import type { KnownVersions } from '~/core/data/KnownVersions';
import type { JsonObject } from '~/core/utils/json';
import type { Business } from '~/domain/entities/Business';
import type { GenelServisVerification } from '~/domain/entities/GenelServisVerification';
import type { SharedHistorySettings } from '~/domain/entities/SharedHistorySettings';
import type { TradeChangePreview } from '~/domain/entities/TradeChangePreview';
import type { TradeChangeRequest } from '~/domain/entities/TradeChangeRequest';
import type { CreateOptions } from './CreateOptions';

/** The signed-in workshop itself. */
export interface BusinessRepository {
  getBusiness(): Promise<Business>;
  /** Saves its name, phone, place, address and tax number; with `known`, only what has been changed. */
  updateBusiness(business: Business, known: KnownVersions<Business>): Promise<Business>;

  getTradeChangeRequests(): Promise<TradeChangeRequest[]>;
  createTradeChangeRequest(
    primaryTrade: string,
    reason: string,
    secondaryTrades: readonly string[],
  ): Promise<TradeChangeRequest>;
  previewTradeChange(primaryTrade: string, secondaryTrades: readonly string[]): Promise<TradeChangePreview>;
  cancelTradeChangeRequest(requestId: string): Promise<TradeChangeRequest>;

  /** None where there is nothing to show. */
  getGenelServisVerification(): Promise<GenelServisVerification | undefined>;
  requestGenelServisVerification(
    document: Blob | undefined,
    fileName: string | undefined,
    note: string,
  ): Promise<GenelServisVerification | undefined>;

  getSharedHistorySettings(): Promise<SharedHistorySettings>;
  /** Takes back what the workshop had shared before sharing became compulsory. */
  withdrawLegacySharedHistory(): Promise<SharedHistorySettings>;

  /** The reply as it came; its "code" is what the new member types in. */
  createStaffInvite(roleKey: string, options?: CreateOptions): Promise<JsonObject>;
}
