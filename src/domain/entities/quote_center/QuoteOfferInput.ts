/*
 * Checks a typed offer against the terms of its request and turns it into the JSON to send. Each
 * check returns a message for the user, or undefined when its part is in order, and validate stops
 * at the first message. toJson checks nothing itself, so validate has to come first. Both go by
 * the offer type, so an upper amount left over from a range neither blocks a fixed offer nor gets
 * sent with it.
 */
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { JsonObject } from '~/core/utils/json';
import { quoteDurationUnits } from './QuoteOffer';
import type { QuoteRequestDetail } from './QuoteRequestDetail';
import { quoteIsoUtc } from './quoteIsoUtc';

/** An offer as the workshop has typed it. */
export interface QuoteOfferInput {
  /** "fixed" or "range". */
  readonly offerType: string;
  /** In lira, VAT included. Of a range, the lower end. */
  readonly quotedAmount?: number;
  readonly quotedAmountMax?: number;
  /** How long the work takes. */
  readonly durationValue?: number;
  readonly durationUnit?: string;
  /** When the vehicle may come at the earliest. */
  readonly slotAt?: Temporal.Instant;
  readonly partsIncluded: boolean;
  readonly warrantyDays?: number;
  readonly note: string;
  /** No tyre will be older than that. */
  readonly dotMinYear?: number;
}

/** What the request asks of an offer. */
interface Terms extends Pick<QuoteRequestDetail, 'dotCommitment'> {
  /**
   * When set, only a fixed price is accepted, and previousAmount becomes its ceiling.
   */
  readonly priceAsk: boolean;
  /** What the workshop has said before, where it may only go down from there. */
  readonly previousAmount?: number;
  /**
   * Passed in, so that the year and the slot limits are judged by the same instant.
   */
  readonly now: Temporal.Instant;
}

const FIRST_DOT_YEAR = 2000;
const LONGEST_NOTE = 500;
const SLOT_FROM = { minutes: 30 };
/**
 * Written in hours because Temporal.Instant.add throws on days, whose length depends on a time
 * zone.
 */
const SLOT_UNTIL = { hours: 30 * 24 };

/**
 * Both ends are included. NaN fails either comparison and so counts as outside.
 */
const isBetween = (value: number, least: number, most: number) => value >= least && value <= most;
const isPayable = (amount: number) => isBetween(amount, 1, 99_999_999);

const NOT_PAYABLE = 'Tutar 1 ile 99.999.999 ₺ arasında olmalı.';

/**
 * A missing amount passes here and is caught by amountFault. After a price of 1,000 another 1,000
 * is accepted and 1,001 is refused. Without priceAsk the previous amount plays no part.
 */
function typeFault({ offerType, quotedAmount }: QuoteOfferInput, { priceAsk, previousAmount }: Terms) {
  if (offerType === 'onsite_assessment') return 'İhalede fiyat zorunlu: sabit fiyat ya da fiyat aralığı seçin.';
  if (!priceAsk) return undefined;
  if (offerType !== 'fixed') return 'Fiyat sorda tek bir fiyat söyleyin (sabit fiyat).';
  const isRaised = previousAmount !== undefined && quotedAmount !== undefined && quotedAmount > previousAmount;
  return isRaised ? 'Fiyat sorda fiyat yükseltilemez; yalnız indirim yapabilirsiniz.' : undefined;
}

function amountFault({ offerType, quotedAmount: least, quotedAmountMax: most }: QuoteOfferInput) {
  if (offerType === 'fixed') {
    if (least === undefined) return 'Tutarı girin (KDV dahil).';
    return isPayable(least) ? undefined : NOT_PAYABLE;
  }
  if (offerType !== 'range') return 'Teklif tipini seçin.';
  if (least === undefined || most === undefined) return 'Aralık için alt ve üst tutarı girin (KDV dahil).';
  if (!isPayable(least) || !isPayable(most)) return NOT_PAYABLE;
  // Equal ends are refused as well: a range from 500 to 500 has to be sent as a fixed price.
  return least < most ? undefined : 'Alt tutar üst tutardan küçük olmalı.';
}

function durationFault({ durationValue, durationUnit = '' }: QuoteOfferInput) {
  if (durationValue === undefined) return 'Teslim süresini girin.';
  if (!isBetween(durationValue, 1, 999)) return 'Teslim süresi 1 ile 999 arasında olmalı.';
  // Own keys only: with "in", inherited names such as "toString" would pass as units.
  const isKnown = Object.hasOwn(quoteDurationUnits, durationUnit);
  return isKnown ? undefined : 'Süre birimini seçin (dakika, saat ya da gün).';
}

/**
 * The year is compulsory, voluntary or forbidden, depending on whether dotCommitment is
 * "required", "optional" or missing.
 */
function tyreFault({ dotMinYear }: QuoteOfferInput, { dotCommitment, now }: Terms) {
  if (dotMinYear === undefined) {
    return dotCommitment === 'required' ? 'Yeni lastikte en eski üretim yılını (DOT) girin.' : undefined;
  }
  if (!dotCommitment) return 'Üretim yılı taahhüdü yalnız lastik ihalesinde verilir.';
  // The upper limit is the current year in Istanbul, which begins three hours before the UTC one.
  const { year } = IstanbulTime.day(now);
  if (isBetween(dotMinYear, FIRST_DOT_YEAR, year)) return undefined;
  return `Üretim yılı ${FIRST_DOT_YEAR} ile ${year} arasında olmalı.`;
}

function slotFault({ slotAt }: QuoteOfferInput, { now }: Terms) {
  if (!slotAt) return 'İlk uygun saati seçin.';
  // Instants cannot be ordered with < or >, which throw on them. A slot exactly 30 minutes or
  // exactly 720 hours ahead still passes.
  const { compare } = Temporal.Instant;
  if (compare(slotAt, now.add(SLOT_FROM)) < 0) return 'İlk uygun saat en erken 30 dakika sonrası olabilir.';
  if (compare(slotAt, now.add(SLOT_UNTIL)) > 0) return 'İlk uygun saat en geç 30 gün sonrası olabilir.';
  return undefined;
}

/**
 * No warranty counts as 0 days and passes. The note is measured without its outer blanks, as
 * toJson sends it.
 */
function restFault({ warrantyDays = 0, note }: QuoteOfferInput) {
  if (!isBetween(warrantyDays, 0, 730)) return 'Garanti 0 ile 730 gün arasında olmalı.';
  return note.trim().length > LONGEST_NOTE ? 'Not en çok 500 karakter olabilir.' : undefined;
}

export const QuoteOfferInput = {
  /** The first thing that is wrong with the offer, in the order of the form; none when it can be sent. */
  validate: (input: QuoteOfferInput, terms: Terms): string | undefined =>
    typeFault(input, terms) ??
    amountFault(input) ??
    durationFault(input) ??
    tyreFault(input, terms) ??
    slotFault(input, terms) ??
    restFault(input),

  // Fields left undefined disappear when the object is serialised as JSON. A unit is sent only
  // along with a duration, and a note of blanks is left out.
  toJson: (input: QuoteOfferInput): JsonObject => ({
    offer_type: input.offerType,
    quoted_amount: input.offerType === 'onsite_assessment' ? undefined : input.quotedAmount,
    quoted_amount_max: input.offerType === 'range' ? input.quotedAmountMax : undefined,
    duration_value: input.durationValue,
    duration_unit: input.durationValue === undefined ? undefined : input.durationUnit,
    slot_at: input.slotAt && quoteIsoUtc(input.slotAt),
    parts_included: input.partsIncluded,
    warranty_days: input.warrantyDays,
    note: input.note.trim() || undefined,
    dot_min_year: input.dotMinYear,
  }),
};
