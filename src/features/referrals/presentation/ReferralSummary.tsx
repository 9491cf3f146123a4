/*
 * Sums up the results of inviting in two tiles, points earned and workshops invited, with a red
 * card below them when points are still owed. The points and the debt come from the overview,
 * which has to load before anything is drawn. The number of workshops is counted from the list of
 * referrals, which loads separately.
 */
import { useWatch } from '~/core/container';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { ReferralOverview } from '~/domain/entities/ReferralOverview';
import { Loaded } from '~/shared/widgets/Loaded';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { referralOverviewProvider, referralsProvider } from '../referralProviders';
import { activeReferralCount, ReferralTexts } from '../referralTexts';
import classes from './Referrals.module.css';

/**
 * Loaded deals with waiting and failure, so Summary can rely on having an overview.
 */
export const ReferralSummary = () => (
  <Loaded compact source={referralOverviewProvider} placeholder={null} failedTitle="Kazandığınız puanlar yüklenemedi">
    {(overview) => <Summary overview={overview} />}
  </Loaded>
);

/**
 * The debt card needs at least 1 point, so neither zero nor a fraction brings it up.
 */
function Summary({ overview: { pointsEarnedTotal, pointsDebt } }: { overview: ReferralOverview }) {
  // The list may arrive after the overview or not at all. Until it has a value the tile shows a
  // dash, because a 0 would claim that nobody was invited. Canceled referrals are not counted.
  const { value: referrals } = useWatch(referralsProvider);
  return (
    <>
      <div className={classes.tiles}>
        <Figure
          label="Referanstan kazandığınız"
          value={`${FormatUtils.count(pointsEarnedTotal)} puan`}
          dataKey="referral-earned-total"
        />
        <Figure
          label="Davet ettiğiniz işletme"
          value={referrals ? FormatUtils.count(activeReferralCount(referrals)) : '—'}
          dataKey="referral-active-count"
        />
      </div>
      {pointsDebt >= 1 && (
        <Card padding={14} color={tintedCard(SignalColor.red, 0.08)} dataKey="referral-points-debt">
          <Text weight={700} color={accentText(SignalColor.red)}>
            {ReferralTexts.debtLine(pointsDebt)}
          </Text>
        </Card>
      )}
    </>
  );
}

/**
 * Takes its value as finished text, so the caller chooses the number format and what stands in for
 * a missing number.
 */
const Figure = ({ label, value, dataKey }: { label: string; value: string; dataKey: string }) => (
  <Card padding={14} dataKey={dataKey}>
    <Note faint>{label}</Note>
    <Text size={18} weight={800}>
      {value}
    </Text>
  </Card>
);
