/*
 * Shows the trust badges of a workshop from one watched card: a red box if there is a suspension,
 * a row for each badge, and one more for the verified status if the card has it. Badges and
 * verified status share BadgeRow, which turns a state into a coloured pill and a list of lines
 * into small texts.
 */
import verified from 'icon:verified';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import {
  TrustBadgesCard,
  TrustSuspensionInfo,
  TrustVerifiedStatus,
  trustBadgeStateLabel,
} from '~/domain/entities/TrustBadgesCard';
import { RvPill } from '~/shared/widgets/RvPill';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { TintedBox } from '~/shared/widgets/TintedBox';
import { Row } from '~/ui/Row';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { trustBadgesCardProvider } from '../showcaseProviders';

/**
 * A state not listed here is drawn in slate by BadgeRow, so an unfamiliar one still gets a pill.
 */
const COLORS = new Map([
  ['earned', SignalColor.green],
  ['progress', SignalColor.blue],
  ['suspended', SignalColor.red],
]);

/** What customers may trust the workshop for, and what is still missing. */
export function TrustBadgesSection() {
  const { value: card } = useWatch(trustBadgesCardProvider);
  // Without a value, or with a card that is not to be seen, the section takes up no room; it has
  // no loading or error view of its own.
  if (!card || !TrustBadgesCard.isVisible(card)) return null;
  const { suspension, badges, verified: status } = card;
  return (
    <SectionCard
      title="Güven rozetleri"
      icon={verified}
      subtitle={TrustBadgesCard.subtitle(card)}
      dataKey="trust-badges-card"
    >
      <Stack gap={12}>
        {suspension && (
          <TintedBox color={SignalColor.red} dataKey="trust-badges-suspension">
            <Text weight={600}>{TrustSuspensionInfo.text(suspension)}</Text>
          </TintedBox>
        )}
        {badges.map(({ key, label, state, summary, hint }) => (
          <BadgeRow key={key} label={label} state={state} lines={[summary, hint]} dataKey={`trust-badge-${key}`} />
        ))}
        {status && (
          <BadgeRow
            label="Doğrulanmış işletme"
            state={status.state}
            lines={TrustVerifiedStatus.lines(status)}
            dataKey="trust-badge-verified"
          />
        )}
      </Stack>
    </SectionCard>
  );
}

interface BadgeRowProps {
  label: string;
  state: string;
  /**
   * Undefined entries are dropped before styling. The first line left gets the normal colour and
   * the rest are muted, so a badge with no summary shows its hint unmuted. The texts also serve as
   * React keys and should differ within a row.
   */
  lines: readonly (string | undefined)[];
  dataKey: string;
}

function BadgeRow({ label, state, lines, dataKey }: BadgeRowProps) {
  return (
    <Stack gap={4} dataKey={dataKey}>
      <Row>
        <b>{label}</b>
        <RvPill label={trustBadgeStateLabel(state)} color={COLORS.get(state) ?? SignalColor.slate} />
      </Row>
      {lines
        .filter((line) => line !== undefined)
        .map((line, i) => (
          <Text key={line} size={13} color={i === 0 ? undefined : rvTokens.textMuted}>
            {line}
          </Text>
        ))}
    </Stack>
  );
}
