/*
 * Order sheet for packages paid with points. Weeks, district and picture are held here, and price,
 * shortfall and a full queue are derived from them on each render, so any choice updates the
 * figures and the order button at once. useAdOrder owns the sending: it may bring back an
 * unsettled attempt, which fills the choices, and its isFixed flag locks them. There is no form
 * around the fields, so OrderEnd gets an onPressed that sends the order.
 */
import { useState } from 'react';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { BoostPackage, BoostQueue } from '~/domain/entities/BoostPackage';
import type { Business } from '~/domain/entities/Business';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Text } from '~/ui/Text';
import { QUEUE_FULL } from '../adSentences';
import { allowsPurchaseCreative } from '../purchaseExtras';
import { useAdOrder } from '../useAdOrder';
import classes from './AdSheets.module.css';
import { AdVisual } from './AdVisual';
import { ExtraDistrictField } from './ExtraDistrictField';
import { OrderEnd } from './OrderEnd';
import { ShortfallNote, StartAndRefundLines } from './OrderNotes';
import { PreviewBlock } from './PreviewBlock';
import { PurchaseCreativeField } from './PurchaseCreativeField';
import { WeekChoice } from './WeekChoice';

interface PurchaseSheetProps {
  offered: BoostPackage;
  balance: number;
  business: Business;
  /** Where else the ad could be shown. */
  districts: readonly string[];
}

/** Orders an ad with points. Its result is the ad. */
export function PurchaseSheet({ offered, balance, business, districts }: PurchaseSheetProps) {
  // Has to come before the state below, which takes its starting values from the unsettled
  // attempt.
  const ordering = useAdOrder(business.id, offered);
  const { unsettled, isFixed, saving, order } = ordering;
  // One week unless a retry brings its own number. At 1 the duration line uses the package's own
  // text; from 2 on it names the weeks.
  const [weeks, setWeeks] = useState(unsettled?.weeks ?? 1);
  // Blank stands for the workshop's own district and is turned into undefined when the order is
  // sent.
  const [district, setDistrict] = useState(unsettled?.district ?? '');
  const [creative, setCreative] = useState(unsettled?.creative);

  const { name, queue, readiness, weekOptions, boostType, rotation } = offered;
  // Follows the chosen weeks; if the package yields no price for them, 0 is used.
  const price = BoostPackage.pointsFor(offered, weeks) ?? 0;
  // With 500 points and a price of 400 the sheet shows 100 left and allows the order. At a price
  // of 600 the remainder is -100, the shortfall note appears and the button is disabled, unless an
  // unsettled attempt keeps it enabled.
  const isShort = balance < price;
  // The queue in the package concerns the workshop's own district, so a full one blocks the order
  // only while no other district is chosen. Picking one makes this false and enables the button
  // again if the points suffice.
  const isFull = BoostQueue.isFull(queue) && !district;
  return (
    <AppSheetBody title={name} busy={saving}>
      <div className={classes.sheet}>
        <Text color={rvTokens.textSecondary}>
          {weeks > 1 ? `${weeks} hafta` : BoostPackage.durationText(offered)} yayında kalır.
        </Text>
        <AdVisual offered={offered} weeks={weeks} />
        {districts.length > 0 && (
          <ExtraDistrictField
            ownDistrict={business.district}
            choices={districts}
            value={district}
            onChanged={isFixed ? undefined : setDistrict}
          />
        )}
        {BoostPackage.hasWeekChoice(offered) && (
          <WeekChoice options={weekOptions} weeks={weeks} onChanged={setWeeks} enabled={!isFixed} />
        )}
        <div>
          <InfoRow numeric label="Bedel" value={`${FormatUtils.count(price)} puan`} />
          <InfoRow numeric label="Bakiyeniz" value={`${FormatUtils.count(balance)} puan`} />
          <InfoRow
            numeric
            label="Kalan"
            value={`${FormatUtils.count(balance - price)} puan`}
            valueColor={SignalColor.green}
          />
        </div>
        <Start offered={offered} isElsewhere={district !== ''} isFull={isFull} />
        {allowsPurchaseCreative(offered) && (
          <PurchaseCreativeField
            creative={creative}
            onChanged={isFixed ? undefined : setCreative}
            queued={!district && BoostQueue.isQueue(queue)}
          />
        )}
        {readiness.suggestions.slice(0, 2).map(({ key, label }) => (
          <Text key={key} size={13}>
            İpucu: {label}
          </Text>
        ))}
        {boostType === 'homepage_featured' && <PreviewBlock rotation={rotation} />}
        {isShort && <ShortfallNote />}
        <OrderEnd
          ordering={ordering}
          enabled={!isShort && !isFull}
          onPressed={() => order({ weeks, district: district || undefined, creative })}
          dataKey="points-buy-confirm"
        />
      </div>
    </AppSheetBody>
  );
}

/**
 * Both flags come from PurchaseSheet, where isFull can't be true while another district is chosen.
 */
interface StartProps {
  offered: BoostPackage;
  /** In another district than the workshop's own. */
  isElsewhere: boolean;
  isFull: boolean;
}

/**
 * Picks one of three texts on when the ad begins: another district, the own district with room, or
 * the own district with a full queue.
 */
function Start({ offered, isElsewhere, isFull }: StartProps) {
  // Another district gets a general text, because the start and refund lines are worked out from
  // the package alone, without knowing the chosen district.
  if (isElsewhere) {
    return (
      <Text dataKey="purchase-extra-district-start">
        Ravelo onaylayınca başlar; süre onay anından sayılır. Seçtiğiniz ilçede aynı türde yayında ya da sırada bekleyen
        reklamınız varsa onun bitişinden sonra başlar. Sıradaki reklamı başlamadan kendi isteğinizle geri çekerseniz
        harcanan puan iade edilmez.
      </Text>
    );
  }
  // With a full queue there is no start to announce, so the text below suggests an extra district
  // instead.
  if (!isFull) return <StartAndRefundLines offered={offered} />;
  return (
    <Text weight={700} dataKey="purchase-own-district-full">
      {QUEUE_FULL} Aynı ilden ek ilçe seçebilirsiniz.
    </Text>
  );
}
