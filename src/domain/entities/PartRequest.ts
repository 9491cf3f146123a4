import { joined } from '~/core/utils/joined';
import { integer, type JsonObject, listOf, moment, onlyFlag, onlyObject, trimmed } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** The workshop behind a request or a reply, as far as it is known. */
export interface PartRequestBusiness {
  readonly name?: string;
  readonly city?: string;
  readonly district?: string;
  readonly phone?: string;
}

export const PartRequestBusiness = {
  fromJson(value: unknown): PartRequestBusiness {
    const { name, city, district, phone } = onlyObject(value) ?? {};
    return { name: trimmed(name), city: trimmed(city), district: trimmed(district), phone: trimmed(phone) };
  },

  /** "Moto Kaya · Kadıköy, İstanbul" */
  place({ name = 'İşletme', district, city }: PartRequestBusiness): string {
    return joined([name, joined([district, city], ', ')]);
  },
};

/** Another workshop has the part. */
export interface PartRequestReply {
  readonly id: number;
  readonly note?: string;
  readonly business: PartRequestBusiness;
}

function reply(value: unknown): PartRequestReply | undefined {
  const { id, note, business } = onlyObject(value) ?? {};
  const number = integer(id);
  if (number === undefined) return undefined;
  return { id: number, note: trimmed(note), business: PartRequestBusiness.fromJson(business) };
}

/** A part that a workshop can't find. */
export interface PartRequest {
  readonly id: number;
  readonly brand: string;
  readonly model?: string;
  readonly partName: string;
  readonly note?: string;
  readonly isOpen: boolean;
  readonly createdAt?: Moment;
  readonly business: PartRequestBusiness;
  /** The signed-in workshop has answered it. */
  readonly replied: boolean;
  readonly replies: readonly PartRequestReply[];
}

function request(value: unknown): PartRequest | undefined {
  const json = onlyObject(value) ?? {};
  const id = integer(json.id);
  const brand = trimmed(json.brand);
  const partName = trimmed(json.part_name);
  if (id === undefined || !brand || !partName) return undefined;
  return {
    id,
    brand,
    model: trimmed(json.model),
    partName,
    note: trimmed(json.note),
    isOpen: (trimmed(json.status) ?? 'open') === 'open',
    createdAt: moment(json.created_at),
    business: PartRequestBusiness.fromJson(json.business),
    replied: json.replied === true,
    replies: listOf(json.replies, reply),
  };
}

export const PartRequest = {
  title: ({ brand, model, partName }: PartRequest): string => `${joined([brand, model], ' ')} · ${partName}`,
};

/** What the workshops that repair motorcycles ask each other for. */
export interface PartRequestsData {
  /** Of the others. */
  readonly open: readonly PartRequest[];
  readonly mine: readonly PartRequest[];
  /** How many the workshop may open in a day; none is known when absent. */
  readonly dailyLimit?: number;
  readonly usedToday: number;
  /** When absent, the member's own right counts. */
  readonly canWrite?: boolean;
}

export const PartRequestsData = {
  fromJson: (json: JsonObject): PartRequestsData => ({
    open: listOf(json.open, request),
    mine: listOf(json.mine, request),
    dailyLimit: integer(json.daily_limit),
    usedToday: integer(json.used_today) ?? 0,
    canWrite: onlyFlag(json.can_write),
  }),
};
