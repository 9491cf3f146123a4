/*
 * Puts together the page on which a workshop manages its own marketplace showcase. LoadedPage
 * takes the profile provider as its source and hands the resulting profile, which may be
 * undefined, to Showcase. Showcase owns a single ShowcaseDraft, refills it from the profile and
 * the price keys, and lends it to ProfileCard for editing. The publish, photo, profile and
 * emergency parts get the profile as a prop, so a profile newly put into the provider reaches them
 * from the top, while the tile for appointments just leads to another route.
 */
import chevronRight from 'icon:chevron_right';
import event from 'icon:event';
import photoLibrary from 'icon:photo_library';
import { useLayoutEffect, useState } from 'react';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import { QuoteRequestsCard } from '~/features/quotes/presentation/QuoteRequestsCard';
import { quoteNewCountProvider } from '~/features/quotes/quoteRequestProviders';
import { PageTour } from '~/features/tours/PageTour';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { OneByOne } from '~/ui/OneByOne';
import { Text } from '~/ui/Text';
import { ShowcaseDraft } from '../ShowcaseDraft';
import {
  industrialSiteProvider,
  marketplaceAnalyticsProvider,
  priceKeysProvider,
  trustBadgesCardProvider,
} from '../showcaseProviders';
import { AnalyticsCard } from './AnalyticsCard';
import { EmergencyCard } from './EmergencyCard';
import { IndustrialSiteSection } from './IndustrialSiteSection';
import { ModerationBand } from './ModerationBand';
import { ProfileCard } from './ProfileCard';
import { PublishCard } from './PublishCard';
import { ShowcasePhotosSection } from './ShowcasePhotosSection';
import { TrustBadgesSection } from './TrustBadgesSection';

/** The workshop's public page, from the inside. */
export function MarketplaceScreen() {
  return (
    <LoadedPage
      title="Vitrinim"
      source={marketplaceProfileProvider}
      besides={[
        trustBadgesCardProvider,
        industrialSiteProvider,
        marketplaceAnalyticsProvider,
        priceKeysProvider,
        quoteNewCountProvider,
      ]}
    >
      {(profile) => <Showcase profile={profile} />}
    </LoadedPage>
  );
}

/**
 * An undefined profile is a normal state here: the cards still render and the profile form can be
 * filled in, but photos wait behind a text that asks for the profile to be saved first.
 */
function Showcase({ profile }: { profile: MarketplaceProfile | undefined }) {
  const priceKeys = useWatch(priceKeysProvider);
  // The initializer function makes the draft once per mount, and the setter is left out because
  // the object is changed in place and never replaced. Keeping it here, above ProfileCard, lets
  // the effect below fill the same instance that the form edits.
  const [draft] = useState(() => new ShowcaseDraft());
  // A layout effect runs before the browser paints, so the form isn't first painted with an
  // unfilled draft. It runs again whenever the profile or the price keys become a different
  // object, for example after a save puts the stored profile into the provider. React takes what
  // the arrow returns as the effect's cleanup, so load must return nothing or a function.
  useLayoutEffect(() => draft.load(profile, priceKeys), [draft, profile, priceKeys]);
  return (
    <OneByOne>
      {profile?.moderationLockedAt && <ModerationBand profile={profile} />}
      <PublishCard profile={profile} />
      <TourTarget tourKey={TourKeys.profilePhotos}>
        <SectionCard title="Fotoğraflar" icon={photoLibrary}>
          {profile ? (
            <ShowcasePhotosSection profile={profile} />
          ) : (
            <Text dataKey="marketplace-photos-need-profile">
              Önce profil bilgilerinizi kaydedin; ardından fotoğraf ekleyebilirsiniz.
            </Text>
          )}
        </SectionCard>
      </TourTarget>
      <TrustBadgesSection />
      <IndustrialSiteSection />
      <AnalyticsCard />
      <AppointmentsTile />
      <QuoteRequestsCard />
      <ProfileCard profile={profile} draft={draft} />
      <EmergencyCard profile={profile} />
      <PageTour id="profile" />
    </OneByOne>
  );
}

/**
 * Leads to the list of appointment requests. The promise from push is dropped on purpose with
 * void, since nothing here waits for the navigation to end.
 */
function AppointmentsTile() {
  const router = useRouter();
  return (
    <Card dataKey="marketplace-appointments">
      <ListTile
        icon={<Icon path={event} color={SignalColor.orange} />}
        title={<Text weight={800}>Randevu Talepleri</Text>}
        subtitle={'Vitrinden gelen talepler; "Kazanıldı" kazanım raporunu besler'}
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push('/appointment-requests')}
      />
    </Card>
  );
}
