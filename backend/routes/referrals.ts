import { api, body, type Call, data, member, own, refuse } from '../api.ts';
import { text } from '../fields.ts';
import { inDays, sum } from '../figures.ts';

const RULES = {
  signup_points: 250,
  referred_signup_points: 250,
  retention_points: 500,
  retention_days: 90,
  milestone_every: 5,
  milestone_points: 2_500,
  monthly_cap: 20,
};

function overview(c: Call) {
  const brought = own(c, c.var.world.referrals);
  const successful = brought.filter(({ status }) => status === 'rewarded').length;
  const earned = Math.floor(successful / RULES.milestone_every);
  const next_target = (earned + 1) * RULES.milestone_every;
  return {
    rules: RULES,
    progress: {
      successful,
      earned,
      next_target,
      every: RULES.milestone_every,
      points: RULES.milestone_points,
      remaining: next_target - successful,
    },
    locked_points: 250,
    locked_referrals: 1,
    points_earned_total: sum(brought.map(({ points_earned }) => Number(points_earned))),
    points_debt: 0,
    can_apply_code: !c.var.member.business.came_with,
    received: c.var.member.business.came_with ? { code: c.var.member.business.came_with, welcome_points: 250 } : null,
    referred_businesses: brought,
    vitrin: {
      pending_count: 1,
      verified_count: successful,
      milestone_every: 3,
      milestone_target: 3,
      milestone_reward: 'vitrin',
      milestone_progress: successful,
      next_milestone_in: 3 - successful,
      featured_days_earned: 6,
      featured_days_used: 0,
      featured_days_available: 6,
      featured_days_expiring_at: inDays(20),
      featured_days_expiring: 3,
      featured_use: { can_use: true, missing: [] },
    },
  };
}

/** Workshops bring other workshops. */
export const referrals = api()
  .get('/referrals/me', member(), (c) => data(c, overview(c)))
  .post('/referrals/apply-code', member('settings.manage'), async (c) => {
    const { code } = await body(c, { code: text });
    const { business } = c.var.member;
    if (business.came_with) refuse(422, 'Bir davet kodu zaten kullandınız.');
    if (!c.var.world.referralCodes.has(code)) refuse(422, 'Bu davet kodu geçerli değil.');
    business.came_with = code;
    return c.json({ message: 'Davet kodu uygulandı.' });
  });
