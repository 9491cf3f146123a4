import type { AppContext } from '~/core/router';
import type { LocationCandidate } from '~/domain/repositories/MarketplaceRepository';
import { askToConfirm } from '~/ui/askToConfirm';

/** Asks whether the shop is where its address was found. */
export const confirmAddressCandidate = (context: AppContext, { label, source }: LocationCandidate): Promise<boolean> =>
  askToConfirm(context, {
    title: source === 'district' ? 'Bulunan konum (ilçe merkezi)' : 'Bulunan konum',
    message: (
      <>
        <p>{label.trim() || 'Adresiniz'}</p>
        <br />
        <p>Henüz kaydedilmedi. Doğru yerse kaydedin; dükkândaysanız “Dükkândayım, konumumu al” daha doğru olur.</p>
      </>
    ),
    label: 'Bu konumu kaydet',
    dataKey: 'address-candidate-save',
    cancelKey: 'address-candidate-cancel',
  });
