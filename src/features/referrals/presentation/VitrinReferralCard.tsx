/*
 * Invites neighbouring businesses and shows what that has brought: the way to the next reward on
 * top, the balance of featured days below. The summary arrives loaded, and VitrinTexts puts its
 * numbers into words. Sharing is handed in as a function, so the card only builds the text and
 * reports a failure. Parts that would have nothing to say, such as pending invitations at zero,
 * are left out.
 */
import chat from 'icon:chat';
import storefront from 'icon:storefront';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { type VitrinReferralSummary, vitrinInviteLink } from '~/domain/entities/VitrinReferralSummary';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Divider } from '~/ui/Divider';
import { Note } from '~/ui/Note';
import { ProgressBar } from '~/ui/ProgressBar';
import { Stack } from '~/ui/Stack';
import { showAppSnack } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { VitrinTexts, vitrinMilestone } from '../VitrinTexts';

/**
 * The caller supplies loaded data and the way of sharing. The card itself looks up only whether
 * there is a current business.
 */
interface VitrinReferralCardProps {
  summary: VitrinReferralSummary;
  /** As the page shows it. */
  code: string;
  /** False when the text did not get out of the app. */
  share: (text: string) => Promise<boolean>;
}

/** Neighbours who open a showcase of their own earn the workshop days on the customers' home page. */
export function VitrinReferralCard({ summary, code, share }: VitrinReferralCardProps) {
  const context = useAppContext();
  // Used only when the summary does not say what kind of reward a milestone brings.
  const hasBusiness = useWatch(currentBusinessProvider, (business) => business !== undefined);
  const { rules, milestoneReward, nextMilestoneIn, pendingCount } = summary;
  // Done and target are already brought into range, so 9 of 6 arrives as 6 of 6 and fills the bar.
  // A target of 0 means that there is no milestone, and the bar then gets 0 because 0 / 0 would be
  // NaN.
  const milestone = vitrinMilestone(summary);
  // A reward named in the summary decides: 'points' gives true and any other name false, whatever
  // hasBusiness says. Without a name, points are assumed for a user with a business. The note
  // about points also needs milestonePoints above 0.
  const paysPoints = milestoneReward ? milestoneReward === 'points' : hasBusiness;

  // Nothing is awaited before share is called, so the call still falls within the user's tap.
  // Browsers may refuse to open another app or window later than that.
  const send = async () => {
    const opened = await share(VitrinTexts.shareText(vitrinInviteLink(code)));
    // The user may have left the page while WhatsApp was opening, and a message then has no place
    // to appear.
    if (!opened && context.mounted) showAppSnack(context, 'WhatsApp açılamadı.', 'error');
  };
  return (
    <SectionCard title="Komşunu getir" icon={storefront} dataKey="vitrin-referral-card">
      <Stack>
        <Text dataKey="vitrin-referral-body">{VitrinTexts.inviteBody(rules)}</Text>
        {rules.milestonePoints > 0 && paysPoints && (
          <Text dataKey="vitrin-referral-points-note">{VitrinTexts.milestonePointsNote(rules.milestonePoints)}</Text>
        )}
        <Text weight={700} dataKey="vitrin-referral-progress">
          {VitrinTexts.progress(milestone)}
        </Text>
        <ProgressBar value={milestone.target < 1 ? 0 : milestone.done / milestone.target} label="Sonraki ödüle" />
        {nextMilestoneIn !== undefined && <Text>{VitrinTexts.nextMilestone(nextMilestoneIn)}</Text>}
        {pendingCount > 0 && <Text dataKey="vitrin-referral-pending">{VitrinTexts.pending(pendingCount)}</Text>}
        <Button
          wide
          icon={chat}
          color={SignalColor.whatsApp}
          onPressed={() => void send()}
          dataKey="vitrin-referral-share"
        >
          WhatsApp ile paylaş
        </Button>
      </Stack>
      <Divider height={25} />
      <FeaturedDays summary={summary} />
    </SectionCard>
  );
}

/**
 * Shows the balance, the totals of earned and used days, and the waiting time from the rules.
 * These lines stay even at zero, unlike the one on expiring days.
 */
function FeaturedDays({ summary }: { summary: VitrinReferralSummary }) {
  // The line on expiring days needs both a date and a count above 0. One without the other would
  // make half a sentence.
  const { featuredDaysExpiring: expiring, featuredDaysExpiringAt: end } = summary;
  return (
    <Stack>
      <Text weight={700}>Ana Sayfa Vitrini günleri</Text>
      <Text dataKey="vitrin-referral-featured-available">
        {VitrinTexts.featuredBalance(summary.featuredDaysAvailable)}
      </Text>
      <Text>{VitrinTexts.featuredTotals({ earned: summary.featuredDaysEarned, used: summary.featuredDaysUsed })}</Text>
      {end && expiring > 0 && (
        <Text dataKey="vitrin-referral-featured-expiring">{VitrinTexts.featuredExpiring(expiring, end)}</Text>
      )}
      <Note faint dataKey="vitrin-referral-rule">
        {VitrinTexts.rule(summary.rules.verifyWaitDays)}
      </Note>
    </Stack>
  );
}
