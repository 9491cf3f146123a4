/*
 * Reports what a workshop has earned by bringing in others, and lets it enter the code of whoever
 * brought it. The figures are worked out on each read from the workshop's own referral rows and
 * the constants here. Applying a code sets came_with on the business, which the next overview
 * turns into received and a false can_apply_code.
 */
import { api, body, type Call, data, member, own, refuse } from '../api.ts';
import { text } from '../fields.ts';
import { inDays, sum } from '../figures.ts';

/**
 * Sent to the client as it stands, and also used for the sums below, so the shown rules and the
 * figures agree.
 */
const RULES = {
  signup_points: 250,
  referred_signup_points: 250,
  retention_points: 500,
  retention_days: 90,
  milestone_every: 5,
  milestone_points: 2_500,
  monthly_cap: 20,
};

/** So many verified neighbours for a reward. */
const VITRIN_EVERY = 3;

function overview(c: Call) {
  const { came_with } = c.var.member.business;
  const brought = own(c, c.var.world.referrals);
  const countOf = (field: string, value: string) => brought.filter((row) => row[field] === value).length;
  const successful = countOf('status', 'rewarded');
  const locked_referrals = countOf('status', 'signed_up');
  const verified_count = countOf('vitrin_state', 'verified');
  // Progress within the current round: seven verified give 1 with 2 still to go, while six give 0
  // with a full 3 to go.
  const milestone_progress = verified_count % VITRIN_EVERY;
  const earned = Math.floor(successful / RULES.milestone_every);
  // The next multiple of five strictly above the current count. Seven successful referrals make
  // one milestone, a target of 10 and 3 remaining; at exactly five the target is already 10.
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
    locked_points: locked_referrals * RULES.signup_points,
    locked_referrals,
    points_earned_total: sum(brought.map(({ points_earned }) => Number(points_earned))),
    points_debt: 0,
    can_apply_code: !came_with,
    received: came_with
      ? { code: came_with, welcome_points: 0, welcome_pending_points: RULES.referred_signup_points }
      : null,
    referred_businesses: brought,
    vitrin: {
      pending_count: countOf('vitrin_state', 'pending'),
      verified_count,
      milestone_every: VITRIN_EVERY,
      milestone_target: VITRIN_EVERY,
      milestone_reward: 'vitrin',
      milestone_progress,
      next_milestone_in: VITRIN_EVERY - milestone_progress,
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
  .post('/referrals/apply-code', member(), async (c) => {
    const { business, membership } = c.var.member;
    if (!membership.is_owner) refuse(403, 'Davet kodunu yalnızca işletme sahibi girebilir.');
    // Put in upper case before the lookup, so typing in lower case works as long as the known
    // codes are stored in upper case.
    const code = (await body(c, { code: text })).code.toUpperCase();
    // A business can take one code: once came_with is set, a further one is refused, even the same
    // code again.
    if (business.came_with) refuse(422, 'Bir davet kodu zaten kullandınız.');
    if (!c.var.world.referralCodes.has(code)) refuse(422, 'Bu davet kodu geçerli değil.');
    // No points are booked here. The overview shows the 250 welcome points as pending from now on.
    business.came_with = code;
    return c.json({ message: 'Davet kodu uygulandı.' });
  });
