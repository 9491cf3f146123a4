import arrowForward from 'icon:arrow_forward';
import callIcon from 'icon:call';
import copy from 'icon:content_copy';
import openInNew from 'icon:open_in_new';
import sync from 'icon:sync';
import type { AppContext } from '~/core/router';
import { path } from '~/core/utils/path';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { dialPhone } from '~/ui/dialPhone';
import { nextOrderStatus } from '../nextOrderStatus';
import { runOrderStatusFlow } from './runOrderStatusFlow';

/** Something that is done with an order without opening its page. */
export interface QuickAction {
  readonly name: string;
  readonly icon: string;
  readonly label: string;
  readonly run: () => unknown;
}

interface Known {
  readonly plate?: string;
  /** One that can be called. */
  readonly phone?: string;
  readonly canAdvance: boolean;
}

/** What can be done with an order; none where something is missing for it, be it a right. */
export function quickActions(context: AppContext, order: ServiceOrder, { plate, phone, canAdvance }: Known) {
  const next = nextOrderStatus(order.status);
  const action = (name: string, icon: string, label: string, run: () => unknown): QuickAction => {
    return { name, icon, label, run };
  };
  return {
    open: action('open', openInNew, 'İş emrini aç', () => void context.router.push(path`/orders/${order.id}`)),
    pickStatus: canAdvance
      ? action('status', sync, 'Durum güncelle', () => runOrderStatusFlow(context, order))
      : undefined,
    /** To the usual next stage, where there is one. */
    advance:
      canAdvance && next
        ? action('next', arrowForward, ServiceOrderStatus[next].label, () =>
            runOrderStatusFlow(context, order, { preselected: next }),
          )
        : undefined,
    call: phone ? action('call', callIcon, 'Müşteriyi ara', () => dialPhone(context, phone)) : undefined,
    copyPlate: plate
      ? action('copy-plate', copy, 'Plakayı kopyala', () => copyWithNotice(context, plate, 'Plaka'))
      : undefined,
  };
}
