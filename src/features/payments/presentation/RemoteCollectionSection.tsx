import addLink from 'icon:add_link';
import chat from 'icon:chat';
import link from 'icon:link';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Loaded } from '~/shared/widgets/Loaded';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { numbers } from '~/ui/form/numbers';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { linksForRest } from '../linksForRest';
import { orderPaymentLinksProvider } from '../orderPaymentLinksProvider';
import { sendPaymentLink } from '../sendPaymentLink';
import { PaymentLinkDialog } from './PaymentLinkDialog';
import { PaymentLinkHistory } from './PaymentLinkHistory';
import classes from './RemoteCollectionSection.module.css';

interface RemoteCollectionSectionProps {
  order: ServiceOrder;
  /** In lira, with what was typed in the form above. */
  remaining: number;
}

/** Lets the customer pay from afar. Nothing at all in workshops that don't offer it. */
export function RemoteCollectionSection(props: RemoteCollectionSectionProps) {
  const isOffered = useWatch(currentBusinessProvider, (business) => business?.onlinePayment === true);
  return isOffered && <RemoteCollection {...props} />;
}

function RemoteCollection({ order, remaining }: RemoteCollectionSectionProps) {
  const context = useAppContext();
  const { saving, save } = useSave();
  const message = useSave();
  const links = orderPaymentLinksProvider(order.id);

  const create = () => {
    const createLink = linksForRest(context.container, order);
    void context.router.show<string>(<PaymentLinkDialog remaining={remaining} />, async (typed) => {
      const amount = numbers.amount.read(typed);
      if (amount === undefined || amount <= 0) {
        showAppSnack(context, 'Geçerli bir tutar girin.', 'info');
        return false;
      }
      return save(() => createLink(amount), {
        done: ({ url }) => `Ödeme linki oluşturuldu: ${url}`,
        failed: (error) => `Ödeme linki oluşturulamadı. ${errorText(error)}`,
      });
    });
  };

  return (
    <SectionCard title="Uzaktan Tahsilat" icon={link}>
      {ServiceOrder.counts(order) && (
        <>
          <Text size={13.5} color={rvTokens.textMuted}>
            Müşteriniz karta/nakde gerek kalmadan güvenli ödeme sayfasından öder. Ödeme, Ravelo'nun lisanslı ödeme
            altyapısı üzerinden alınır.
          </Text>
          <div className={classes.actions}>
            <Button icon={addLink} busy={saving} onPressed={create}>
              Ödeme Linki Oluştur
            </Button>
            <Button
              icon={chat}
              color={SignalColor.whatsApp}
              busy={message.saving}
              onPressed={() =>
                void message.save(() => sendPaymentLink(context, order, remaining), {
                  changesData: false,
                  failed: errorText,
                })
              }
            >
              WhatsApp ile Gönder
            </Button>
          </div>
        </>
      )}
      <h3 className={classes.heading}>Online Tahsilat Geçmişi</h3>
      <Loaded compact source={links}>
        {(all) => <PaymentLinkHistory links={all} />}
      </Loaded>
    </SectionCard>
  );
}
