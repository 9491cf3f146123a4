import { useLayer } from '~/core/router';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';

/** Says that the order is there. Ends with true when its vehicle is to be photographed now. */
export function OfferPhotos() {
  const { close } = useLayer<boolean>();
  return (
    <Dialog
      title="İş emri oluşturuldu"
      actions={
        <>
          <Button variant="text" onPressed={() => close(false)}>
            Daha Sonra
          </Button>
          <Button onPressed={() => close(true)}>Fotoğraf Ekle</Button>
        </>
      }
    >
      Aracın geliş durumunu belgelemek için şimdi fotoğraf eklemek ister misiniz?
    </Dialog>
  );
}
