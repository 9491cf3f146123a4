/*
 * Edits the items of an order template: shows them, removes one, and adds one by name. It keeps no
 * state; each change goes to the parent as a new list, and the text of the next item lives in the
 * parent's controller.
 */
import add from 'icon:add';
import close from 'icon:close';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { OrderTemplateItem } from '~/domain/entities/OrderTemplate';
import type { TextController } from '~/ui/form/TextController';
import { IconButton } from '~/ui/IconButton';
import { ListTile } from '~/ui/ListTile';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { MOST_ITEMS, withNewItem } from '../orderTemplateDraft';
import { ADD_ITEMS, itemSummary } from '../templateTexts';
import classes from './WorkTools.module.css';

/**
 * The controller belongs to the form, which also reads it on submit; a name typed but not yet
 * added is therefore not lost.
 */
interface TemplateItemsProps {
  items: readonly OrderTemplateItem[];
  onChanged: (items: readonly OrderTemplateItem[]) => void;
  /** The name of the next. */
  newItem: TextController;
}

export function TemplateItems({ items, onChanged, newItem }: TemplateItemsProps) {
  // Called by the button and by the enter key alike.
  const addItem = () => {
    // For a blank name or a full list withNewItem returns the same array, so the parent gets what
    // it already had.
    onChanged(withNewItem(items, newItem.text));
    newItem.text = '';
    // The focus goes back to the emptied field, so several items can be typed one after another.
    newItem.focus();
  };
  // Removing goes by position, since two items may have the same name, and toSpliced makes a copy
  // that leaves the parent's list as it was. With 20 items a sentence takes the place of the
  // input; taking one out brings it back.
  return (
    <section aria-label="Kalemler">
      <b>Kalemler</b>
      {items.length === 0 && <Text color={rvTokens.textSecondary}>{ADD_ITEMS}</Text>}
      {items.map((item, i) => (
        <ListTile
          // biome-ignore lint/suspicious/noArrayIndexKey: two may be alike, and none has a state of its own
          key={i}
          dense
          flush
          title={item.name}
          subtitle={itemSummary(item)}
          trailing={<IconButton icon={close} tooltip="Çıkar" onPressed={() => onChanged(items.toSpliced(i, 1))} />}
        />
      ))}
      {items.length >= MOST_ITEMS ? (
        <p>Bir şablonda en çok {MOST_ITEMS} kalem olabilir.</p>
      ) : (
        <div className={classes.row}>
          <TextField
            controller={newItem}
            label="Kalem adı"
            autoCapitalize="sentences"
            maxLength={120}
            enterKeyHint="done"
            onSubmitted={addItem}
            dataKey="order-template-item"
          />
          <IconButton icon={add} tooltip="Kalem ekle" variant="tonal" onPressed={addItem} />
        </div>
      )}
    </section>
  );
}
