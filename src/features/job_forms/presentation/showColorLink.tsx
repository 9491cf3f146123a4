import { type AppContext, useLayer } from '~/core/router';
import { Button } from '~/ui/Button';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Dialog } from '~/ui/Dialog';
import classes from './OrderJobFormsScreen.module.css';

/** Shows the address at which the customer agrees to a colour. */
export function showColorLink(page: AppContext, address: string): void {
  void page.router.show(<ColorLink page={page} address={address} />);
}

interface ColorLinkProps {
  /** The one below, which says what has happened once the dialog is closed. */
  page: AppContext;
  address: string;
}

function ColorLink({ page, address }: ColorLinkProps) {
  const { close } = useLayer();
  const copy = async () => {
    if (await copyWithNotice(page, address, 'Bağlantı', { notice: 'Bağlantı kopyalandı.' })) close();
  };
  return (
    <Dialog
      title="Renk onayı bağlantısı"
      actions={
        <>
          <Button variant="text" onPressed={() => close()}>
            Kapat
          </Button>
          <Button onPressed={() => void copy()}>Kopyala</Button>
        </>
      }
    >
      <p>
        Tek kullanımlık ve 24 saat geçerli: müşteri onay verince ya da süre dolunca geçersiz olur. Takip sayfasından
        onay verilmez.
      </p>
      <p className={classes.link} data-key="color-link-url">
        {address}
      </p>
    </Dialog>
  );
}
