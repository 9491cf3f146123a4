/*
 * Lays out one workshop's ads from a single MyBoosts value: who may act, what still blocks ads,
 * then the active, queued, buyable and recently ended ones. The right to manage and the email flag
 * are worked out once here and handed down, so that the cards agree with each other. Active and
 * queued ads share one way of drawing and one set of actions. A list of ads without entries takes
 * its heading with it, while the packages keep theirs and show a line of text instead.
 */
import info from 'icon:info';
import type { ReactNode } from 'react';
import { useNow } from '~/core/data/useNow';
import { StaggeredListItem } from '~/core/theme/motion/StaggeredListItem';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { BoostReadiness } from '~/domain/entities/BoostReadiness';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { MyBoosts } from '~/domain/entities/MyBoosts';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Note } from '~/ui/Note';
import { Parts } from '~/ui/Parts';
import { Text } from '~/ui/Text';
import { ActiveBoostCard } from './ActiveBoostCard';
import classes from './Boosts.module.css';
import { PackageCard } from './PackageCard';
import { ReadinessCard } from './ReadinessCard';
import { RecentBoostTile } from './RecentBoostTile';
import { useBoostActions } from './useBoostActions';

interface AdSectionsProps {
  boosts: MyBoosts;
  isOwner: boolean;
  balance: number;
}

export function AdSections({ boosts, isOwner, balance }: AdSectionsProps) {
  // One moment serves the whole render, so every package judges by the same time which ad is its
  // current one.
  const now = useNow();
  const actions = useBoostActions();
  const { activeBoosts, scheduledBoosts, recentBoosts, packages, readiness, manageNote } = boosts;
  // Ownership comes first and the flag can only take the right away. An owner with no flag may
  // manage, an owner with false may not, and someone else may not even if the flag is true.
  const canManage = isOwner && (boosts.canManage ?? true);
  // Asks all packages, also those that the next line drops, so an unavailable package with a
  // campaign email still counts for the ads shown here.
  const emailOffered = packages.some(({ campaignEmail }) => campaignEmail);
  const available = packages.filter((offered) => offered.available);
  // Called once for each list, so the stagger index begins at 0 again in the second section.
  const cards = (ads: readonly BusinessBoost[]) =>
    ads.map((boost, i) => (
      <StaggeredListItem key={boost.id} index={i}>
        <ActiveBoostCard boost={boost} emailOffered={emailOffered} canManage={canManage} actions={actions} />
      </StaggeredListItem>
    ));
  return (
    <Parts>
      {!canManage && <RoleNotice note={manageNote} />}
      {BoostReadiness.blocked(readiness) && <ReadinessCard readiness={readiness} />}
      {activeBoosts.length > 0 && (
        <Section title="Aktif reklamların" subtitle="Yayında olanlar ve inceleme bekleyen talepler.">
          {cards(activeBoosts)}
        </Section>
      )}
      {scheduledBoosts.length > 0 && (
        <Section title="Sıradaki reklamların" subtitle="Yayındaki reklam bitince arada boşluk olmadan başlar.">
          {cards(scheduledBoosts)}
        </Section>
      )}
      <Section
        title="Reklam Paketleri"
        subtitle="Puanla satın al (1 puan = 0,25 TL). Her tipten aynı anda bir reklam yayında olur; bitmeden bir sonrakini sıraya alabilirsin."
      >
        {available.length === 0 && <Text color={rvTokens.textSecondary}>Paket listesi alınamadı.</Text>}
        {available.map((offered, i) => (
          <StaggeredListItem key={offered.code} index={i}>
            <PackageCard
              offered={offered}
              current={MyBoosts.boostOfType(boosts, offered.boostType, now)}
              queued={MyBoosts.scheduledOfType(boosts, offered.boostType)}
              balance={balance}
              canManage={canManage}
            />
          </StaggeredListItem>
        ))}
      </Section>
      {recentBoosts.length > 0 && (
        <Section title="Son reklamların" subtitle="Son 90 günde biten ya da durdurulan reklamlar.">
          {recentBoosts.map((boost) => (
            <RecentBoostTile key={boost.id} boost={boost} emailOffered={emailOffered} />
          ))}
        </Section>
      )}
    </Parts>
  );
}

const OWNER_ONLY =
  "Reklam almak, durdurmak ve sıradakini geri çekmek Patron'un yetkisinde. Reklamları, kalan süreyi ve önizlemeyi görebilirsiniz.";

/**
 * A note of nothing but spaces counts as none and gives way to OWNER_ONLY.
 */
const RoleNotice = ({ note }: { note: string | undefined }) => (
  <Card color={tintedCard(SignalColor.amber, 0.1)} dataKey="boost-owner-only-notice">
    <ListTile icon={<Icon path={info} color={SignalColor.amber} />} title={note?.trim() || OWNER_ONLY} />
  </Card>
);

interface SectionProps {
  title: string;
  subtitle: string;
  children: ReactNode;
}

const Section = ({ title, subtitle, children }: SectionProps) => (
  <section className={classes.section}>
    <h2>{title}</h2>
    <Note>{subtitle}</Note>
    <Parts>{children}</Parts>
  </section>
);
