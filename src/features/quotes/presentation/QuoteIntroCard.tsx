import photoCamera from 'icon:photo_camera';
import { useWatch } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { NOT_RECEIVING } from '../quoteOfferStep';
import classes from './QuoteTabList.module.css';

export function QuoteIntroCard() {
  const isReceiving = useWatch(currentBusinessProvider, (business) => business?.quoteCanOffer ?? true);
  return (
    <Card color={tintedCard(SignalColor.orange, 0.06)} dataKey="quote-intro">
      <div className={classes.intro}>
        <Icon path={photoCamera} color={SignalColor.orange} />
        <p>
          {isReceiving
            ? 'Müşteriler aracının fotoğrafını gönderir, siz fiyat verirsiniz. Teklif başına ücret yok; Ravelo komisyon almaz.'
            : NOT_RECEIVING}
        </p>
      </div>
    </Card>
  );
}
