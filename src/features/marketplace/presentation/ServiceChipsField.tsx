/*
 * Edits the list of services as chips that can be removed, suggestions that can be tapped and a
 * field for the workshop's own words. The list itself belongs to the caller: each action works out
 * a complete new list and passes it up through choose. Comparisons between chosen and suggested
 * services use the folded form, so one service written in two ways that fold alike counts as the
 * same. Once the list is full, adding is disabled in all its forms, but removing still works.
 */
import add from 'icon:add';
import type { ServiceSuggestionGroup } from '~/domain/entities/ServiceSuggestionGroup';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { ExpansionTile } from '~/ui/ExpansionTile';
import type { TextController } from '~/ui/form/TextController';
import { useChoice } from '~/ui/form/useChoice';
import { IconButton } from '~/ui/IconButton';
import { Note } from '~/ui/Note';
import { TextField } from '~/ui/TextField';
import { addService, foldService, LONGEST_SERVICE, MOST_SERVICES } from '../serviceList';
import classes from './Showcase.module.css';

interface ServiceChipsFieldProps {
  /**
   * The current list, owned by the caller; this component never changes it in place.
   */
  services: readonly string[];
  /**
   * Suggestions per trade. When empty, no group is drawn and each chip is labelled as the
   * workshop's own service.
   */
  groups: readonly ServiceSuggestionGroup[];
  /**
   * Receives the whole new list, not just the service that was added or removed.
   */
  onChanged: (services: readonly string[]) => void;
  /** What is typed for one that no group has. */
  own: TextController;
}

/** The services that the showcase names: from the suggestions for its trades, and in the workshop's own words. */
export function ServiceChipsField({ services, groups, onChanged, own }: ServiceChipsFieldProps) {
  const choose = useChoice('services', services, onChanged);
  // The text has to be read before it is cleared, or an empty service would be passed to
  // addService. The field is emptied whatever addService makes of the text, and focus returns to
  // it so that several services can be typed in a row. Both the button and the keyboard's done key
  // come here.
  const addOwn = () => {
    choose(addService(services, own.text));
    own.text = '';
    own.focus();
  };
  // Uses "at least" so that a stored list already above the limit also counts as full.
  const isFull = services.length >= MOST_SERVICES;
  // Folded once per render, so that each suggestion below needs a lookup instead of a pass over
  // the list.
  const chosen = new Set(services.map(foldService));
  // Covers the items of all groups together, because a chip is marked as the workshop's own only
  // if no trade suggests it.
  const suggested = new Set(groups.flatMap(({ items }) => items.map(foldService)));
  // Identical entries would give two chips the same React key, so the Set draws one chip for them.
  // Its delete button filters by exact text and therefore removes all the copies: from "Boya",
  // "Boya", "Cila" just "Cila" remains.
  return (
    <section className={classes.stack} aria-label="Hizmetler" data-key="marketplace-services">
      <div>
        <h3 className={classes.heading}>Hizmetler</h3>
        <Note>
          Mesleğinizin iş kalemlerinden seçin; listede olmayanı aşağıdan ekleyin. {services.length}/{MOST_SERVICES}
        </Note>
      </div>
      {services.length === 0 ? (
        <Note>Henüz hizmet seçilmedi.</Note>
      ) : (
        <Chips>
          {[...new Set(services)].map((service) => (
            <Chip
              key={service}
              label={suggested.has(foldService(service)) ? service : `${service} (kendi hizmetiniz)`}
              onDeleted={() => choose(services.filter((other) => other !== service))}
              deleteTooltip="Çıkar"
              dataKey={`service-chip-${service}`}
            />
          ))}
        </Chips>
      )}
      {groups.map(({ tradeKey, tradeLabel, items }) => {
        // Chosen items leave the suggestions and come back when their chip is removed. A group of
        // 5 items with 2 chosen shows "(3)" in its title, and a group with none left disappears. A
        // group starts open when it is the sole one passed in; emptied groups still count towards
        // that.
        const open = items.filter((item) => !chosen.has(foldService(item)));
        return (
          open.length > 0 && (
            <ExpansionTile
              key={tradeKey}
              title={`${tradeLabel} iş kalemleri (${open.length})`}
              initiallyOpen={groups.length === 1}
              dataKey={`service-group-${tradeKey}`}
            >
              <Chips>
                {open.map((item) => (
                  <Chip
                    key={item}
                    icon={add}
                    label={item}
                    enabled={!isFull}
                    onTap={() => choose(addService(services, item))}
                    dataKey={`service-suggest-${item}`}
                  />
                ))}
              </Chips>
            </ExpansionTile>
          )
        );
      })}
      <div className={classes.addRow}>
        <TextField
          controller={own}
          label="Başka hizmet ekle"
          hint="Ör. Klasik araç restorasyonu"
          maxLength={LONGEST_SERVICE}
          counter
          enterKeyHint="done"
          onSubmitted={addOwn}
          enabled={!isFull}
          dataKey="service-custom-field"
        />
        <IconButton
          icon={add}
          variant="tonal"
          tooltip="Ekle"
          enabled={!isFull}
          onPressed={addOwn}
          dataKey="service-custom-add"
        />
      </div>
    </section>
  );
}
