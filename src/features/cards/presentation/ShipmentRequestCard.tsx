/*
 * Lets the workshop order printed cards in steps of the smallest shipment. The credits set the
 * step, the ceiling and the address suggested at first, while the quantity and the text fields
 * hold what the user picked. Submitting trims the address and passes it with the quantity to
 * requestShipmentProvider. When the credits don't allow a request, an explanation takes the place
 * of the form.
 */
import add from 'icon:add';
import localShipping from 'icon:local_shipping';
import remove from 'icon:remove';
import send from 'icon:send';
import { useContainer } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { suffix } from '~/core/utils/suffix';
import { CardCredits } from '~/domain/entities/CardCredits';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useEntered } from '~/ui/form/useEntered';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { Note } from '~/ui/Note';
import { useChange } from '~/ui/saving/useChange';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { requestShipmentProvider } from '../requestShipmentProvider';
import classes from './cards.module.css';

/** Orders printed cards. What was chosen and typed stays, however often the credits load anew. */
export function ShipmentRequestCard({ credits }: { credits: CardCredits }) {
  // The smallest shipment is also the step: the buttons add or take away exactly this many.
  const { balance, minPerShipment: step, defaultShipping } = credits;
  const container = useContainer();
  const { saving, change } = useChange();
  const form = useForm();
  const name = useTextController(defaultShipping.name);
  const phone = useTextController(defaultShipping.phone);
  const address = useTextController(defaultShipping.address);
  const [chosen, setChosen] = useEntered('quantity', step);
  // The step can grow when the credits load anew, and an earlier choice may then be too small. A
  // kept 50 counts as 100 once the step is 100, without the stored choice being touched.
  const quantity = Math.max(chosen, step);
  // The plus button tests the next quantity against this, not the present one: with a step of 50
  // and a ceiling of 120, 50 may become 100, but 100 can't become 150.
  const most = CardCredits.mostPerShipment(credits);

  const submit = () => {
    // Trimmed copies go out, and the fields keep what was typed.
    const to = { name: name.text.trim(), phone: phone.text.trim(), address: address.text.trim() };
    // quantity here is the raised figure and not the raw choice, so the order and the message
    // match the number on display.
    change(() => container.read(requestShipmentProvider)({ quantity, address: to }), {
      done: `${quantity} kartlık sevkiyat talebi alındı; onaylanınca baskıya girer.`,
    });
  };

  // This return has to stay below the hooks, which React needs to run in the same order on every
  // render. It also means that the entries survive when the credits fall short for a while and the
  // form comes back.
  if (!CardCredits.canRequest(credits)) {
    return (
      <SectionCard title="Kart iste" icon={localShipping}>
        <Text color={rvTokens.textMuted}>
          {`Sevkiyat için en az ${step} kart hakkı gerekir (bakiye ${balance}). Hak her dönem başında eklenir.`}
        </Text>
      </SectionCard>
    );
  }
  // Minus is disabled at one step, so the quantity can't drop to zero. Both buttons store a figure
  // worked out from the displayed quantity, not from the stored choice, which may be lower.
  return (
    <SectionCard title="Kart iste" icon={localShipping}>
      <Form form={form} onSubmit={submit}>
        <div className={classes.quantity}>
          <span>Adet</span>
          <div className={classes.stepper}>
            <IconButton
              icon={remove}
              variant="tonal"
              tooltip="Azalt"
              enabled={quantity > step}
              onPressed={() => setChosen(quantity - step)}
              dataKey="card-qty-minus"
            />
            <output className={classes.figure} data-key="card-qty">
              {quantity}
            </output>
            <IconButton
              icon={add}
              variant="tonal"
              tooltip="Artır"
              enabled={quantity + step <= most}
              onPressed={() => setChosen(quantity + step)}
              dataKey="card-qty-plus"
            />
          </div>
        </div>
        <Note faint>{`${step}'${suffix(step, 'NIn')} katı; tek sevkiyatta en fazla ${most}.`}</Note>
        <TextField controller={name} label="Alıcı adı" autoCapitalize="words" />
        <TextField controller={phone} label="Telefon" inputMode="tel" />
        <TextField controller={address} label="Teslimat adresi" minLines={2} maxLines={2} dataKey="card-ship-address" />
        <Button type="submit" wide icon={send} enabled={!saving} dataKey="card-request-submit">
          {saving ? 'Gönderiliyor…' : 'Sevkiyat iste'}
        </Button>
      </Form>
    </SectionCard>
  );
}
