import type { KnownVersions } from '~/core/data/KnownVersions';
import { isSame } from '~/core/data/merge';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { dataOf, type JsonObject, listOf, one, onlyObject } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { Business } from '~/domain/entities/Business';
import { GenelServisVerification } from '~/domain/entities/GenelServisVerification';
import { SharedHistorySettings } from '~/domain/entities/SharedHistorySettings';
import { TradeChangePreview } from '~/domain/entities/TradeChangePreview';
import { TradeChangeRequest } from '~/domain/entities/TradeChangeRequest';
import type { BusinessRepository } from '~/domain/repositories/BusinessRepository';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import { asks, edits, sets } from './acts';
import { creates } from './creates';
import { editRecord } from './editRecord';
import { api } from './requests';
import { takes } from './takes';

const PROFILE = '/businesses/current';
const TRADE_CHANGES = '/business/trade-change-requests';
const VERIFICATION = '/business/genel-servis-verification';
const SHARED_HISTORY = '/shared-history/settings';

const profileNames = {
  name: 'İşletme adı',
  phone: ['Telefon', FormatUtils.phone],
  city: 'İl',
  district: 'İlçe',
  address: 'Adres',
  taxNumber: 'Vergi no',
} satisfies Partial<FieldNames<Business>>;

const profileToJson = ({
  name,
  phone,
  city,
  district,
  address,
  taxNumber,
}: Pick<Business, keyof typeof profileNames>): JsonObject => ({
  name,
  phone,
  city,
  district,
  address,
  tax_number: taxNumber ?? null,
});

const trades = (primary: string, secondary: readonly string[]) => ({
  requested_primary_trade: primary,
  requested_secondary_trades: secondary,
});

const tradeChanges = async () => listOf(dataOf(await api.get(TRADE_CHANGES)), onlyObject);

/** Changes the requests for other trades: from then on, there is one that `isIt`. */
const tradeChange = (isIt: (request: TradeChangeRequest) => boolean) =>
  takes(async () => (await tradeChanges()).find((request) => isIt(TradeChangeRequest.fromJson(request))));

export class ApiBusinessRepository implements BusinessRepository {
  async getBusiness() {
    return Business.fromJson(one(await api.get(PROFILE)));
  }

  async updateBusiness(business: Business, known: KnownVersions<Business>) {
    const reply = await editRecord({
      of: { fieldNames: profileNames, fromJson: Business.fromJson, toJson: profileToJson },
      known,
      edited: business,
      read: async () => one(await api.get(PROFILE)),
      write: (profile) => api.put(PROFILE, profile, edits),
    });
    return Business.fromJson(one(reply));
  }

  async getTradeChangeRequests() {
    return (await tradeChanges()).map(TradeChangeRequest.fromJson);
  }

  async createTradeChangeRequest(primaryTrade: string, reason: string, secondaryTrades: readonly string[]) {
    const wish = { ...trades(primaryTrade, secondaryTrades), reason: reason || undefined };
    const ask = tradeChange(
      (request) =>
        TradeChangeRequest.isPending(request) &&
        request.requestedPrimaryTrade === primaryTrade &&
        isSame(request.requestedSecondaryTrades.toSorted(), secondaryTrades.toSorted()),
    );
    return TradeChangeRequest.fromJson(one(await api.post(TRADE_CHANGES, wish, ask)));
  }

  async previewTradeChange(primaryTrade: string, secondaryTrades: readonly string[]) {
    const preview = await api.post(`${TRADE_CHANGES}/preview`, trades(primaryTrade, secondaryTrades), asks);
    return TradeChangePreview.fromJson(one(preview));
  }

  async cancelTradeChangeRequest(requestId: string) {
    const cancel = tradeChange(({ id, status }) => id === requestId && status === 'canceled');
    return TradeChangeRequest.fromJson(
      one(await api.post(path`/business/trade-change-requests/${requestId}/cancel`, undefined, cancel)),
    );
  }

  async getGenelServisVerification() {
    return GenelServisVerification.tryParse(one(await api.get(VERIFICATION)));
  }

  async requestGenelServisVerification(document: Blob | undefined, fileName: string | undefined, note: string) {
    const form = new FormData();
    if (note.trim()) form.append('note', note.trim());
    if (document?.size) form.append('file', document, fileName || 'belge.jpg');
    const find = async () => {
      const now = one(await api.get(VERIFICATION));
      return GenelServisVerification.tryParse(now)?.request?.status === 'pending' && now;
    };
    return GenelServisVerification.tryParse(one(await api.post(VERIFICATION, form, takes(find))));
  }

  async getSharedHistorySettings() {
    return SharedHistorySettings.fromJson(one(await api.get(SHARED_HISTORY)));
  }

  async withdrawLegacySharedHistory() {
    return SharedHistorySettings.fromJson(one(await api.put(SHARED_HISTORY, { enabled: false }, sets)));
  }

  async createStaffInvite(roleKey: string, { idempotencyKey }: CreateOptions = {}) {
    return one(await api.post('/users/invites', { role: roleKey }, creates(idempotencyKey)));
  }
}
