/*
 * Offers the order templates as chips while an order is being opened, at most one of them
 * selected. The parent holds the selected id and hears of each tap; the hint below tells what the
 * selected template will bring.
 */
import { useId } from 'react';
import { useWatch } from '~/core/container';
import type { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { orderTemplatesProvider } from '~/features/providers/workTools';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { Note } from '~/ui/Note';
import { templateHint } from '../templateTexts';

/**
 * The parent passes an id but gets the whole template back, so it can fill in its fields without a
 * lookup.
 */
interface TemplatePickerChipsProps {
  selectedId?: number;
  /** Gets none when the chosen one is tapped again. */
  onChanged: (template?: OrderTemplate) => void;
  enabled?: boolean;
}

/** The workshop's templates for an order that is about to be opened. Nothing at all without any. */
export function TemplatePickerChips({ selectedId, onChanged, enabled }: TemplatePickerChipsProps) {
  // Ties the section to its heading by an id that is unique on the page.
  const heading = useId();
  // While there is no value the list counts as empty, and nothing is drawn.
  const { value: templates = [] } = useWatch(orderTemplatesProvider);
  if (templates.length === 0) return null;
  // Looked up in the current list: if the selected template has since been deleted, no chip is
  // marked and the hint is gone, though the parent still holds the id.
  const selected = templates.find(({ id }) => id === selectedId);
  return (
    <section aria-labelledby={heading}>
      <b id={heading}>Şablon (isteğe bağlı)</b>
      <Chips>
        {templates.map((template) => (
          <Chip
            key={template.id}
            label={template.name}
            selected={template === selected}
            onTap={() => onChanged(template === selected ? undefined : template)}
            enabled={enabled}
            dataKey={`intake-template-${template.id}`}
          />
        ))}
      </Chips>
      {selected && <Note>{templateHint(selected)}</Note>}
    </section>
  );
}
