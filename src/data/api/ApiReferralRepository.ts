/*
 * Reads a workshop's referral data and applies a referral code. The reads share one endpoint,
 * /referrals/me, and each takes its own part of that reply: rules, progress, overview, referred
 * businesses or the vitrin summary. The class keeps nothing between calls, so two reads in a row
 * may describe different states. Applying a code posts it together with a lookup that goes through
 * the overview.
 */
import { FormatError } from '~/core/utils/errors';
import { filledText, integer, isObject, type JsonObject, one, onlyObject, sentList } from '~/core/utils/json';
import { Referral } from '~/domain/entities/Referral';
import { ReferralOverview } from '~/domain/entities/ReferralOverview';
import { ReferralProgress } from '~/domain/entities/ReferralProgress';
import { ReferralRules } from '~/domain/entities/ReferralRules';
import { VitrinReferralSummary } from '~/domain/entities/VitrinReferralSummary';
import type { ReferralRepository } from '~/domain/repositories/ReferralRepository';
import { api } from './requests';
import { takes } from './takes';

const me = async () => one(await api.get('/referrals/me'));

function progressOf(all: JsonObject): ReferralProgress {
  // A progress object in the reply wins. Without one, progress is counted from the businesses
  // whose status is 'rewarded', so two rewarded among five count as 2, measured against the rules
  // of the same reply.
  const progress = onlyObject(all.progress);
  if (progress) return ReferralProgress.fromJson(progress);
  const rewarded = sentList(all.referred_businesses).filter((one) => onlyObject(one)?.status === 'rewarded');
  return ReferralProgress.compute(rewarded.length, ReferralRules.fromJson(all.rules));
}

export class ApiReferralRepository implements ReferralRepository {
  async applyReferralCode(code: string) {
    // A workshop comes with one code, if any.
    const act = takes(async () => (await this.getOverview()).received);
    const reply = await api.post('/referrals/apply-code', { code: code.trim() }, act);
    // A reply without a message is no failure: the caller then gets an empty text.
    return filledText(onlyObject(reply)?.message) ?? '';
  }

  async getRules() {
    return ReferralRules.fromJson((await me()).rules);
  }

  async getProgress() {
    const all = await me();
    return {
      ...progressOf(all),
      lockedPoints: integer(all.locked_points),
      lockedReferrals: integer(all.locked_referrals),
    };
  }

  async getOverview() {
    return ReferralOverview.fromJson(await me());
  }

  async getReferrals() {
    return sentList((await me()).referred_businesses).map((business) => {
      // One entry that is no object fails the whole list, whereas progressOf merely leaves such an
      // entry uncounted.
      if (!isObject(business)) throw new FormatError('a referred business was expected');
      return Referral.fromJson(business);
    });
  }

  async getVitrinSummary() {
    return VitrinReferralSummary.tryParse((await me()).vitrin);
  }
}
