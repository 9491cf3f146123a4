import type { AppContext } from '~/core/router';
import type { Customer } from '~/domain/entities/Customer';
import { askToConfirm } from '~/ui/askToConfirm';

/** Asks before a message goes to a customer who has not agreed to get any. */
export const confirmWithoutConsent = (context: AppContext, customer?: Customer): Promise<boolean> =>
  askToConfirm(context, {
    title: 'KVKK onayı yok',
    message: `${customer?.fullName || 'Bu müşteri'} için KVKK iletişim onayı kaydı bulunmuyor. Yine de göndermek istiyor musunuz?`,
    label: 'Yine de Gönder',
  });
