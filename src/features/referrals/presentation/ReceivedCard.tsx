/*
 * Tells the workshop which invitation it joined by, with the code and the state of its welcome
 * points in one line built from the referral overview.
 */
import giftCard from 'icon:featured_seasonal_and_gifts';
import { useWatch } from '~/core/container';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Text } from '~/ui/Text';
import { referralOverviewProvider } from '../referralProviders';
import { ReferralTexts } from '../referralTexts';

/** The invitation that brought this workshop here itself. */
export function ReceivedCard() {
  const received = useWatch(referralOverviewProvider, ({ value }) => value?.received);
  // No card stands here while the overview has no value yet, or when it holds no invitation.
  if (!received) return null;
  return (
    <SectionCard title="Davet Koduyla Katıldınız" icon={giftCard} dataKey="referral-received">
      <Text>{ReferralTexts.receivedLine(received)}</Text>
    </SectionCard>
  );
}
