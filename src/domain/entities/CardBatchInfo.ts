import type { Moment } from '~/core/utils/moment';
import { openVocabulary } from '~/domain/enums/openVocabulary';

/** A shipment of printed cards. */
export interface CardBatchInfo {
  readonly id: string;
  /** Why it exists. */
  readonly sourceLabel: string;
  readonly quantity: number;
  /** As sent, such as "shipped". */
  readonly status: string;
  readonly carrier?: string;
  readonly trackingNo?: string;
  readonly createdAt?: Moment;
}

const statusLabel = openVocabulary({
  pending: 'Talep alındı',
  approved: 'Onaylandı',
  preparing: 'Matbaada',
  shipped: 'Kargoda',
  delivered: 'Teslim edildi',
  canceled: 'İptal',
  cancelled: 'İptal',
});

const yurtici = import.meta.env.VITE_YURTICI_HOST || 'https://www.yurticikargo.com';
const mng = import.meta.env.VITE_MNG_HOST || 'https://www.mngkargo.com.tr';
const aras = import.meta.env.VITE_ARAS_HOST || 'https://kargotakip.araskargo.com.tr';

/** The carriers' public pages, by what their names contain. The tracking number follows. */
const trackingPages = [
  ['yurt', `${yurtici}/tr/online-servisler/gonderi-sorgula?code=`],
  ['mng', `${mng}/gonderitakip?q=`],
  ['aras', `${aras}/mainpage.aspx?code=`],
] as const;

export const CardBatchInfo = {
  statusLabelTr: ({ status }: CardBatchInfo): string => statusLabel(status),

  /** None for a carrier that the app does not know. */
  trackingUrl({ carrier = '', trackingNo }: CardBatchInfo): string | undefined {
    if (!trackingNo) return undefined;
    const name = carrier.toLowerCase();
    const page = trackingPages.find(([part]) => name.includes(part))?.[1];
    return page && page + encodeURIComponent(trackingNo);
  },
};
