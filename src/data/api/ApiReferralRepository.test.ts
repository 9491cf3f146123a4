/*
 * Tests the referral repository against a simulated server: applying a code, progress worked out
 * from bare data, and the invitation link.
 */
import { expect, test } from 'vitest';
import { ReferralProgress } from '~/domain/entities/ReferralProgress';
import { vitrinInviteLink } from '~/domain/entities/VitrinReferralSummary';
import { signIn } from '~/testing/session';
import { ApiReferralRepository } from './ApiReferralRepository';

const referrals = new ApiReferralRepository();

test('a code counts once, and the server words the answer', async () => {
  await signIn();
  // The blanks around the code do no harm; the overview then shows it without them.
  expect(await referrals.applyReferralCode(' YILDIZ34 ')).toBe('Davet kodu uygulandı.');
  expect(await referrals.getOverview()).toMatchObject({ canApplyCode: false, received: { code: 'YILDIZ34' } });
  await expect(referrals.applyReferralCode('YILDIZ34')).rejects.toMatchObject({ status: 422 });
});

test('a server that does not count leaves it to the phone', async () => {
  const { network } = await signIn();
  const rewarded = Array.from({ length: 7 }, () => ({ status: 'rewarded' }));
  network.intercept = () =>
    Response.json({
      data: { referred_businesses: [...rewarded, {}], rules: { milestone_every: 5 }, locked_points: '250' },
    });
  const progress = await referrals.getProgress();
  // Seven of the eight are rewarded. With a milestone at every 5, one is earned, the next is at 10
  // and 3 are lacking; 2 of 5 steps make 0.4.
  expect(progress).toMatchObject({ earned: 1, nextTarget: 10, remaining: 3, lockedPoints: 250 });
  expect(ReferralProgress.fraction(progress)).toBeCloseTo(0.4);
  // Rules without a cap give 0, while no rules at all give the default of 20.
  expect((await referrals.getRules()).monthlyCap).toBe(0);
  network.intercept = () => Response.json({ data: {} });
  expect((await referrals.getRules()).monthlyCap).toBe(20);
  expect(await referrals.getVitrinSummary()).toBeUndefined();
});

test('an invitation carries its code, whatever that holds', () => {
  // Unescaped, the & would end the code and begin another parameter.
  expect(vitrinInviteLink('AY DIN&1')).toMatch(/\/\?referans=AY\+DIN%261$/);
});
