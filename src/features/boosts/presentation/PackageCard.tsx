/*
 * Shows one package on offer with its picture, state chips, price and order button. resolveAction
 * turns the package, the balance and the member's rights into the button's label, icon and enabled
 * state, and ActionNotes receives the same result, so the button and its notes agree. Pressing the
 * button hands over to openBoostPurchase, and homepage packages also get a button that opens a
 * preview sheet.
 */
import sell from 'icon:sell';
import visibility from 'icon:visibility';
import { useNow } from '~/core/data/useNow';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { BoostCampaignEmail, type BoostPackage, boostPriceLabel } from '~/domain/entities/BoostPackage';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { showAppSheet } from '~/ui/showAppSheet';
import { Text } from '~/ui/Text';
import { type BoostStage, boostStageOf, stageLooks } from '../boostStages';
import { boostTypeIcon } from '../boostTypeIcon';
import { resolveAction } from '../resolveAction';
import { ActionNotes } from './ActionNotes';
import { AdVisual } from './AdVisual';
import classes from './Boosts.module.css';
import { HomePreviewSheet } from './HomePreviewSheet';
import { openBoostPurchase } from './openBoostPurchase';

interface PackageCardProps {
  offered: BoostPackage;
  /** The workshop's ad of this kind that runs or waits for its review. */
  current: BusinessBoost | undefined;
  /** The one that comes after it. */
  queued: BusinessBoost | undefined;
  /**
   * Used to work out the action, and passed on to the purchase when the button is pressed.
   */
  balance: number;
  canManage: boolean;
}

/** An ad that points can buy. */
export function PackageCard({ offered, current, queued, balance, canManage }: PackageCardProps) {
  // Shared by the action and the stage chip, so both judge the ad at the same moment.
  const now = useNow();
  const context = useAppContext();
  const { code, name, description, boostType, campaignEmail, rotation } = offered;
  // Recomputed on each render, so a new balance, a change of rights or the passing of time can
  // alter the label and whether an order is possible.
  const action = resolveAction(offered, { balance, canManage }, now);
  // Reads the business when the button is pressed instead of watching it, so the card doesn't
  // render again on its account, and the purchase gets the value current at that moment.
  const order = () => {
    const business = context.container.read(currentBusinessProvider);
    // Without a current business the press does nothing.
    if (business) void openBoostPurchase(context, { offered, balance, business });
  };
  return (
    <Card padding={14} dataKey={`boost-package-${code}`}>
      <div className={classes.package}>
        <AdVisual offered={offered} />
        <div className={classes.head}>
          <span className={classes.tile}>
            <Icon path={boostTypeIcon(boostType)} color={SignalColor.orange} />
          </span>
          <div>
            <h3>{name}</h3>
            <Chips offered={offered} stage={current && boostStageOf(current, now)} queued={queued} />
          </div>
        </div>
        {description && <p>{description}</p>}
        {campaignEmail && (
          <Text size={13} dataKey={`boost-campaign-email-${code}`}>
            {BoostCampaignEmail.text(campaignEmail)}
          </Text>
        )}
        <RvSplitWrap>
          <span className={classes.price} data-key={`boost-price-${code}`}>
            {boostPriceLabel(offered)}
          </span>
          <Button icon={action.icon} enabled={action.canOrder} onPressed={order} dataKey={`boost-action-${code}`}>
            {action.label}
          </Button>
        </RvSplitWrap>
        <ActionNotes code={code} action={action} />
        {boostType === 'homepage_featured' && (
          <Button
            variant="text"
            icon={visibility}
            onPressed={() => void showAppSheet(context, <HomePreviewSheet rotation={rotation} />)}
            dataKey={`boost-preview-${code}`}
          >
            Ana sayfada nasıl görünür?
          </Button>
        )}
      </div>
    </Card>
  );
}

/**
 * Reuses the card's own prop types, so offered and queued can't drift apart from them.
 */
interface ChipsProps extends Pick<PackageCardProps, 'offered' | 'queued'> {
  /** Of the current one. */
  stage?: BoostStage;
}

/**
 * The pills are independent of one another: a package may show its discount, the stage of the
 * current ad and the queued mark side by side. The stage pill is absent when there is no current
 * ad, and the last one uses the fixed queued look without working out a stage for that ad.
 */
const Chips = ({ offered, stage, queued }: ChipsProps) => (
  <div className={classes.chips}>
    {offered.discountPercent && (
      <RvPill label={`%${offered.discountPercent} indirim`} color={SignalColor.orange} icon={sell} />
    )}
    {stage && <RvPill {...stageLooks[stage]} />}
    {queued && <RvPill {...stageLooks.queued} />}
  </div>
);
