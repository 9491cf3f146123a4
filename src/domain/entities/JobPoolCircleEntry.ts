import { filledText, onlyInteger, onlyObject, onlyText } from '~/core/utils/json';

/** A workshop that the signed-in one works with, has blocked or might want to work with. */
export interface JobPoolCircleEntry {
  readonly businessId: string;
  readonly name: string;
  readonly district?: string;
  readonly tradeLabel?: string;
  readonly completedTogether: number;
}

export const JobPoolCircleEntry = {
  tryParse(value: unknown): JobPoolCircleEntry | undefined {
    const json = onlyObject(value) ?? {};
    const businessId = filledText(json.business_id);
    if (businessId === undefined) return undefined;
    return {
      businessId,
      name: onlyText(json.name) ?? '—',
      district: onlyText(json.district),
      tradeLabel: onlyText(json.trade_label),
      completedTogether: onlyInteger(json.completed_together) ?? 0,
    };
  },
};
