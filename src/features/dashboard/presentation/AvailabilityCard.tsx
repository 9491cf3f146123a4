/*
 * Shows today's availability on the dashboard and lets members with the right change it. The card
 * reads the digest for a closure of today, which takes the place of the usual hint, and the right
 * decides between the chips and a line that names the missing permission. A tap on a chip sends
 * the status through the tracking repository; the outcome comes back as a snack on success or as
 * an error line under the chips. The marked chip follows `availabilityProvider`, not the last tap.
 */
import storefront from 'icon:storefront';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { trackingRepositoryProvider } from '~/data/providers/trackingRepositoryProvider';
import { DigestClosure } from '~/domain/entities/DashboardDigest';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { availabilityStatusLabelTr } from '~/domain/enums/stateLabels';
import { useRight } from '~/features/auth/useRight';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { Stack } from '~/ui/Stack';
import { useSave } from '~/ui/saving/useSave';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { availabilityProvider } from '../availabilityProvider';
import { dashboardDigestProvider } from '../dashboardDigestProvider';
import classes from './AvailabilityCard.module.css';

/**
 * Each string does three jobs: it is sent to the server as it stands, looked up for its Turkish
 * label, and built into the chip's data key. The chips stand in this order.
 */
const STATUSES = ['available_today', 'busy', 'appointment_only', 'accepts_emergency', 'closed_today'];

/** How busy the workshop is today, for its customers to see. */
export function AvailabilityCard() {
  const mayChange = useRight(RolePermissions.canManageClosures);
  // Undefined while the digest has not come as well as on an open day, so the usual line stands
  // there until a closure is known.
  const closed = useWatch(dashboardDigestProvider, ({ value }) => value?.closedToday);
  return (
    <SectionCard title="Bugünkü Müsaitlik" icon={storefront}>
      <Stack gap={4}>
        {closed ? (
          <Text weight={700} dataKey="availability-closure">
            {DigestClosure.text(closed)}
          </Text>
        ) : (
          <Text color={rvTokens.textMuted}>Vitrininizde ve müşteri takip sayfasında görünür.</Text>
        )}
        {mayChange ? (
          <AvailabilityChoice />
        ) : (
          <Text color={rvTokens.textMuted}>Müsaitliği değiştirmek için «Takvim ve müsaitlik» yetkisi gerekir.</Text>
        )}
      </Stack>
    </SectionCard>
  );
}

function AvailabilityChoice() {
  const context = useAppContext();
  const { container, router } = context;
  // Undefined until it has been read, and then no chip is marked.
  const { value: current } = useWatch(availabilityProvider);
  const { saving, save } = useSave();
  const [failure, setFailure] = useState<string>();

  // `saving` switches off all the chips at once, so a second status can't be chosen while the
  // first is on its way.
  const choose = (status: string) =>
    void save(() => container.read(trackingRepositoryProvider).updateAvailability(status), {
      // Said below the choice, so that it stays beside what it is about.
      failed: errorText,
      onFailed: setFailure,
      // A refusal from an earlier attempt is still in state here. Without clearing it, the old
      // error would stand beside the news of success.
      onSaved() {
        setFailure(undefined);
        showSaveSuccess(context, `Müsaitlik güncellendi: ${availabilityStatusLabelTr(status)}`);
      },
    });

  return (
    <>
      <Chips>
        {STATUSES.map((status) => (
          <Chip
            key={status}
            label={availabilityStatusLabelTr(status)}
            selected={status === current}
            enabled={!saving}
            onTap={() => choose(status)}
            dataKey={`availability-${status}`}
          />
        ))}
      </Chips>
      <ErrorLine text={failure} />
      <div className={classes.link}>
        <Button
          variant="text"
          onPressed={() => void router.push('/settings/closures')}
          dataKey="availability-closures-link"
        >
          Kapalı günler
        </Button>
      </div>
    </>
  );
}
