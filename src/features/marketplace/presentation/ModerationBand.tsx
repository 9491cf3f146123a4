/*
 * Tells the workshop that its showcase was taken down and lets it ask for another review. The text
 * is built from the profile's moderation reason, and the profile also decides whether the button
 * or a note that the request was received is shown. Showcase renders the band just while the
 * profile has a moderation lock.
 */
import policy from 'icon:policy';
import rateReview from 'icon:rate_review';
import { useContainer } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { cleanReason } from '~/core/utils/cleanReason';
import { joined } from '~/core/utils/joined';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { TintedBox } from '~/shared/widgets/TintedBox';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { useChange } from '~/ui/saving/useChange';
import { Text } from '~/ui/Text';

/**
 * Shared by the message after a successful request and the lasting text in the band, so the two
 * read the same.
 */
const RECEIVED = 'İnceleme isteğiniz alındı.';

/**
 * Without a usable reason the middle entry is falsy instead of a half-finished sentence, so joined
 * has to leave such entries out. The template adds its own full stop: a cleaned reason "Eksik
 * bilgi" becomes "Gerekçe: Eksik bilgi."
 */
function messageOf({ moderationReason }: MarketplaceProfile): string {
  const reason = cleanReason(moderationReason);
  return joined(
    [
      'Vitrin profiliniz Ravelo tarafından yayından kaldırıldı.',
      reason && `Gerekçe: ${reason}.`,
      'Düzeltip "Yeniden inceleme iste"ye basın.',
    ],
    ' ',
  );
}

/** Why the platform's staff have taken the showcase down, and the way back. */
export function ModerationBand({ profile }: { profile: MarketplaceProfile }) {
  const container = useContainer();
  const { saving, change } = useChange();
  // Nothing is written to the profile provider here. The button gives way to the received text
  // once a profile arrives through the prop for which isReviewRequested holds, and from then on
  // the band offers no second request.
  const requestReview = () =>
    change(() => container.read(marketplaceRepositoryProvider).requestReview(), { done: RECEIVED });
  return (
    <TintedBox color={SignalColor.red} dataKey="marketplace-moderation-band">
      <Icon path={policy} color={SignalColor.red} />
      <Text weight={600}>{messageOf(profile)}</Text>
      {MarketplaceProfile.isReviewRequested(profile) ? (
        <Text weight={700} dataKey="marketplace-review-requested">
          {RECEIVED}
        </Text>
      ) : (
        <Button
          variant="outlined"
          icon={rateReview}
          busy={saving}
          onPressed={requestReview}
          dataKey="marketplace-review-request"
        >
          Yeniden inceleme iste
        </Button>
      )}
    </TintedBox>
  );
}
