import { type AppContext, useLayer } from '~/core/router';
import type { LocationCandidate } from '~/domain/repositories/MarketplaceRepository';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';

/** Asks whether the shop is where its address was found. */
export async function confirmAddressCandidate({ router }: AppContext, candidate: LocationCandidate): Promise<boolean> {
  return (await router.show<boolean>(<FoundPlace {...candidate} />)) ?? false;
}

function FoundPlace({ label, source }: LocationCandidate) {
  const { close } = useLayer<boolean>();
  return (
    <Dialog
      title={source === 'district' ? 'Bulunan konum (ilçe merkezi)' : 'Bulunan konum'}
      actions={
        <>
          <Button variant="text" onPressed={() => close(false)} dataKey="address-candidate-cancel">
            Vazgeç
          </Button>
          <Button onPressed={() => close(true)} dataKey="address-candidate-save">
            Bu konumu kaydet
          </Button>
        </>
      }
    >
      <p>{label.trim() || 'Adresiniz'}</p>
      <br />
      <p>Henüz kaydedilmedi. Doğru yerse kaydedin; dükkândaysanız “Dükkândayım, konumumu al” daha doğru olur.</p>
    </Dialog>
  );
}
