/*
 * Turns one line of the points ledger, as the server sends it, into a typed entry.
 * RewardPointsSummary reads its ledger through fromJson. The entry keeps the raw reason key, and
 * the Turkish label is looked up when reasonLabelTr is called.
 */
import { AppClock } from '~/core/utils/AppClock';
import { integer, type JsonObject, moment, sentText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { openVocabulary } from '~/domain/enums/openVocabulary';

/** Points that the workshop earned or, below zero, spent. */
export interface RewardPointEntry {
  readonly points: number;
  /** As sent, such as "referral_signup". */
  readonly reason: string;
  readonly description?: string;
  readonly createdAt: Moment;
  /** From when on they can be spent. */
  readonly availableAt?: Moment;
}

/**
 * Several keys share a label, as boost_purchase and boost_points_purchase do, so a label can't be
 * turned back into its key.
 */
const reasonLabel = openVocabulary({
  referral_signup: 'Referans ödülü',
  referral_vitrin_milestone: 'Davet ödülü',
  referral_retention_3m: 'Referans 3 ay aktif',
  referral_welcome: 'Davet hoş geldin puanı',
  referral_milestone_5: 'Referans kilometre taşı bonusu',
  referral_milestone: 'Referans kilometre taşı bonusu',
  referral_clawback: 'Referans puanı geri alındı',
  referral_milestone_clawback: 'Kilometre taşı geri alındı',
  referral_clawback_offset: 'Puan borcu mahsubu',
  redemption_spend: 'Hediye talebi',
  redemption_refund: 'İade',
  boost_purchase: 'Puanla reklam',
  boost_points_purchase: 'Puanla reklam',
  boost_points_refund: 'Reklam iadesi',
  boost_admin_refund: 'Reklam iadesi (Ravelo)',
  admin_adjust: 'Ravelo düzeltmesi',
});

export const RewardPointEntry = {
  reasonLabelTr: ({ reason }: RewardPointEntry): string => reasonLabel(reason),

  // Points that can't be read count as 0. Without a readable created_at the entry takes the
  // current time, so reading the same JSON twice can give two different times.
  fromJson: (json: JsonObject): RewardPointEntry => ({
    points: integer(json.points) ?? 0,
    reason: sentText(json.reason) ?? '',
    description: sentText(json.description),
    createdAt: moment(json.created_at) ?? AppClock.now(),
    availableAt: moment(json.available_at),
  }),
};
