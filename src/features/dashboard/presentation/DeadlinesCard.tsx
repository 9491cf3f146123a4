/*
 * Lists the expiries from the digest that have a page in the app, each as a row that opens this
 * page. The digest, the card program's switch and the current time feed one filtered list, and an
 * empty list removes the whole card. Until the digest has come, the empty one stands in, so
 * nothing is drawn then either.
 */
import chevronRight from 'icon:chevron_right';
import { useWatch } from '~/core/container';
import { useNow } from '~/core/data/useNow';
import { useRouter } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { DashboardDigest, DigestExpiry } from '~/domain/entities/DashboardDigest';
import { cardProgramEnabledProvider } from '~/features/providers/cards';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { dashboardDigestProvider } from '../dashboardDigestProvider';
import classes from './DeadlinesCard.module.css';

/**
 * A tone that is not listed gives undefined, which leaves the row in the colour of its
 * surroundings.
 */
const TONES = new Map([
  ['danger', accentText(SignalColor.red)],
  ['warn', accentText(SignalColor.orange)],
]);

/** What runs out soon and can be dealt with in the app; takes no room when there is nothing. */
export function DeadlinesCard() {
  const now = useNow();
  const router = useRouter();
  const hasCards = useWatch(cardProgramEnabledProvider);
  const { value: digest = DashboardDigest.empty } = useWatch(dashboardDigestProvider);
  // Rows that lead into the card pages go when the card program is off: `/cards/7` is dropped,
  // `/settings` stays. The `!` relies on `mobileExpiries` passing on only entries that have a
  // route; the tap below relies on it too.
  const expiries = DashboardDigest.mobileExpiries(digest).filter(
    ({ appRoute }) => hasCards || !appRoute!.startsWith('/cards'),
  );
  if (expiries.length === 0) return null;
  return (
    <Card color={tintedCard(rvTokens.textPrimary, 0.04)} dataKey="dashboard-deadlines">
      <h2 className={classes.title}>Süreler</h2>
      <div className={classes.rows}>
        {expiries.map((expiry) => (
          <ListTile
            key={expiry.key}
            dense
            title={
              <span className={classes.text} style={{ color: TONES.get(expiry.tone) }}>
                {DigestExpiry.text(expiry, now)}
              </span>
            }
            trailing={<Icon path={chevronRight} />}
            onTap={() => void router.push(expiry.appRoute!)}
            dataKey={`deadline-${expiry.key}`}
          />
        ))}
      </div>
    </Card>
  );
}
