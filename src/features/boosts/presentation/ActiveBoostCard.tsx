/*
 * Draws the card of one ad that has not ended. The card works out the stage once and hands it to
 * the head and the state line, so colour, icon and label agree; the wording comes from the text
 * helpers. Statistics, source, campaign, correction box and picture review appear only when the ad
 * has them. Correcting and ending go through the actions passed in by the parent.
 */
import sell from 'icon:sell';
import { useNow } from '~/core/data/useNow';
import { accentText } from '~/core/theme/accentText';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import type { BoostCampaign } from '~/domain/entities/BoostCampaign';
import type { BoostPublishInfo } from '~/domain/entities/BoostPublishInfo';
import { BoostStats } from '~/domain/entities/BoostStats';
import { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { type BoostStage, boostStageOf, stageLooks } from '../boostStages';
import { boostStateText } from '../boostStateText';
import { boostStatsLines } from '../boostStatsLines';
import { boostTypeIcon } from '../boostTypeIcon';
import classes from './Boosts.module.css';
import { CampaignFixBox } from './CampaignFixBox';
import { EndBoost } from './EndBoost';
import type { BoostActions } from './useBoostActions';

interface ActiveBoostCardProps {
  boost: BusinessBoost;
  /** Campaigns go out by e-mail as well. */
  emailOffered: boolean;
  /**
   * Passed on to the correction box and the ending control; the rest of the card is the same for
   * every member.
   */
  canManage: boolean;
  actions: BoostActions;
}

/** An ad that runs, or will. */
export function ActiveBoostCard({ boost, emailOffered, canManage, actions }: ActiveBoostCardProps) {
  const now = useNow();
  const { id, source, publish, metadata } = boost;
  // Decides the tint and the parts shown: a queued ad has no Reach, as it has not begun.
  const stage = boostStageOf(boost, now);
  return (
    <Card padding={14} color={tintedCard(stageLooks[stage].color, 0.08)} dataKey={`active-boost-${id}`}>
      <div className={classes.card}>
        <Head boost={boost} stage={stage} />
        <State boost={boost} stage={stage} />
        {stage !== 'queued' && <Reach boost={boost} emailOffered={emailOffered} />}
        {source && (
          <p className={classes.source} data-key={`boost-source-${id}`}>
            <Icon path={sell} size={16} />
            {BusinessBoost.sourceLabelText(boost)}
          </p>
        )}
        {metadata.campaign && <Campaign campaign={metadata.campaign} />}
        {BusinessBoost.campaignEditable(boost) && (
          <CampaignFixBox boost={boost} canManage={canManage} actions={actions} />
        )}
        {publish && <Creative id={id} publish={publish} />}
        <EndBoost boost={boost} canManage={canManage} actions={actions} />
      </div>
    </Card>
  );
}

interface StageProps {
  boost: BusinessBoost;
  stage: BoostStage;
}

function Head({ boost: { boostType, packageName, review }, stage }: StageProps) {
  // While an ad is pending, the review's own label replaces 'Beklemede' if there is one; colour
  // and icon stay those of the stage.
  const { label, color, icon } = stageLooks[stage];
  return (
    <RvSplitWrap>
      <h3 className={classes.name}>
        <Icon path={boostTypeIcon(boostType)} color={color} />
        <span>{packageName}</span>
      </h3>
      <RvPill solid label={(stage === 'pending' && review?.label) || label} color={color} icon={icon} />
    </RvSplitWrap>
  );
}

/**
 * Beginnings of the data-key, one for each stage, completed with the ad's id: a queued ad with id
 * 7 gets 'boost-starts-7'.
 */
const STATE_KEYS = { pending: 'boost-pending-text', queued: 'boost-starts', live: 'boost-remaining' };

function State({ boost, stage }: StageProps) {
  // The prop carries only the stage, while the text also needs the instant to tell the time left
  // or the start.
  const text = boostStateText(boost, useNow());
  const dataKey = `${STATE_KEYS[stage]}-${boost.id}`;
  // Pending text is a longer explanation, so it stays in plain weight and colour; the short lines
  // of the other stages are bold and tinted.
  if (stage === 'pending') return <Text dataKey={dataKey}>{text}</Text>;
  return (
    <Text weight={700} color={accentText(stageLooks[stage].color)} dataKey={dataKey}>
      {text}
    </Text>
  );
}

/**
 * Shown as the tooltip of the counts, and only when they are list impressions, since the rule of
 * one second and one count a day describes that measure.
 */
const LIST_MEASURE =
  'Liste gösterimi: kartınız arama ya da il sayfasında sponsorlu sırada veya ücretli acil rozetiyle en az 1 saniye göründü. Aynı ziyaretçi günde bir kez sayılır.';

/**
 * Returns an array straight from map; without statistics it is empty and React draws nothing.
 */
function Reach({ boost, emailOffered }: { boost: BusinessBoost; emailOffered: boolean }) {
  const { id, stats } = boost;
  // boostStatsLines gives at most one line of each kind, so the kind can serve as React key. A
  // second line of the same kind would break that. The counts keep a data-key without the kind,
  // while the other lines carry it.
  return boostStatsLines(boost, emailOffered).map(({ kind, text }) =>
    kind === 'counts' ? (
      <p
        key={kind}
        className={classes.counts}
        title={stats && BoostStats.isList(stats) ? LIST_MEASURE : undefined}
        data-key={`boost-stats-${id}`}
      >
        {text}
      </p>
    ) : (
      <Note key={kind} faint dataKey={`boost-stats-${kind}-${id}`}>
        {text}
      </Note>
    ),
  );
}

/**
 * The title is always written, the text only when not empty and cut to two lines, which keeps a
 * long campaign from stretching the card.
 */
const Campaign = ({ campaign: { title, text } }: { campaign: BoostCampaign }) => (
  <div>
    <Text weight={700}>Kampanya: {title}</Text>
    {text && <Text maxLines={2}>{text}</Text>}
  </div>
);

/**
 * Each of the three lines depends on its own field, so a status can stand without a note or a
 * promise. The note is the reason given for the picture's review result, hence the red.
 */
const Creative = ({ id, publish }: { id: string; publish: BoostPublishInfo }) => (
  <div>
    {publish.statusLabel && <p>Reklam görseli: {publish.statusLabel}</p>}
    {publish.note && <Text color={accentText(SignalColor.red)}>Gerekçe: {publish.note}</Text>}
    {publish.reviewPromise && <p data-key={`boost-creative-promise-${id}`}>{publish.reviewPromise}</p>}
  </div>
);
