import { rvTokens } from '~/core/theme/RaveloTokens';
import { Text } from '~/ui/Text';

/** Says that somebody has paid for the place. */
export const SponsoredLabel = () => (
  <Text size={13} weight={600} color={rvTokens.textMuted}>
    Sponsorlu
  </Text>
);
