/*
 * Puts the consent text before the member and hands a yes to `onAgree`; the card saves nothing
 * itself, and its parent replaces it once the status carries a consent date.
 */
import checkCircle from 'icon:check_circle';
import description from 'icon:description';
import privacyTip from 'icon:privacy_tip';
import { useLayer, useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import classes from './ShiftScreen.module.css';

interface LocationConsentCardProps {
  /**
   * Locks only the button that agrees; reading the privacy text and leaving stay possible.
   */
  saving: boolean;
  onAgree: () => void;
}

/** What a member agrees to before their first shift. */
export function LocationConsentCard({ saving, onAgree }: LocationConsentCardProps) {
  const router = useRouter();
  // Declining stores no answer, so the same question stands here at the next visit.
  const { leave } = useLayer();
  // The text promises what other code does: about 5 minutes is `PING_INTERVAL_MS`, 300,000 ms, and
  // the end of sharing is the pinger's `stop()`. Change them together.
  return (
    <SectionCard title="Konum Paylaşımı Açık Rızası" icon={privacyTip}>
      <p className={classes.consent}>
        Vardiya açıkken, uygulama arka planda olsa da, konumunuz yaklaşık 5 dakikada bir işletmenizle paylaşılır; bu
        sürede telefonunuzda bunu gösteren kalıcı bir bildirim görürsünüz. Konum yalnızca vardiya süresince işlenir; İş
        Sonu yaptığınızda paylaşım tamamen durur. Rota geçmişi tutulmaz — yalnızca son konumunuz işletme sahibine ve
        onun «Personel ekleme ve rol verme» yetkisini açtığı role görünür. Bu izni dilediğiniz zaman bu ekrandan geri
        çekebilirsiniz.
      </p>
      <div className={classes.notice}>
        <Button variant="text" icon={description} onPressed={() => void router.push('/kvkk')}>
          KVKK Aydınlatma Metni
        </Button>
      </div>
      <div className={classes.answers}>
        <Button wide icon={checkCircle} enabled={!saving} onPressed={onAgree} dataKey="shift-consent">
          Kabul Ediyorum
        </Button>
        <Button variant="text" color={rvTokens.textMuted} onPressed={() => leave('/dashboard')}>
          Şimdi değil
        </Button>
      </div>
    </SectionCard>
  );
}
