/*
 * Lets the workshop publish or withdraw its showcase and shows how complete the profile is. The
 * switch always mirrors the profile prop, so it moves when a stored profile comes back through the
 * provider rather than when it is tapped. Withdrawing while an ad is live needs a confirmation
 * first, and a moderation lock disables the switch altogether. Below it stand the organic score
 * and, for an incomplete profile, the first few missing items.
 */
import storefront from 'icon:storefront';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { TintedBox } from '~/shared/widgets/TintedBox';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { SwitchTile } from '~/ui/SwitchTile';
import { useChange } from '~/ui/saving/useChange';
import { Text } from '~/ui/Text';
import { hasLiveAd } from '../hasLiveAd';
import classes from './Showcase.module.css';

/**
 * Limits the list of missing items, so with 5 of them the first 3 are shown.
 */
const MOST_MISSING = 3;

/** Whether customers see the showcase, and what would have more of them see it. */
export function PublishCard({ profile }: { profile: MarketplaceProfile | undefined }) {
  const context = useAppContext();
  const { container } = context;
  const { saving, change } = useChange();
  // A workshop without a profile counts as unpublished.
  const isPublished = profile?.isPublished ?? false;
  // Compares with undefined, so a lock must be absent, not null, to count as unlocked. A missing
  // profile gives undefined as well and leaves the switch usable.
  const isLocked = profile?.moderationLockedAt !== undefined;

  // Resolves to true when withdrawing may go ahead. Without a live ad there is nothing to ask.
  // Otherwise the mounted check comes after the await, since the user may have left while the ad
  // was looked up, and a dialog then has no page to stand on; leaving counts as a no.
  const mayGoDark = async () =>
    !(await hasLiveAd(container)) ||
    (context.mounted &&
      (await confirmDestructive(context, {
        title: 'Vitrin yayından kaldırılsın mı?',
        message: (
          <span data-key="marketplace-unpublish-warning">
            Yayındaki reklamınız bu sürede görünmez; süre işlemeye devam eder.
          </span>
        ),
        label: 'Yayından kaldır',
        dataKey: 'marketplace-unpublish-confirm',
      })));
  // The text that the callback returns is passed on as the message, which is why done simply hands
  // the outcome back.
  const setPublished = (published: boolean) =>
    change(
      async () => {
        // Publishing skips the question. A refusal returns before the repository is called, so
        // nothing is stored, the switch keeps its position and there is no success text.
        if (!published && !(await mayGoDark())) return undefined;
        const saved = await container.read(marketplaceRepositoryProvider).setPublished(published);
        // Shares the stored profile with the whole page; this is what turns the switch and its
        // title.
        container.answer(marketplaceProfileProvider, saved);
        return published ? 'Vitrin yayına alındı.' : 'Vitrin yayından kaldırıldı.';
      },
      { done: (outcome) => outcome },
    );

  // The switch is blocked during a change as well as under a lock, so a second tap can't start an
  // opposite request. A missing profile shows a score of 0. The completeness box disappears at
  // 100, while 99 still shows it.
  return (
    <SectionCard title="Yayın Durumu" icon={storefront}>
      <SwitchTile
        flush
        title={isPublished ? 'Vitrin yayında' : 'Vitrin yayında değil'}
        subtitle={isLocked ? 'İnceleme sonuçlanana kadar yayına alınamaz' : 'Müşteriler bölge aramalarında sizi görür'}
        value={isPublished}
        enabled={!isLocked && !saving}
        onChanged={setPublished}
        dataKey="marketplace-publish"
      />
      <InfoRow label="Organik puan" value={`${profile?.organicScore ?? 0}/100 — profil doldukça görünürlük artar`} />
      {profile && profile.completenessScore < 100 && <Completeness profile={profile} />}
    </SectionCard>
  );
}

/**
 * The percent sign stands before the number, as Turkish writes it: 80 reads "%80". Items keep the
 * order in which the profile lists them, and their labels serve as React keys, so they need to be
 * distinct.
 */
const Completeness = ({ profile: { completenessScore, completenessMissing } }: { profile: MarketplaceProfile }) => (
  <TintedBox color={SignalColor.orange}>
    <Text weight={700}>Profiliniz %{completenessScore} tamam</Text>
    <Text size={13}>Profilinizde eksik olanlar:</Text>
    <ul className={classes.tight}>
      {completenessMissing.slice(0, MOST_MISSING).map((label) => (
        <li key={label}>• {label}</li>
      ))}
    </ul>
  </TintedBox>
);
