import { type AppContext, useLayer } from '~/core/router';
import type { Customer } from '~/domain/entities/Customer';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';

/** Asks before a message goes to a customer who has not agreed to get any. */
export async function confirmWithoutConsent({ router }: AppContext, customer?: Customer): Promise<boolean> {
  return (await router.show<boolean>(<NoConsent name={customer?.fullName || 'Bu müşteri'} />)) ?? false;
}

function NoConsent({ name }: { name: string }) {
  const { close } = useLayer<boolean>();
  return (
    <Dialog
      title="KVKK onayı yok"
      actions={
        <>
          <Button variant="text" onPressed={() => close(false)}>
            Vazgeç
          </Button>
          <Button onPressed={() => close(true)}>Yine de Gönder</Button>
        </>
      }
    >
      {name} için KVKK iletişim onayı kaydı bulunmuyor. Yine de göndermek istiyor musunuz?
    </Dialog>
  );
}
