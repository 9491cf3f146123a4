/*
 * Turns the dashboard digest into chips for what is pending and a row for the showcase profile,
 * each with a page to push. `PendingStrip` watches the digest and hands its parts down: the items
 * picked by `DashboardDigest.stripChips` go to `PendingChip`, the profile goes to `ProfileRow`.
 * Until there is a digest, nothing is drawn.
 */
import chevronRight from 'icon:chevron_right';
import eventNote from 'icon:event_note';
import rateReview from 'icon:rate_review';
import requestQuote from 'icon:request_quote';
import storefront from 'icon:storefront';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { DashboardDigest, type DigestPending, DigestProfile } from '~/domain/entities/DashboardDigest';
import { Card } from '~/ui/Card';
import { Chip } from '~/ui/Chip';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { dashboardDigestProvider } from '../dashboardDigestProvider';
import classes from './PendingStrip.module.css';

/**
 * By the key of the pending item. A key that is not listed falls back to `rateReview` in
 * `PendingChip`.
 */
const ICONS = new Map([
  ['appointment_requests', eventNote],
  ['quote_requests', requestQuote],
]);

/** Who waits for an answer, and what the showcase still lacks. */
export function PendingStrip() {
  const { value: digest } = useWatch(dashboardDigestProvider);
  if (!digest) return null;
  const { pending, profile } = digest;
  const chips = DashboardDigest.stripChips(digest);
  // `pending` has no say here, so the note about nothing waiting can only appear beside chips or a
  // profile, not alone.
  if (chips.length === 0 && !profile) return null;
  return (
    <div data-key="dashboard-pending-strip">
      {chips.length > 0 && (
        <div className={classes.chips}>
          {chips.map((item) => (
            <PendingChip key={item.key} item={item} />
          ))}
        </div>
      )}
      {pending.length > 0 && DashboardDigest.allZero(digest) && (
        <Note faint dataKey="pending-empty">
          Yanıt bekleyen talep ya da yorum yok.
        </Note>
      )}
      {profile && <ProfileRow profile={profile} />}
    </div>
  );
}

/**
 * A count above 0 colours the icon and joins the label: "Randevu talebi" with 2 reads "Randevu
 * talebi 2", with 0 just "Randevu talebi". Without an `appRoute` the chip is not enabled, and the
 * `!` in `onTap` relies on that.
 */
function PendingChip({ item: { key, count, label, appRoute } }: { item: DigestPending }) {
  const router = useRouter();
  const icon = ICONS.get(key) ?? rateReview;
  return (
    <Chip
      icon={<Icon path={icon} size={18} color={count > 0 ? SignalColor.orange : undefined} />}
      label={count > 0 ? `${label} ${count}` : label}
      enabled={appRoute !== undefined}
      onTap={() => void router.push(appRoute!)}
      dataKey={`pending-${key}`}
    />
  );
}

/**
 * A profile that names no route of its own leads to `/marketplace`.
 */
function ProfileRow({ profile }: { profile: DigestProfile }) {
  const router = useRouter();
  return (
    <Card dataKey="dashboard-profile-row">
      <ListTile
        dense
        icon={storefront}
        title={<Text weight={700}>{DigestProfile.text(profile)}</Text>}
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push(profile.appRoute ?? '/marketplace')}
      />
    </Card>
  );
}
