/*
 * Reminds the member of an unsent intake with a tinted row that names its plate and opens the
 * intake page.
 */
import drafts from 'icon:drafts';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { joined } from '~/core/utils/joined';
import { pendingIntakeDraftProvider } from '~/features/quick_intake/pendingIntakeDraftProvider';
import { TintedTile } from './TintedTile';

/** An intake that was begun on this phone and never sent. */
export function IntakeDraftDashboardBand() {
  const router = useRouter();
  const { value: draft } = useWatch(pendingIntakeDraftProvider);
  // Also the case while the draft is still being read, so the band appears only once one is known.
  if (!draft) return null;
  // Trimmed, so that a plate of nothing but spaces is treated like an empty one.
  const title = joined(['Gönderilmemiş kabul taslağı', draft.plate.trim()]);
  return (
    <TintedTile
      icon={drafts}
      color={SignalColor.orange}
      tint={0.08}
      title={<b>{title}</b>}
      subtitle="Açıp 'Gönder'e basın ya da silin."
      onTap={() => void router.push('/intake')}
      dataKey="dashboard-intake-draft"
    />
  );
}
