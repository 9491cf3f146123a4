import accountBalanceWallet from 'icon:account_balance_wallet';
import addBox from 'icon:add_box';
import block from 'icon:block-fill';
import buildCircle from 'icon:build_circle';
import build from 'icon:build-fill';
import cancel from 'icon:cancel';
import checkCircle from 'icon:check_circle';
import cloudDone from 'icon:cloud_done';
import construction from 'icon:construction';
import donutLarge from 'icon:donut_large';
import error from 'icon:error';
import factCheck from 'icon:fact_check';
import help from 'icon:help';
import hourglassTop from 'icon:hourglass_top';
import inventory2 from 'icon:inventory_2';
import link from 'icon:link';
import localShipping from 'icon:local_shipping';
import menuBook from 'icon:menu_book';
import mobile from 'icon:mobile';
import moveToInbox from 'icon:move_to_inbox-fill';
import paid from 'icon:paid';
import pauseCircle from 'icon:pause_circle';
import pendingActions from 'icon:pending_actions';
import personAdd from 'icon:person_add';
import phoneInTalk from 'icon:phone_in_talk';
import playCircle from 'icon:play_circle';
import redeem from 'icon:redeem';
import schedule from 'icon:schedule';
import shoppingCart from 'icon:shopping_cart';
import store from 'icon:store';
import taskAlt from 'icon:task_alt-fill';
import timerOff from 'icon:timer_off';
import undo from 'icon:undo';
import verified from 'icon:verified';
import visibility from 'icon:visibility';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { type AccentColor, SignalColor } from '~/core/theme/SignalColor';
import type { StatusStyle, StatusTone } from '~/core/theme/StatusStyle';
import { type EnumTable, enumValues } from '~/core/utils/enums';
import { DeviceStatus } from '~/domain/enums/DeviceStatus';
import { HardwareOrderStatus } from '~/domain/enums/HardwareOrderStatus';
import { PaymentLinkStatus } from '~/domain/enums/PaymentLinkStatus';
import { PaymentStatus } from '~/domain/enums/PaymentStatus';
import { PhotoSyncStatus } from '~/domain/enums/PhotoSyncStatus';
import { RedemptionStatus } from '~/domain/enums/RedemptionStatus';
import { ReferralStatus } from '~/domain/enums/ReferralStatus';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

const { orange, amber, green, red, blue, slate } = SignalColor;

type Row = readonly [tone: StatusTone, color: AccentColor, icon: string];

const style = ([tone, color, icon]: Row, label?: string): StatusStyle => ({ tone, color, icon, label });

function ofMember<Name extends string>(
  table: EnumTable<Name>,
  rows: Readonly<Record<Name, Row>>,
): (status: Name) => StatusStyle {
  const styles = new Map(enumValues(table).map((name) => [name, style(rows[name], table[name].label)]));
  return (status) => styles.get(status)!;
}

const unknown = style(['neutral', slate, help]);

/** For states that stay plain text on their records. Their label has to be given separately. */
function ofKey(rows: Readonly<Record<string, Row>>): (status: string) => StatusStyle {
  const styles = new Map(Object.entries(rows).map(([key, row]) => [key, style(row)]));
  return (status) => styles.get(status) ?? unknown;
}

export const serviceOrderStatusStyle = ofMember(ServiceOrderStatus, {
  received: ['info', blue, moveToInbox],
  inspection: ['info', blue, factCheck],
  waitingCustomerApproval: ['warning', amber, pendingActions],
  waitingParts: ['warning', amber, hourglassTop],
  inProgress: ['info', blue, build],
  ready: ['success', green, verified],
  delivered: ['neutral', slate, taskAlt],
  canceled: ['danger', red, cancel],
});

export const statusColor = (status: ServiceOrderStatus): AccentColor => serviceOrderStatusStyle(status).color;

export const taskStatusStyle = ofKey({
  pending: ['neutral', blue, schedule],
  started: ['info', orange, playCircle],
  paused: ['warning', amber, pauseCircle],
  completed: ['success', green, checkCircle],
  blocked: ['danger', red, error],
  canceled: ['danger', slate, cancel],
});

export const approvalStatusStyle = ofKey({
  pending: ['warning', amber, pendingActions],
  approved: ['success', green, checkCircle],
  phone_approved: ['info', green, phoneInTalk],
  rejected: ['danger', red, cancel],
  expired: ['neutral', slate, timerOff],
  canceled: ['neutral', slate, block],
});

export const partStatusStyle = ofKey({
  requested: ['neutral', blue, addBox],
  ordered: ['info', amber, shoppingCart],
  at_supplier: ['warning', amber, store],
  shipping: ['info', amber, localShipping],
  arrived: ['success', orange, inventory2],
  installed: ['success', green, construction],
  returned: ['warning', red, undo],
  canceled: ['danger', red, cancel],
});

export const photoSyncStatusStyle = ofMember(PhotoSyncStatus, {
  localOnly: ['neutral', slate, mobile],
  synced: ['success', green, cloudDone],
});

export const paymentStatusStyle = ofMember(PaymentStatus, {
  unpaid: ['warning', red, accountBalanceWallet],
  partiallyPaid: ['info', amber, donutLarge],
  paid: ['success', green, paid],
  openAccount: ['info', blue, menuBook],
});

export const paymentLinkStatusStyle = ofMember(PaymentLinkStatus, {
  created: ['info', blue, link],
  opened: ['warning', amber, visibility],
  paid: ['success', green, paid],
  expired: ['neutral', slate, timerOff],
  canceled: ['danger', red, cancel],
});

export const hardwareOrderStatusStyle = ofMember(HardwareOrderStatus, {
  pending: ['warning', amber, pendingActions],
  approved: ['info', blue, checkCircle],
  preparing: ['info', rvTokens.textPrimary, inventory2],
  shipped: ['info', orange, localShipping],
  delivered: ['success', green, taskAlt],
  canceled: ['danger', red, cancel],
});

export const deviceStatusStyle = ofMember(DeviceStatus, {
  active: ['success', green, checkCircle],
  maintenance: ['warning', amber, buildCircle],
  retired: ['neutral', slate, block],
});

export const referralStatusStyle = ofMember(ReferralStatus, {
  signedUp: ['info', blue, personAdd],
  firstPaymentCompleted: ['info', amber, paid],
  rewarded: ['success', green, redeem],
  canceled: ['danger', red, cancel],
});

export const redemptionStatusStyle = ofMember(RedemptionStatus, {
  pending: ['warning', amber, pendingActions],
  approved: ['info', blue, checkCircle],
  shipped: ['info', orange, localShipping],
  completed: ['success', green, taskAlt],
  canceled: ['danger', red, cancel],
});
