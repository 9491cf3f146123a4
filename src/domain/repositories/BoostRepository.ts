/*
 * Sets out what the app can do with a workshop's ads: read them, order one, start a trial, change
 * a campaign or cancel. The calls that change something resolve to a `BusinessBoost`, so a caller
 * has the result without reading again.
 */
import type { AdSubmissionItem } from '~/domain/entities/AdSubmissionItem';
import type { BoostCampaign } from '~/domain/entities/BoostCampaign';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import type { BoostSummary, MyBoosts } from '~/domain/entities/MyBoosts';

/**
 * Campaign, creative and district may be left out; the package, the weeks and the key may not.
 */
export interface BoostOrder {
  readonly packageCode: string;
  readonly weeks: number;
  readonly campaign?: BoostCampaign;
  readonly creative?: Blob;
  readonly creativeFileName?: string;
  readonly district?: string;
  /** One per order and kept for every retry, or the points are taken twice. */
  readonly idempotencyKey: string;
}

/** The workshop's ads. */
export interface BoostRepository {
  getMyBoosts(): Promise<MyBoosts>;
  getBoostSummary(): Promise<BoostSummary>;
  getAdSubmissions(): Promise<AdSubmissionItem[]>;
  purchase(order: BoostOrder): Promise<BusinessBoost>;
  startTrial(): Promise<BusinessBoost>;
  updateCampaign(boostId: string, campaign: BoostCampaign): Promise<BusinessBoost>;
  cancelBoost(boostId: string): Promise<BusinessBoost>;
}
