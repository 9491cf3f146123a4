/*
 * Draws a small imitation of the customers' home page with the workshop's own card placed where
 * its ad would stand. isCampaign decides which of the two strips holds that card and is marked,
 * while sample trades fill the other places. Section draws a titled strip, and MiniCard a single
 * card inside it.
 */
import type { ReactNode } from 'react';
import type { TradeVisual } from '~/shared/tradeVisuals';
import { type AdMockImage, adHomeSamples } from '../adPlacements';
import classes from './AdMockups.module.css';
import { AdPicture } from './AdPicture';

interface HomeMiniMapMockupProps {
  /** Whether the workshop's campaign is advertised, or its showcase. */
  isCampaign: boolean;
  trade: TradeVisual;
  image: AdMockImage;
}

/** The customers' home page. */
export function HomeMiniMapMockup({ isCampaign, trade, image }: HomeMiniMapMockupProps) {
  // The samples are split by position. With six of them, a showcase ad gives own, 2, 3 above and
  // 4, 5, 6 below; a campaign gives 1, 2, 3 above and own, 5, 6 below. The own card thus takes the
  // place of sample 1 or sample 4, and both strips keep their length.
  const samples = adHomeSamples(trade);
  // The first sample is held apart because it is the one that gives way to the own card in the
  // showcase strip.
  const [first, ...others] = samples.slice(0, 3);
  const mine = <MiniCard key={trade.key} label={trade.label} image={image} isMine hasBand={isCampaign} />;
  // Passed straight to map, this would receive the index as hasBand, which is why the calls wrap
  // it in an arrow function.
  const sampleCard = ({ key, label, asset }: TradeVisual, hasBand = false) => (
    <MiniCard key={key} label={label} image={{ asset }} hasBand={hasBand} />
  );
  return (
    <div className={classes.home} data-key={`ad-visual-home-${isCampaign ? 'campaigns' : 'featured'}`}>
      <div className={classes.appBar}>
        <b className={classes.logo}>RN</b>
        <b>Ravelo</b>
      </div>
      <div className={classes.hero}>
        <b>Aracına usta bul</b>
        <span>Plakanı yaz</span>
      </div>
      <Section title="Ana Sayfa Vitrini" isMarked={!isCampaign}>
        {isCampaign && first ? sampleCard(first) : mine}
        {others.map((sample) => sampleCard(sample))}
      </Section>
      {[1, 2, 3].map((row) => (
        <div key={row} className={classes.filler}>
          {samples.slice(0, 3).map(({ key, asset }) => (
            <span key={key}>
              <AdPicture asset={asset} />
            </span>
          ))}
        </div>
      ))}
      <Section title="Kampanyalar" isMarked={isCampaign}>
        {isCampaign && mine}
        {samples.slice(isCampaign ? 4 : 3).map((sample) => sampleCard(sample, true))}
      </Section>
      <div className={classes.bottomBar}>
        {[1, 2, 3, 4, 5, 6].map((place) => (
          <span key={place} />
        ))}
      </div>
    </div>
  );
}

interface SectionProps {
  title: string;
  /** Whether the ad would stand here. */
  isMarked: boolean;
  children: ReactNode;
}

/**
 * Both strips carry the "Reklam" tag; the "Buradasınız" tag and the marked style go only to the
 * one with the own card.
 */
const Section = ({ title, isMarked, children }: SectionProps) => (
  <div className={isMarked ? classes.markedSection : classes.section}>
    <div className={classes.sectionTitle}>
      <b>{title}</b>
      <span className={classes.adTag}>Reklam</span>
      {isMarked && <span className={classes.hereTag}>Buradasınız</span>}
    </div>
    <div className={classes.cards}>{children}</div>
  </div>
);

interface MiniCardProps {
  label: string;
  image: AdMockImage;
  isMine?: boolean;
  hasBand: boolean;
}

/**
 * The image is spread into AdPicture, so the fields of AdMockImage have to remain valid props of
 * that component.
 */
const MiniCard = ({ label, image, isMine = false, hasBand }: MiniCardProps) => (
  <div className={isMine ? classes.myCard : classes.miniCard}>
    <div className={classes.miniPicture}>
      <AdPicture {...image} />
      {hasBand && <b className={classes.band}>KAMPANYA</b>}
    </div>
    <span className={classes.line}>{label}</span>
  </div>
);
