import trophy from 'icon:trophy';
import { useWatch } from '~/core/container';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Text } from '~/ui/Text';
import { referralGuide } from '../referralGuide';
import { referralRulesProvider } from '../referralProviders';
import { ReferralEarnGuide } from './ReferralEarnGuide';

export function EarnGuideCard() {
  const { value: rules } = useWatch(referralRulesProvider);
  return (
    <SectionCard title="Nasıl Puan Kazanırım?" icon={trophy}>
      {rules ? (
        <ReferralEarnGuide guide={referralGuide(rules)} />
      ) : (
        <Text>
          Kodunuzla kaydolan işletmeler için puan kazanırsınız. Puan, davet koşulları tamamlanınca hesabınıza yazılır.
        </Text>
      )}
    </SectionCard>
  );
}
