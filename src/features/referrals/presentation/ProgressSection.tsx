import lock from 'icon:lock';
import trophy from 'icon:trophy';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { ReferralProgress } from '~/domain/entities/ReferralProgress';
import { Loaded } from '~/shared/widgets/Loaded';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { ProgressBar } from '~/ui/ProgressBar';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { referralProgressProvider } from '../referralProviders';
import { progressCaption } from '../referralTexts';

/** How far it is to the next bonus, and what still waits for the invited. */
export const ProgressSection = () => (
  <Loaded compact source={referralProgressProvider} placeholder={null} failedTitle="Başarılı referanslar yüklenemedi">
    {(progress) => <Progress progress={progress} />}
  </Loaded>
);

function Progress({ progress }: { progress: ReferralProgress }) {
  const { lockedPoints = 0, lockedReferrals = 0 } = progress;
  return (
    <>
      <ProgressCard progress={progress} />
      {lockedPoints > 0 && (
        <Card dataKey="referral-locked-points">
          <ListTile
            icon={lock}
            title={<b>Kilitli puan: +{FormatUtils.count(lockedPoints)}</b>}
            subtitle={
              lockedReferrals < 1
                ? 'Puan, davet koşulları tamamlanınca açılır'
                : `Davet ettiğin ${lockedReferrals} işletme için koşullar tamamlanınca açılır`
            }
          />
        </Card>
      )}
    </>
  );
}

function ProgressCard({ progress }: { progress: ReferralProgress }) {
  const { successful, nextTarget, earned, points } = progress;
  return (
    <SectionCard
      title="Başarılı referanslar"
      icon={trophy}
      trailing={
        <Text weight={800}>
          {successful} / {nextTarget}
        </Text>
      }
    >
      <Stack>
        <ProgressBar value={ReferralProgress.fraction(progress)} label="Sonraki bonusa" />
        <Text color={rvTokens.textMuted}>{progressCaption(progress)}</Text>
        {earned > 0 && (
          <Text color={accentText(SignalColor.green)}>
            Şimdiye dek {earned} kez +{FormatUtils.count(points)} bonus kazandınız.
          </Text>
        )}
      </Stack>
    </SectionCard>
  );
}
