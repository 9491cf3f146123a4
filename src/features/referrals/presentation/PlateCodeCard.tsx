import chat from 'icon:chat';
import contentCopy from 'icon:content_copy';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { openExternalOrCopy } from '~/ui/openExternalOrCopy';
import { ReferralTexts } from '../referralTexts';
import classes from './Referrals.module.css';

/** The workshop's own code, drawn as a number plate, and the ways to pass it on. */
export function PlateCodeCard({ code }: { code: string }) {
  const context = useAppContext();
  const copy = () => copyWithNotice(context, code, 'Referans kodu', { notice: 'Kod kopyalandı.' });
  const share = () => {
    const text = ReferralTexts.share(code);
    return openExternalOrCopy(context, WhatsAppUtils.waUri(text), text, 'WhatsApp açılamadı; davet metni');
  };
  return (
    <Card padding={16} color={rvTokens.chrome}>
      <div className={classes.code}>
        <p>Referans Kodunuz</p>
        <PlateWidget starred plate={code} size={26} spacing={3} />
        <div className={classes.buttons}>
          <Button variant="outlined" icon={contentCopy} onPressed={() => void copy()}>
            Kopyala
          </Button>
          <Button icon={chat} color={SignalColor.whatsApp} onPressed={() => void share()}>
            WhatsApp ile Paylaş
          </Button>
        </div>
      </div>
    </Card>
  );
}
