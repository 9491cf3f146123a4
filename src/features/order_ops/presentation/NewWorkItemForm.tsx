/*
 * Adds a work item to an order, with names suggested from recent items and the catalogue. Choosing
 * or typing a name can fill in the catalogue's usual price, as long as the user has not put in a
 * price of their own. On submit `OrderWork` first adds the item and then applies the total, and
 * what the second step returns becomes the message. Afterwards the focus goes back to the name,
 * ready for the next item.
 */
import add from 'icon:add';
import history from 'icon:history';
import menuBook from 'icon:menu_book';
import playlistAdd from 'icon:playlist_add';
import { useRef } from 'react';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { CatalogAutocompleteField } from '~/features/vehicle_catalog/presentation/CatalogAutocompleteField';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { focusedText } from '~/ui/KeyboardDismissOnTap';
import type { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import type { OrderWork } from '../OrderWork';
import { areApart, distinctNames, entryNamed, matchingNames, typedPrice } from '../workNames';
import classes from './recordForm.module.css';

/**
 * The saver comes from outside, so its `saving` state also covers saves that others start with it,
 * and the button here is disabled during those.
 */
interface NewWorkItemFormProps {
  work: OrderWork;
  saver: ReturnType<typeof useSave>;
}

export function NewWorkItemForm({ work, saver: { saving, save } }: NewWorkItemFormProps) {
  const context = useAppContext();
  const seesAmounts = useRight(RolePermissions.seesAmounts);
  const form = useForm();
  const name = useTextController();
  // Most items are single, so the quantity begins at 1; an unreadable one is sent as 1 too.
  const quantity = useTextController('1');
  const price = useTextController();
  /** Whose usual price was looked up last. */
  const pricedWork = useRef('');
  const { catalog } = work;

  // Replaces the price if the field is empty or still holds `price.given`; any other text is the
  // user's own and stays. A name without a usual price clears an earlier proposal, so that it does
  // not stick to different work.
  const proposePrice = (named: string) => {
    // Noted before the check below, so `followName` compares with the latest name even when no
    // price was proposed.
    pricedWork.current = named;
    if (!seesAmounts || !['', price.given].includes(price.text.trim())) return;
    const usual = entryNamed(catalog, named)?.defaultPrice;
    price.text = usual === undefined ? '' : typedPrice(usual);
  };
  /** What is only added to its name, such as "sağ", leaves the work what it is. */
  const followName = (typed: string) => {
    const lacks = (part: string) => areApart(typed, part);
    // From "Ön tampon boya" to "Ön tampon boya sağ" no word is lost, so the price stays. "Ön kapı
    // boya" lacks "tampon", so the price is looked up again.
    if (lacks(pricedWork.current) && pricedWork.current.split(' ').some(lacks)) proposePrice(typed);
  };
  const submit = () => {
    // The entry is found by the name itself, so one typed out by hand is linked to the catalogue
    // like one picked from the suggestions.
    const item = {
      name: name.text.trim(),
      quantity: numbers.quantity.read(quantity.text) ?? 1,
      unitPrice: numbers.amount.read(price.text),
      catalogEntryId: entryNamed(catalog, name.text)?.id,
    };
    // Stops before the saver starts, so no save is begun for an item without a name.
    if (!item.name) {
      showAppSnack(context, 'Kalem adı yazın.', 'warning');
      name.focus();
      return;
    }
    const empty = emptyLater(name, quantity, price);
    // The fields are emptied between the two steps. If applying the total fails, the item is
    // already recorded, and a form still holding it would invite adding it twice.
    const write = async () => {
      await work.add(item);
      empty();
      return work.applyTotal();
    };
    // Most orders have several.
    const onSaved = () => focusedText() ?? name.focus();
    // `done` passes on the text that `write` returned. The name is focused only if `focusedText`
    // finds nothing, so a field the user has moved to meanwhile keeps the focus.
    void save(write, { done: (news) => news, changesData: false, failed: errorText, onSaved });
  };

  return (
    <SectionCard title="Yeni Kalem" icon={playlistAdd}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        <CatalogAutocompleteField
          controller={name}
          label="Kalem adı"
          hint="Örn. Ön tampon boya"
          autoCapitalize="sentences"
          enterKeyHint="next"
          options={() => distinctNames([...work.state.recentNames, ...catalog.map((entry) => entry.name)])}
          find={matchingNames}
          iconOf={(suggestion) => (entryNamed(catalog, suggestion) ? menuBook : history)}
          onSelected={proposePrice}
          onChanged={followName}
          dataKey="work-item-name"
          suggestionKey="work-suggest"
        />
        <div className={classes.pair}>
          <TextField controller={quantity} label="Adet" number={numbers.quantity} dataKey="work-item-qty" />
          {seesAmounts && (
            <div className={classes.wide}>
              <TextField
                controller={price}
                label="Birim fiyat (TL)"
                number={numbers.amount}
                dataKey="work-item-price"
              />
            </div>
          )}
        </div>
        <Button type="submit" wide icon={add} enabled={!saving} dataKey="work-item-add">
          Ekle
        </Button>
      </Form>
    </SectionCard>
  );
}
