/*
 * Lets the workshop switch its emergency badge and set the hours for it. The switch and the hours
 * sheet both write through the same update function, which puts the server's reply in place of the
 * shown profile. They also share one saving state, so neither can be used while the other is being
 * saved.
 */
import bolt from 'icon:bolt';
import chevronRight from 'icon:chevron_right';
import schedule from 'icon:schedule';
import { repeatLost } from '~/core/network/repeatLost';
import { useAppContext } from '~/core/router';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { HoursByDay, MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import type { ShowcaseChanges } from '~/domain/repositories/MarketplaceRepository';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { SwitchTile } from '~/ui/SwitchTile';
import { useChange } from '~/ui/saving/useChange';
import { showAppSheet } from '~/ui/showAppSheet';
import { Text } from '~/ui/Text';
import { emergencyHoursSummary } from '../emergencyHours';
import { EmergencyHoursSheet } from './EmergencyHoursSheet';

const SUSPENDED =
  'Acil rozetiniz incelemede: son 7 günde 3 müşteri "aradım, ulaşamadım" dedi. İnceleme bitene dek rozet sitede görünmez. Süren reklamlarınız pasife alındı: süre işlemeye devam eder, uzatma ya da iade yoktur; inceleme bitince ekibimiz yeniden etkinleştirir. Bu sürede yeni reklam alınamaz.';

/** Whether customers with an emergency are told of the workshop, and when. */
export function EmergencyCard({ profile }: { profile: MarketplaceProfile | undefined }) {
  const context = useAppContext();
  const { container } = context;
  const { saving, change } = useChange();
  // Only an explicit false locks the switch. A profile that is still missing, or that says nothing
  // of it, does not bring up the text about a closed feature.
  const isClosed = profile?.emergencyServiceAvailable === false;
  // No stored hours are the same as an empty object: the sheet then opens with all days off.
  const hours = profile?.emergencyHours ?? {};

  const update = async (changes: ShowcaseChanges) => {
    const marketplace = container.read(marketplaceRepositoryProvider);
    // The changes name the wanted values, not a step such as "turn over", so sending them a second
    // time ends in the same state.
    const saved = await repeatLost(() => marketplace.updateProfile(changes));
    // The reply to the write is what the card shows next, so it need not wait for the profile to
    // load again.
    container.answer(marketplaceProfileProvider, saved);
  };
  // The write belongs to the sheet's callback, so that after a failure the sheet is still there
  // for another try. An empty object means that no day has hours, hence the message about removal.
  const editHours = () =>
    showAppSheet<HoursByDay>(context, <EmergencyHoursSheet hours={hours} />, (emergencyHours) =>
      change(() => update({ emergencyHours }), {
        done:
          Object.keys(emergencyHours).length === 0
            ? 'Acil hizmet saatleri kaldırıldı.'
            : 'Acil hizmet saatleri kaydedildi.',
      }),
    );

  return (
    <SectionCard title="Acil Servis Modu" icon={bolt}>
      <SwitchTile
        flush
        title="Acil işlere bakıyorum (vitrinde rozet)"
        subtitle={
          isClosed ? (
            <span data-key="marketplace-emergency-locked">Bu özellik hesabınızda açık değil.</span>
          ) : (
            'Vitrininizde acil rozeti görünür'
          )
        }
        value={profile?.emergencyService ?? false}
        enabled={!isClosed && !saving}
        onChanged={(emergencyService) => change(() => update({ emergencyService }))}
        dataKey="marketplace-emergency"
      />
      {profile?.emergencySuspended && (
        <Text dataKey="marketplace-emergency-suspended">
          {SUSPENDED}
          {profile.emergencySuspensionNote && ` Ekibimizin notu: ${profile.emergencySuspensionNote}`}
        </Text>
      )}
      <ListTile
        flush
        icon={schedule}
        title="Acil hizmet saatleri"
        subtitle={
          emergencyHoursSummary(hours) ??
          'Girilmedi — rozet her zaman görünür; ana sayfa acil şeridi çalışma saatinize göre.'
        }
        trailing={<Icon path={chevronRight} />}
        enabled={!saving}
        onTap={() => void editHours()}
        dataKey="marketplace-emergency-hours"
      />
    </SectionCard>
  );
}
