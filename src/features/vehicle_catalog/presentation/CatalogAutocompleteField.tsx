// A tooltip is the one popup that leaves the focus where it is.
import { Tooltip as Popup } from '@base-ui/react/tooltip';
import { type ComponentProps, type KeyboardEvent, type ReactNode, useEffect, useId, useRef, useState } from 'react';
import { useController } from '~/core/container/react';
import { nextField } from '~/ui/form/nextField';
import { Icon } from '~/ui/Icon';
import { TextField } from '~/ui/TextField';
import { suggest } from '../suggest';
import classes from './CatalogAutocompleteField.module.css';

type Taken = 'controller' | 'hint' | 'icon' | 'readOnly' | 'inputMode' | 'format' | 'autoCapitalize' | 'enterKeyHint';

interface CatalogAutocompleteFieldProps extends Pick<ComponentProps<typeof TextField>, Taken> {
  label: string;
  /** What may be proposed at the moment; asked at every change of the text. */
  options: () => readonly string[];
  /** Finds those that go with the text. */
  find?: (options: readonly string[], text: string) => readonly string[];
  /** Stands before a suggestion. */
  iconOf?: (suggestion: string) => string;
  onSelected?: (suggestion: string) => void;
  /** Of what is typed, not of a suggestion. */
  onChanged?: (typed: string) => void;
  /** Tells that the text was read from a photo. */
  photoFillMark?: ReactNode;
  /** Goes on to the next field once a suggestion is chosen. */
  advanceOnSelect?: boolean;
  dataKey?: string;
  /** Of the suggestions, which are counted from 0. */
  suggestionKey?: string;
}

const STEPS: Readonly<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1 };

/**
 * A text field that proposes what the catalogue knows and takes any other text as well. With a "next" key on the
 * keyboard, that key takes the first suggestion.
 */
export function CatalogAutocompleteField({
  controller,
  options,
  find = suggest,
  iconOf,
  onSelected,
  photoFillMark,
  readOnly = false,
  autoCapitalize = 'words',
  advanceOnSelect = false,
  suggestionKey,
  ...field
}: CatalogAutocompleteFieldProps) {
  const text = useController(controller);
  const id = useId();
  const box = useRef<HTMLDivElement>(null);
  const input = useRef<HTMLInputElement>(null);
  const [focused, setFocused] = useState(false);
  /** The text at which the list was last left: by a choice, or with the escape key. */
  const [settled, setSettled] = useState<string>();
  const [highlighted, setHighlighted] = useState({ text, index: -1 });

  const suggestions = focused && !readOnly && text !== settled ? find(options(), text) : [];
  const open = suggestions.length > 0;
  const current = highlighted.text === text ? highlighted.index : -1;

  // For screen readers; a text field by itself knows of no list.
  useEffect(() => {
    const state = {
      role: 'combobox',
      'aria-autocomplete': 'list',
      'aria-expanded': String(open),
      'aria-controls': id,
      'aria-activedescendant': open && current >= 0 ? `${id}-${current}` : '',
    };
    for (const [name, value] of Object.entries(state)) input.current?.setAttribute(name, value);
  }, [id, open, current]);

  const select = (suggestion: string) => {
    controller.enter(suggestion);
    setSettled(suggestion);
    onSelected?.(suggestion);
    if (advanceOnSelect) requestAnimationFrame(() => focusNext(input.current));
  };
  const navigate = (event: KeyboardEvent) => {
    if (event.key === 'Enter') {
      // The form goes on to the next field.
      if (open && field.enterKeyHint === 'next') select(suggestions[Math.max(current, 0)]!);
      return;
    }
    const step = STEPS[event.key];
    if (!open || (!step && event.key !== 'Escape')) return;
    event.preventDefault();
    if (!step) return setSettled(text);
    const index = (Math.max(current, step < 0 ? 0 : -1) + step + suggestions.length) % suggestions.length;
    setHighlighted({ text, index });
    document.getElementById(`${id}-${index}`)?.scrollIntoView({ block: 'nearest' });
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: these events are the field's own
    <div
      ref={box}
      onFocus={({ target }) => setFocused(target === input.current)}
      onBlur={() => {
        setFocused(false);
        setSettled(undefined);
      }}
      onKeyDown={navigate}
    >
      <TextField
        {...field}
        controller={controller}
        ref={input}
        readOnly={readOnly}
        autoCapitalize={autoCapitalize}
        suggestions={false}
        trailing={photoFillMark}
      />
      <Popup.Root open={open}>
        <Popup.Portal>
          <Popup.Positioner
            className={classes.positioner}
            anchor={box}
            side="bottom"
            align="start"
            collisionPadding={8}
          >
            <Popup.Popup
              id={id}
              className={classes.panel}
              role="listbox"
              aria-label="Öneriler"
              // The field keeps the focus while the list is tapped and scrolled.
              onMouseDown={(event) => event.preventDefault()}
              onPointerCancel={(event) => event.stopPropagation()}
            >
              {suggestions.map((suggestion, index) => (
                <button
                  key={suggestion}
                  type="button"
                  id={`${id}-${index}`}
                  className={classes.option}
                  role="option"
                  tabIndex={-1}
                  aria-selected={index === current}
                  onClick={() => select(suggestion)}
                  data-key={suggestionKey && `${suggestionKey}-${index}`}
                >
                  {iconOf && <Icon path={iconOf(suggestion)} size={18} />}
                  {suggestion}
                </button>
              ))}
            </Popup.Popup>
          </Popup.Positioner>
        </Popup.Portal>
      </Popup.Root>
    </div>
  );
}

function focusNext(input: HTMLInputElement | null): void {
  if (input && document.activeElement === input) nextField(input)?.focus();
}
