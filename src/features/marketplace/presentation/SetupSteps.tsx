/*
 * Lists what a showcase profile still lacks and sends the user to the showcase page to fill it in.
 * The steps for hours and location are marked as required, and requiredDone decides whether the
 * finish button is enabled; the labels in completenessMissing only add optional cards. No data is
 * edited here, so the cards have to be redrawn from a newly read profile after each visit to the
 * showcase.
 */
import add from 'icon:add';
import place from 'icon:location_on';
import clock from 'icon:schedule';
import { useContainer } from '~/core/container';
import { useAppContext } from '~/core/router';
import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { OneByOne } from '~/ui/OneByOne';
import { Text } from '~/ui/Text';
import { hoursDone, locationDone, markVitrinGuideDone, requiredDone } from '../vitrinSetup';
import classes from './SetupGuide.module.css';
import { SetupStepCard } from './SetupStepCard';
import { VisibilityScore } from './VisibilityScore';

/** What a showcase still needs. Each step is taken on the showcase itself. */
export function SetupSteps({ profile }: { profile: MarketplaceProfile }) {
  const context = useAppContext();
  const container = useContainer();
  const { router } = context;
  const isReady = requiredDone(profile);

  // The push settles when the showcase page is left, so the invalidation comes after whatever was
  // changed there. Without it the cards would go on showing the profile from before the visit.
  const edit = async () => {
    await router.push('/marketplace');
    container.invalidate(marketplaceProfileProvider);
  };
  // The done mark is stored before leaving. If the user has left while it was being written, the
  // mark stays but they are not pulled to the dashboard.
  const finish = async () => {
    await markVitrinGuideDone();
    if (context.mounted) router.go('/dashboard');
  };
  // Returns to the page that opened the guide, or goes to the dashboard when nothing lies beneath
  // it. The done mark is not set on this way out.
  const later = () => (router.canPop ? router.pop() : router.go('/dashboard'));

  return (
    <div className={classes.guide}>
      <OneByOne>
        <VisibilityScore score={profile.completenessScore} />
        <Text heading weight={700}>
          Önce bunlar (zorunlu)
        </Text>
        <SetupStepCard
          icon={clock}
          title="Açılış ve kapanış saatleri"
          subtitle={'Müşteri "Şu an açık" listesinde sizi bu saatlerle görür.'}
          done={hoursDone(profile)}
          required
          onTap={edit}
          dataKey="vitrin-guide-hours"
        />
        <SetupStepCard
          icon={place}
          title="Dükkân konumu"
          subtitle={'Yol tarifi ve "Yakınımda" araması konumla çalışır.'}
          done={locationDone(profile)}
          required
          onTap={edit}
          dataKey="vitrin-guide-location"
        />
        {profile.completenessMissing.length > 0 && (
          <Text heading weight={700}>
            Puanı artıranlar (isteğe bağlı)
          </Text>
        )}
        {profile.completenessMissing.map((label) => (
          <SetupStepCard key={label} icon={add} title={label} onTap={edit} />
        ))}
        <Button wide enabled={isReady} onPressed={() => void finish()} dataKey="vitrin-guide-finish">
          Vitrinim hazır
        </Button>
        {!isReady && (
          <>
            <Note align="center">Çalışma saatleri ve konum girilince açılır.</Note>
            <Button variant="text" onPressed={later} dataKey="vitrin-guide-later">
              Sonra tamamlarım
            </Button>
          </>
        )}
      </OneByOne>
    </div>
  );
}
