/*
 * Shows an order's loyalty banner and carries out its action. The outer component decides whether
 * the workshop may see it; the inner one turns the loyalty data into a banner and sends `apply` or
 * `revert`. The reply to an action is shown in place of the order's data until the order brings a
 * new `loyalty` object. The key sent with `apply` lives beside that state and is renewed once an
 * attempt is known to have succeeded.
 */
import loyaltyIcon from 'icon:loyalty';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { JsonObject } from '~/core/utils/json';
import { loyaltyRepositoryProvider } from '~/data/providers/loyaltyRepositoryProvider';
import { OrderLoyalty } from '~/domain/entities/OrderLoyalty';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Stack } from '~/ui/Stack';
import { useChange } from '~/ui/saving/useChange';
import { Text } from '~/ui/Text';
import { type LoyaltyBannerAction, loyaltyOrderBanner } from '../loyaltyOrderBanner';
import { newLoyaltyKey } from '../newLoyaltyKey';
import classes from './Loyalty.module.css';

interface LoyaltyOrderBannerProps {
  order: ServiceOrder;
  access?: UserAccess;
}

/** Where the order's vehicle stands in the loyalty programme, with its reward once that is due. */
export function LoyaltyOrderBanner({ order: { id, loyalty }, access }: LoyaltyOrderBannerProps) {
  const business = useWatch(currentBusinessProvider);
  // Comes before the exception for applied discounts: without `business.loyalty` even a discount
  // already given is not shown.
  if (!loyalty || !business?.loyalty) return null;
  // A discount that was given can be seen, and taken back, after the programme was closed to the workshop.
  if (!business.loyaltyAvailable && loyalty.state !== 'applied') return null;
  return <Banner orderId={id} loyalty={loyalty} canEditPayments={RolePermissions.canEditPayments(access)} />;
}

interface BannerProps {
  orderId: string;
  /** As it came with the order. */
  loyalty: Readonly<JsonObject>;
  canEditPayments: boolean;
}

/**
 * Keyed by the banner's `action`, so the button and the message after saving take their words from
 * the same entry.
 */
const ACTIONS = {
  apply: { variant: 'filled', label: 'İndirimi uygula', done: 'Sadakat indirimi uygulandı.' },
  revert: { variant: 'outlined', label: 'Geri al', done: 'Sadakat indirimi geri alındı.' },
} as const;

function Banner({ orderId, loyalty, canEditPayments }: BannerProps) {
  const context = useAppContext();
  const repository = context.container.read(loyaltyRepositoryProvider);
  const { saving, change } = useChange();
  // The function itself is passed, so React calls it for the first render alone. A failed attempt
  // leaves the key as it is, and pressing again sends the same one.
  const [key, setKey] = useState(newLoyaltyKey);
  /** What the last action has come to, until the order itself tells. */
  const [outcome, setOutcome] = useState<{ loyalty?: OrderLoyalty }>();
  // The `loyalty` object last seen, kept to notice during rendering that the order has brought
  // another.
  const [known, setKnown] = useState(loyalty);
  // Compares by identity, not by content. Setting state while rendering makes React start over at
  // once, and `setKnown` has to be among the calls or the condition would hold forever.
  if (loyalty !== known) {
    setKnown(loyalty);
    // While a save is running the outcome is left alone; otherwise the order's own data takes over
    // again.
    if (!saving) setOutcome(undefined);
    // An attempt whose reply was lost has come through: the next discount is another one.
    if (loyalty.state === 'applied') setKey(newLoyaltyKey());
  }

  // The outcome is wrapped in an object so that a reply without loyalty, which shows nothing,
  // differs from no reply yet, which falls back to the order.
  const banner = loyaltyOrderBanner(outcome ? outcome.loyalty : OrderLoyalty.fromJson(loyalty), canEditPayments);
  // Must stay below the hooks, since React needs them called in the same order on each render.
  if (!banner) return null;
  if (banner.tone === 'muted') return <p className={classes.progress}>{banner.text}</p>;

  // `apply` sends the key along and `revert` does not.
  const run = (action: LoyaltyBannerAction) =>
    change(() => (action === 'apply' ? repository.apply(orderId, key) : repository.revert(orderId)), {
      about: 'Sadakat indirimi:',
      done: ACTIONS[action].done,
      onSaved(shown) {
        // Shows the reply right away, without waiting for the order to be read again.
        setOutcome({ loyalty: shown });
        // This attempt is finished, so a discount applied after a revert goes out under a new key.
        setKey(newLoyaltyKey());
      },
    });
  const { tone, text, warning, action, note } = banner;
  // Also true for staff who may not apply the reward: they get the highlighted card, but no
  // button, as their banner has no action.
  const isDue = tone === 'reward';
  return (
    <Card padding={14} borderColor={isDue ? rvTokens.accent : undefined} borderWidth={isDue ? 2 : undefined}>
      <Stack gap={12}>
        <div className={classes.reward}>
          <Icon path={loyaltyIcon} color={rvTokens.accentStrong} />
          <p>{text}</p>
        </div>
        {warning && <Text color={rvTokens.dangerText}>{warning}</Text>}
        {action && (
          <Button
            variant={ACTIONS[action].variant}
            enabled={!saving}
            onPressed={() => run(action)}
            dataKey={`loyalty-${action}`}
          >
            {saving ? 'Gönderiliyor…' : ACTIONS[action].label}
          </Button>
        )}
        {note && <Note>{note}</Note>}
      </Stack>
    </Card>
  );
}
