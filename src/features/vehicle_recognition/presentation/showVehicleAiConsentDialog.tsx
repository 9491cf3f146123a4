/*
 * Puts the consent question on the router as a layer and resolves with the answer. Both action
 * buttons close the layer with a boolean; ensureVehicleAiConsent stores true as 'granted' and
 * false as 'denied', and stores nothing for undefined. The texts say what is sent and where, so
 * they have to stay in step with what the masking and sending really do.
 */
import { type AppContext, useLayer, useRouter } from '~/core/router';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import classes from './showVehicleAiConsentDialog.module.css';

/** Asks whether photos of vehicles may be sent; none when it is left without an answer. */
export const showVehicleAiConsentDialog = ({ router }: AppContext): Promise<boolean | undefined> =>
  router.show<boolean>(<ConsentDialog />);

function ConsentDialog() {
  // Opens the privacy notice without closing the dialog, so the question is still waiting for its
  // answer when the member comes back.
  const router = useRouter();
  const { close } = useLayer<boolean>();
  return (
    <Dialog
      title="Fotoğrafla araç tanıma"
      dataKey="vehicle-ai-consent"
      actions={
        <>
          <Button variant="text" dataKey="vehicle-ai-consent-manual" onPressed={() => close(false)}>
            Elle gireceğim
          </Button>
          <Button dataKey="vehicle-ai-consent-allow" onPressed={() => close(true)}>
            İzin ver
          </Button>
        </>
      }
    >
      <div className={classes.content}>
        <p>
          Aracı tanımak (marka, model, yıl ve renk önerisi) için fotoğraf, ABD'deki Anthropic şirketinin yapay zekâ
          hizmetine gönderilir. Plaka, fotoğraf gönderilmeden önce telefonunuzda kapatılır. Tanıma için gönderilen kopya
          Ravelo sunucularında saklanmaz; Kabul modunda iş emrine eklediğiniz fotoğraflar her zamanki gibi kaydedilir.
        </p>
        <p>
          İzin vermezseniz fotoğraf gönderilmez; bilgileri elle yazarsınız. Kararınızı Ayarlar'dan değiştirebilirsiniz.
        </p>
        <Button
          variant="text"
          dataKey="vehicle-ai-consent-privacy"
          onPressed={() => void router.push('/legal-docs/privacy_notice')}
        >
          Aydınlatma metnini oku
        </Button>
      </div>
    </Dialog>
  );
}
