import block from 'icon:block';
import cancel from 'icon:cancel';
import checkCircle from 'icon:check_circle';
import inventory from 'icon:inventory_2';
import send from 'icon:send';
import storefront from 'icon:storefront';
import thumbUp from 'icon:thumb_up';
import { SignalColor } from '~/core/theme/SignalColor';

const looks = new Map<string, readonly [color: SignalColor, icon: string]>([
  ['submitted', [SignalColor.blue, send]],
  ['accepted', [SignalColor.blue, thumbUp]],
  ['rejected', [SignalColor.red, block]],
  ['preparing', [SignalColor.amber, inventory]],
  ['ready', [SignalColor.green, storefront]],
  ['picked_up', [SignalColor.slate, checkCircle]],
]);

export const supplierStatusColor = (status: string): SignalColor => looks.get(status)?.[0] ?? SignalColor.slate;

export const supplierStatusIcon = (status: string): string => looks.get(status)?.[1] ?? cancel;
