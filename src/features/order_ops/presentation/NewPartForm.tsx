/*
 * Adds a part to an order. On submit the texts are trimmed, the prices read as numbers, and the
 * part goes to a creator built with `createOrReplace`, which is told how to create a part, how to
 * take one back and when the next is a different one. `useSave` runs this and reports how it went,
 * and the fields are emptied on success. The purchase price is offered to members who may see
 * amounts.
 */
import add from 'icon:add';
import addBox from 'icon:add_box';
import { useState } from 'react';
import { useContainer } from '~/core/container';
import { createOrReplace } from '~/core/data/createOrReplace';
import { MessageError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { NewOrderPart } from '~/domain/repositories/OrderOpsRepository';
import { useRight } from '~/features/auth/useRight';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { useSave } from '~/ui/saving/useSave';
import { TextField } from '~/ui/TextField';
import { orderPartsProvider } from '../orderOpsProviders';
import { areApart } from '../workNames';
import classes from './recordForm.module.css';

export function NewPartForm({ orderId }: { orderId: string }) {
  const container = useContainer();
  const ops = container.read(orderOpsRepositoryProvider);
  // Kept in state so that a second attempt meets the same creator as the first; one made on each
  // render could not connect the two.
  const [create] = useState(() =>
    createOrReplace({
      // The list of parts is read when the request is made, not when the form was drawn, so
      // `createPart` gets what the provider holds by then.
      create: (part: NewOrderPart) => ops.createPart(orderId, part, container.read(orderPartsProvider(orderId)).value),
      // A part is taken back by its status. As "canceled" is no step of the way, `nextPartStatus`
      // then gives undefined for it.
      takeBack: ({ id }) => ops.updatePartStatus(id, 'canceled'),
      // Names alone decide: a corrected price or supplier under the same name still means the same
      // part.
      isOther: (sent, { name: next }) => areApart(sent.name, next),
    }),
  );
  const seesAmounts = useRight(RolePermissions.seesAmounts);
  const form = useForm();
  const name = useTextController();
  const code = useTextController();
  const supplier = useTextController();
  const purchasePrice = useTextController();
  const salePrice = useTextController();
  const { saving, save } = useSave();

  const submit = () => {
    // Moves the focus at once; the message comes from the error in `write`. Both look at the
    // trimmed name, so one made of spaces counts as empty.
    if (!name.text.trim()) name.focus();
    // Prepared at the tap but called on success alone, so a failed save leaves the form as typed.
    const onSaved = emptyLater(name, code, supplier, purchasePrice, salePrice);
    const write = async () => {
      // Without the right to see amounts the purchase field is not drawn, so its text stays empty
      // and is read like a price left blank.
      const part = {
        name: name.text.trim(),
        partCode: code.text.trim(),
        supplier: supplier.text.trim(),
        purchasePrice: numbers.amount.read(purchasePrice.text),
        salePrice: numbers.amount.read(salePrice.text),
      };
      if (!part.name) throw new MessageError('Parça adı girin.');
      return create(part);
    };
    void save(write, { done: 'Parça kaydedildi.', failed: errorText, onSaved });
  };

  return (
    <SectionCard title="Yeni Parça" icon={addBox}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        <TextField
          controller={name}
          label="Parça adı"
          hint="Örn. Ön fren balata takımı"
          autoCapitalize="sentences"
          dataKey="part-name"
        />
        <div className={classes.pair}>
          <TextField controller={code} label="Parça kodu" hint="isteğe bağlı" autoCapitalize="characters" />
          <TextField controller={supplier} label="Tedarikçi" hint="isteğe bağlı" autoCapitalize="words" />
        </div>
        <div className={classes.pair}>
          {seesAmounts && (
            <TextField
              controller={purchasePrice}
              label="Alış fiyatı (TL)"
              number={numbers.amount}
              dataKey="part-purchase"
            />
          )}
          <TextField controller={salePrice} label="Satış fiyatı (TL)" number={numbers.amount} dataKey="part-sale" />
        </div>
        <Button type="submit" wide icon={add} enabled={!saving} dataKey="part-create">
          Parça Ekle
        </Button>
      </Form>
    </SectionCard>
  );
}
