/*
 * Checks the wording and the small calculations of the referral feature without a page or a
 * server. Inputs are mostly written as the server's JSON and read by the entities' own parsers, so
 * the default values are tested along with the texts. Many cases sit on a limit, where a sentence
 * changes or disappears.
 */
import { expect, test } from 'vitest';
import { ReferralRules } from '~/domain/entities/ReferralRules';
import { RewardPointsSummary } from '~/domain/entities/RewardPointsSummary';
import { VitrinReferralSummary } from '~/domain/entities/VitrinReferralSummary';
import { referralGuide, referralRewardStepText } from './referralGuide';
import { referralSmartLink } from './referralSmartLink';
import { ReferralTexts } from './referralTexts';
import { VitrinTexts, vitrinMilestone } from './VitrinTexts';

/**
 * Called with nothing, it gives the rules with their default numbers.
 */
const rules = (json = {}) => ReferralRules.fromJson(json);

// The first case relies on the defaults of 100 points for each side. In the second one part is
// missing, and the other has to take over the capital letter.
test.each([
  [{}, 'Size +100 puan, ona +100 hoş geldin puanı.'],
  [{ signup_points: 0, referred_signup_points: 1_000 }, 'Ona +1.000 hoş geldin puanı.'],
  [{ signup_points: 0, referred_signup_points: 0 }, 'Puan, davet koşulları tamamlanınca yazılır.'],
])('what both get under %j', (json, text) => expect(referralRewardStepText(rules(json))).toBe(text));

// By default there is a bonus but no monthly cap, which leaves two rule lines. A cap of 20 puts
// its own line in front of them.
test('the guide leaves out what the platform does not give', () => {
  expect(referralGuide(rules()).bonusLines).toEqual(['Her 5 başarılı referansta +2.500 bonus puan.']);
  expect(referralGuide(rules({ milestone_every: 0 })).bonusLines).toEqual([]);
  expect(referralGuide(rules()).ruleLines).toHaveLength(2);
  expect(referralGuide(rules({ monthly_cap: 20 })).ruleLines[0]).toMatch(/^Ayda en çok 20 /);
});

// The limits are 4 and 20 characters, so 3 and 21 fail, and a hyphen is not allowed at any length.
// Blanks are removed rather than refused, and the small i becomes a plain I, which the format
// accepts.
test.each([
  [' aydin 34 ', 'AYDIN34'],
  ['AYD', undefined],
  ['AY-34', undefined],
  ['A'.repeat(21), undefined],
])('the code "%s" travels as %s', (code, ref) => {
  const link = referralSmartLink(code);
  // A refused code gives an empty link, which must not reach the URL constructor as that would
  // throw. The && then passes the empty string on to be compared.
  expect(link && new URL(link).searchParams.get('ref')).toBe(ref ?? '');
});

// The first two have no code, so the sentence stands without the 'Kod:' in front.
test.each([
  [{ welcomePoints: 250, welcomePendingPoints: 0 }, '+250 hoş geldin puanı hesabınıza yazıldı.'],
  [{ welcomePoints: 0, welcomePendingPoints: 0 }, 'Hoş geldin puanı bu davet için verilmiyor.'],
  [
    { code: 'ALEV34', welcomePoints: 0, welcomePendingPoints: 1_000 },
    'Kod: ALEV34. Davet koşulları tamamlanınca +1.000 hoş geldin puanı yazılır.',
  ],
])('what came of the invitation %j', (received, text) => expect(ReferralTexts.receivedLine(received)).toBe(text));

// Progress is held between 0 and the target: 9 of 6 becomes 6, and -1 becomes 0. Without a usable
// target or interval of its own, the summary takes the interval from the rules, here 3. If that is
// negative too, both numbers end at 0.
test.each([
  [
    { milestone_target: 6, milestone_progress: 9 },
    { done: 6, target: 6 },
  ],
  [
    { milestone_every: 4, milestone_progress: -1 },
    { done: 0, target: 4 },
  ],
  [
    { milestone_every: 0, milestone_progress: 2, rules: { milestone_every: 3 } },
    { done: 2, target: 3 },
  ],
  [
    { milestone_every: 0, milestone_progress: 2, rules: { milestone_every: -3 } },
    { done: 0, target: 0 },
  ],
])('the way to the next reward, from %j', (json, milestone) =>
  expect(vitrinMilestone(VitrinReferralSummary.tryParse(json)!)).toEqual(milestone),
);

// 30 and 60 divide evenly into months of 30 days, while 45 does not and stays in days. 0 would
// divide evenly as well but is still given in days.
test('whole months are called so', () => {
  expect([0, 14, 30, 45, 60].map(VitrinTexts.span)).toEqual(['0 gün', '14 gün', '1 ay', '45 gün', '2 ay']);
});

// With nothing pending there is no line, even if a date is given. Two pending items mean that the
// date holds for the first part only, and the text says so.
test.each([
  [{ pending: 0, next_release_at: '2027-01-04T22:30:00Z' }, undefined],
  [{ pending: 40 }, 'Bekleyen 40 puan'],
  // Half past one in the night of the 5th, in Istanbul.
  [{ pending: 40, next_release_at: '2027-01-04T22:30:00Z' }, 'Bekleyen 40 puan (05.01.2027 tarihinde açılır)'],
  [
    { pending: 40, next_release_at: '2027-01-04T22:30:00Z', pending_items: [{}, {}] },
    'Bekleyen 40 puan (ilk kısmı 05.01.2027 tarihinde açılır)',
  ],
])('points that wait: %j', (json, line) =>
  expect(RewardPointsSummary.pendingLine(RewardPointsSummary.fromJson(json))).toBe(line),
);
