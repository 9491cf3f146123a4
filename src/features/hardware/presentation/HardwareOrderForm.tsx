/*
 * Collects the details of one hardware order in a sheet and closes it with the finished order as
 * the result; sending it is up to whoever opened the sheet. Phone and address start with those of
 * the business, so usually only a recipient has to be added. Texts are trimmed on submission and
 * not while typing. The heading gives the price, or for partner products a notice that the
 * application will be passed on.
 */
import localShipping from 'icon:local_shipping';
import { useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Business } from '~/domain/entities/Business';
import type { HardwareProduct } from '~/domain/entities/HardwareProduct';
import type { NewHardwareOrder } from '~/domain/repositories/HardwareRepository';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import classes from './DevicesScreen.module.css';

interface HardwareOrderFormProps {
  product: HardwareProduct;
  /** Where it is delivered, unless somebody says otherwise. */
  business: Business;
}

/** Asks how many pieces go where. Its result is the order. */
export function HardwareOrderForm({ product, business }: HardwareOrderFormProps) {
  // The type given here is the sheet's result and has to agree with the one that the opener passes
  // to `showAppSheet`.
  const { close } = useLayer<NewHardwareOrder>();
  const form = useForm();
  const quantity = useTextController('1');
  // The only delivery field that starts empty, as no name is taken from the business. Nothing here
  // insists on one, so an empty recipient goes out as "".
  const recipient = useTextController();
  const phone = useTextController(business.phone);
  // Joined into one line of the form "street district/city", which can then be edited as a whole.
  const address = useTextController(`${business.address} ${business.district}/${business.city}`);
  const note = useTextController();

  // The quantity ends up as at least 1: a text that cannot be read falls back to 1, and a number
  // below that, such as 0 or -3, is raised to it. A note of blanks becomes undefined, while the
  // other texts are sent even when empty.
  const submit = () =>
    close({
      productId: product.id,
      quantity: Math.max(1, numbers.whole.read(quantity.text) ?? 1),
      shippingName: recipient.text.trim(),
      shippingPhone: phone.text.trim(),
      shippingAddress: address.text.trim(),
      note: note.text.trim() || undefined,
    });

  return (
    <AppSheetBody title="Donanım Siparişi">
      <Form form={form} onSubmit={submit} className={classes.form}>
        <Text weight={700} color={rvTokens.textSecondary}>
          {product.requiresPartner
            ? `${product.name} — lisanslı ödeme kuruluşu iş ortağı üzerinden sağlanır; başvurunuz iletilecektir.`
            : `${product.name} — ${FormatUtils.tl(product.priceTry)}`}
        </Text>
        <TextField controller={quantity} label="Adet" number={numbers.whole} />
        <TextField controller={recipient} label="Teslim Alacak Kişi" autoCapitalize="words" />
        <TextField controller={phone} label="Telefon" inputMode="tel" />
        <TextField controller={address} label="Teslimat Adresi" minLines={2} maxLines={2} />
        <TextField controller={note} label="Not (isteğe bağlı)" autoCapitalize="sentences" />
        <Button wide type="submit" icon={localShipping}>
          Siparişi Oluştur
        </Button>
      </Form>
    </AppSheetBody>
  );
}
