/*
 * Offers the two ways to send a message about an order, WhatsApp and e-mail, with the preferred
 * one first and filled. Both find the customer, ask first if consent is needed, and end in record,
 * which refuses to go on without a template. The WhatsApp way first has the amount checked and the
 * tracking link put in, so that what is noted as sent is the finished text. The page may close
 * during any wait, hence the repeated looks at context.mounted.
 */
import chat from 'icon:chat';
import mail from 'icon:mail';
import type { RefObject } from 'react';
import { useWatch } from '~/core/container';
import { bumpDataVersion } from '~/core/data/dataVersion';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { AppClock } from '~/core/utils/AppClock';
import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { notificationRepositoryProvider } from '~/data/providers/notificationRepositoryProvider';
import { trackingRepositoryProvider } from '~/data/providers/trackingRepositoryProvider';
import type { Customer } from '~/domain/entities/Customer';
import type { CustomerNotification } from '~/domain/entities/CustomerNotification';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import { checkAskedAmount } from '~/features/payments/checkAskedAmount';
import { customerProvider } from '~/features/providers/customers';
import { notificationsProvider } from '~/features/providers/notifications';
import { NO_TRACKING_LINK } from '~/features/service_orders/presentation/sendTrackingLink';
import { notificationSettingsProvider } from '~/features/settings/notificationSettings';
import { Button } from '~/ui/Button';
import type { TextController } from '~/ui/form/TextController';
import { openChat } from '~/ui/openChat';
import { useSave } from '~/ui/saving/useSave';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { AppConstants } from '../AppConstants';
import { confirmWithoutConsent } from './confirmWithoutConsent';
import classes from './NotificationScreen.module.css';

const NO_ADDRESS = 'Müşterinin e-posta adresi yok. Müşteri kartına e-posta ekleyince gönderebilirsiniz.';

interface SendButtonsProps {
  order: ServiceOrder;
  /** None until one was chosen. */
  template?: NotificationTemplateType;
  message: TextController;
  /** What the app has named there as still to be paid. */
  rests: ReadonlySet<number>;
  /** Is told the text once it has gone. */
  sent: RefObject<string>;
}

/** The text goes by WhatsApp, as it was edited. E-mails the server writes itself, after the template. */
export function SendButtons({ order, template, message, rests, sent }: SendButtonsProps) {
  const context = useAppContext();
  const { container } = context;
  const { defaultChannel, kvkkGuard } = useWatch(notificationSettingsProvider);
  // One saver for each button, so that just the pressed one shows as busy.
  const whatsApp = useSave();
  const email = useSave();
  /** Also when it is still on its way: nobody is told that there is no address before it is known. */
  const findCustomer = () => container.read(customerProvider(order.customerId).future);
  const phoneOf = (customer?: Customer) => customer?.phone || order.ownerPhone || '';
  // With the guard on, a customer who could not be loaded counts as one without consent.
  const mustAsk = (customer?: Customer) => kvkkGuard && !customer?.kvkkConsent;

  const record = async (customer: Customer | undefined, by: Pick<CustomerNotification, 'channel' | 'status'>) => {
    if (!template) throw new MessageError('Önce mesaj şablonu seçin.');
    const recipient = { recipientPhone: phoneOf(customer), recipientEmail: customer?.email?.trim() };
    // Hides the text controller of the same name within this function. The edited text is not part
    // of what is recorded.
    const message = {
      serviceOrderId: order.id,
      templateType: template,
      createdAt: AppClock.now(),
      ...recipient,
      ...by,
    };
    const known = container.read(notificationsProvider(order.id)).value;
    await container.read(notificationRepositoryProvider).addNotification(message, known);
    // Comes after the wait, so a record that failed leaves the data version alone. Both saves
    // below are given changesData: false.
    bumpDataVersion(context);
  };

  const putInTrackingLink = async () => {
    // Without the marker no link is created at all.
    if (!message.text.includes(AppConstants.trackingMarker)) return;
    const { url } = await container
      .read(trackingRepositoryProvider)
      .createTrackingLink(order.id)
      .catch((cause) => {
        throw new MessageError(`Takip linki oluşturulamadı. ${errorText(cause)}`, { cause });
      });
    if (!url.trim()) throw new MessageError(NO_TRACKING_LINK);
    // The url is given by a function because replaceAll would read signs such as $& in a plain
    // string as patterns. The text is written back to the form, so a second try finds no marker
    // and creates no second link.
    message.text = message.text.replaceAll(AppConstants.trackingMarker, () => url);
  };

  /** With its link, and noted; none once the page has gone. */
  const outgoing = async (customer?: Customer) => {
    if (!context.mounted) return undefined;
    // Stands before the link is made: if it throws, no link has been created and nothing noted.
    await checkAskedAmount(container, message.text, order.id, rests);
    await putInTrackingLink();
    // The steps above take time. If the page has gone meanwhile, nothing may be noted as opened.
    if (!context.mounted) return undefined;
    await record(customer, { channel: 'whatsapp', status: 'openedWhatsapp' });
    sent.current = message.text;
    // If the page went while the note was being saved, the note stays but the chat gets no text.
    return context.mounted ? { text: message.text, phone: phoneOf(customer) } : undefined;
  };

  const sendByWhatsApp = async () => {
    // A failed lookup does not stop WhatsApp: the order's own phone can still serve.
    const finding = findCustomer().catch(() => undefined);
    // Gets a promise, so that it is called in the tap itself and not after a wait. If consent must
    // be asked for, the promise yields nothing, and the chat is opened by the second call below.
    await openChat(
      context,
      finding.then((found) => (mustAsk(found) ? undefined : outgoing(found))),
    );
    const customer = await finding;
    // Ends here if the first call has already dealt with the message, so outgoing runs at most
    // once for each press.
    if (!mustAsk(customer) || !context.mounted || !(await confirmWithoutConsent(context, customer))) return;
    await openChat(context, outgoing(customer));
  };

  const sendByEmail = async () => {
    // Not caught, unlike above: a customer who could not be loaded must not be reported as one
    // without an address.
    const customer = await findCustomer();
    const address = customer?.email?.trim();
    if (!address) throw new MessageError(NO_ADDRESS);
    // Asked after the address was checked, so nobody agrees to a sending that cannot take place.
    if (mustAsk(customer) && !(await confirmWithoutConsent(context, customer))) return;
    if (!context.mounted) return;
    await record(customer, { channel: 'email', status: 'sent' });
    if (context.mounted) showSaveSuccess(context, `E-posta gönderildi: ${address}`);
  };

  const prefersWhatsApp = defaultChannel === 'whatsapp';
  const buttons = [
    <Button
      key="whatsapp"
      variant={prefersWhatsApp ? 'filled' : 'outlined'}
      color={prefersWhatsApp ? SignalColor.whatsApp : undefined}
      icon={chat}
      busy={whatsApp.saving}
      onPressed={() => void whatsApp.save(sendByWhatsApp, { failed: errorText, changesData: false, savesPage: true })}
    >
      WhatsApp ile Gönder
    </Button>,
    <Button
      key="email"
      variant={prefersWhatsApp ? 'outlined' : 'filled'}
      icon={mail}
      busy={email.saving}
      onPressed={() => void email.save(sendByEmail, { failed: errorText, changesData: false, savesPage: true })}
    >
      E-posta Gönder
    </Button>,
  ];
  // reverse turns the array itself round, which works because it is built anew in each render. The
  // keys let each button keep its identity when the order changes.
  return <div className={classes.send}>{prefersWhatsApp ? buttons : buttons.reverse()}</div>;
}
