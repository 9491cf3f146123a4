import star from 'icon:star-fill';
import { useLayoutEffect, useRef, useState } from 'react';
import { useController, useWatch } from '~/core/container';
import { useToday } from '~/core/data/useNow';
import { SignalColor } from '~/core/theme/SignalColor';
import { enumValues } from '~/core/utils/enums';
import { listOf, onlyNumber } from '~/core/utils/json';
import type { Customer } from '~/domain/entities/Customer';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { useRight } from '~/features/auth/useRight';
import { useKeptForm } from '~/features/kept/useKeptForm';
import { usePriceIsWhole } from '~/features/order_ops/usePriceIsWhole';
import { notificationSettingsProvider } from '~/features/settings/notificationSettings';
import { Chip } from '~/ui/Chip';
import { useEntered } from '~/ui/form/useEntered';
import { useTextController } from '~/ui/form/useTextController';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { customerMessage, nextMessage } from '../customerMessage';
import { ConsentCard } from './ConsentCard';
import classes from './NotificationScreen.module.css';
import { SendButtons } from './SendButtons';
import { WhatsAppBubblePreview } from './WhatsAppBubblePreview';

const TEMPLATES = enumValues(NotificationTemplateType);

interface MessageFormProps {
  order: ServiceOrder;
  /** None that the server has no record of, here as below. */
  vehicle?: Vehicle;
  customer?: Customer;
  suggested?: NotificationTemplateType;
}

export function MessageForm({ order, vehicle, customer, suggested }: MessageFormProps) {
  const business = useWatch(currentBusinessProvider);
  const seesAmounts = useRight(RolePermissions.canViewAmounts);
  const priceIsWhole = usePriceIsWhole(order);
  const settings = useWatch(notificationSettingsProvider);
  const today = useToday();
  const message = useTextController();
  const text = useController(message);
  const [selected, enterSelected, setSelected] = useEntered<NotificationTemplateType | undefined>(
    'template',
    undefined,
  );
  /** The text as the app has put it. */
  const written = useRef('');
  /** The text that has gone to the customer. */
  const sent = useRef('');
  /** Whatever the app may have named there as still to be paid: in a text that was edited, it stays. */
  const [rests] = useState(() => new Set<number>());
  useKeptForm('rests', {
    write: () => ([written.current, sent.current].includes(message.text) ? {} : { rests: [...rests] }),
    restore: (kept) => {
      for (const rest of listOf(kept.rests, onlyNumber)) rests.add(rest);
    },
  });

  const textOf = (type: NotificationTemplateType, knowsRest: boolean) =>
    customerMessage(type, { order, business, customer, vehicle, settings, knowsRest, today });
  const fill = (type: NotificationTemplateType, typed: string) => {
    const template = textOf(type, seesAmounts && priceIsWhole === true);
    message.text = nextMessage(typed, written.current, template);
    written.current = template;
    const rest = ServiceOrder.remainingAmount(order);
    if (rest !== undefined) rests.add(rest);
  };
  const choose = (type: NotificationTemplateType) => {
    enterSelected(type);
    // What was typed there has gone.
    message.before = undefined;
    fill(type, written.current);
  };
  // Whatever arrives later, such as a colleague's payment, is taken in until the user changes the text.
  // None suits a canceled order by itself.
  const template = selected ?? suggested ?? (ServiceOrder.counts(order) ? 'vehicleReceived' : undefined);
  useLayoutEffect(() => {
    if (!vehicle || !template) return;
    setSelected(template);
    fill(template, message.text);
  });

  const isEdited = text !== written.current;
  const lacksRest =
    seesAmounts && priceIsWhole === false && selected && textOf(selected, true) !== textOf(selected, false);
  const inOrder = suggested ? [suggested, ...TEMPLATES.filter((type) => type !== suggested)] : TEMPLATES;
  return (
    <Stack gap={14}>
      <ConsentCard customer={customer} />
      <Text heading size={15} weight={800}>
        Mesaj Şablonu
      </Text>
      <div className={classes.templates}>
        {inOrder.map((type) => (
          <Chip
            key={type}
            label={
              <>
                {type === suggested && (
                  <span className={classes.star}>
                    <Icon path={star} size={16} color={SignalColor.orange} />
                  </span>
                )}
                {NotificationTemplateType[type].label}
              </>
            }
            selected={type === selected}
            onTap={() => choose(type)}
          />
        ))}
      </div>
      <TextField controller={message} label="Mesaj Önizleme (düzenlenebilir)" maxLines={5} autoCapitalize="sentences" />
      <WhatsAppBubblePreview text={text} />
      <SendButtons order={order} template={selected} message={message} rests={rests} sent={sent} />
      {isEdited && <Note>E-posta bu metinle değil, şablonun kendi metniyle gider.</Note>}
      {lacksRest && !isEdited && (
        <Note>
          Kalan tutar yazılmadı: iş emrinin fiyatında eksik kalem, parça veya onay olabilir; indirim yaptıysanız «Ödeme»
          sayfasında fiyatı tam yazıp indirimi «İndirim» alanına girin.
        </Note>
      )}
    </Stack>
  );
}
