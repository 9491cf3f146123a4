import {
  type ChangeEvent,
  type CompositionEvent,
  type CSSProperties,
  type HTMLInputAutoCompleteAttribute,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
} from 'react';
import { useController } from '~/core/container/react';
import { typedPhone } from '~/core/utils/phoneNumbers';
import { FieldBox } from './FieldBox';
import { FormContext } from './form/Form';
import type { NumberKind } from './form/numbers';
import type { TextController } from './form/TextController';
import { useEntry } from './form/useEntry';
import { useFormField } from './form/useFormField';
import { useOvertyping } from './form/useOvertyping';
import { growWithText } from './growWithText';
import type { IconSource } from './iconOf';
import classes from './TextField.module.css';
import { useClosing } from './useClosing';

type Input = HTMLInputElement | HTMLTextAreaElement;

interface TextFieldProps {
  controller: TextController;
  label?: string;
  /** Stands in the empty field; the field's name where there is no label. */
  hint?: string;
  /** The id of a heading that names the field in place of a label. */
  labelledBy?: string;
  helper?: string;
  validator?: (text: string) => string | undefined;
  /** An error that the form does not know of, such as one from the server. */
  error?: string;
  icon?: IconSource;
  trailing?: ReactNode;
  obscure?: boolean;
  /** Which keyboard the phone shows; "numeric" where whoever reads the text says what is wrong with it, as with a code. */
  inputMode?: 'text' | 'email' | 'tel' | 'url' | 'numeric' | 'search';
  /** Which of the `numbers` is typed here. It brings its keyboard, and the form takes nothing else. */
  number?: NumberKind;
  /** Whether what is typed first takes the place of a number that nobody has typed here. Not for one that is added to. */
  overtypes?: boolean;
  /** What of the user's own stands here. The browser remembers nothing else, and offers nothing to the next user. */
  autoComplete?: HTMLInputAutoCompleteAttribute;
  /** Browsers and password managers tell the user's own fields apart by it. */
  name?: string;
  autoCapitalize?: 'none' | 'sentences' | 'words' | 'characters';
  /** Whether the keyboard may correct and propose words. */
  suggestions?: boolean;
  autoFocus?: boolean;
  maxLength?: number;
  /** Shows how much of `maxLength` is used. */
  counter?: boolean;
  /** More than one makes room for several lines: the field grows from `minLines` to this. */
  maxLines?: number;
  minLines?: number;
  enterKeyHint?: 'done' | 'go' | 'next' | 'search' | 'send';
  /** The keyboard's done action, in place of the form's. */
  onSubmitted?: (text: string) => void;
  onChanged?: (text: string) => void;
  /** What becomes of the text while it is typed, such as digits only. */
  format?: (text: string) => string;
  /** What is typed outlives the page as it is, without being saved: leaving it throws nothing away. */
  staysAsTyped?: boolean;
  enabled?: boolean;
  readOnly?: boolean;
  /** Larger text and more room around it. */
  large?: boolean;
  textStyle?: CSSProperties;
  ref?: Ref<Input>;
  dataKey?: string;
}

export function TextField({
  controller,
  label,
  hint,
  labelledBy,
  helper,
  validator,
  error: outerError,
  icon,
  trailing,
  obscure = false,
  number,
  inputMode,
  overtypes = number !== undefined || inputMode === 'numeric',
  autoComplete,
  name = autoComplete,
  autoCapitalize,
  suggestions = true,
  autoFocus,
  maxLength,
  counter = false,
  maxLines = 1,
  minLines = 1,
  enterKeyHint,
  onSubmitted,
  onChanged,
  format = inputMode === 'tel' ? typedPhone : (text) => text,
  staysAsTyped = false,
  enabled = true,
  readOnly = false,
  large = false,
  textStyle,
  ref,
  dataKey,
}: TextFieldProps) {
  const text = useController(controller);
  const closing = useClosing(enabled);
  const overtyping = useOvertyping(controller);
  const id = useId();
  const box = useRef<HTMLDivElement>(null);
  const formError = useFormField({
    box,
    read: () => controller.text,
    // What stood there before may come from elsewhere, and must not hold up the rest.
    validator: (typed) => validator?.(typed) ?? (typed === controller.initial ? undefined : number?.check?.(typed)),
    reset: () => {
      controller.text = controller.initial;
    },
  });
  const error = formError ?? outerError;
  useEffect(() => {
    controller.field = box.current?.querySelector('input, textarea') ?? null;
  }, [controller]);
  useLayoutEffect(() => growWithText(box.current?.querySelector('textarea')));
  const form = use(FormContext);
  useEntry({
    memory: controller,
    name: autoComplete === 'one-time-code' ? undefined : (label ?? hint),
    read: () => controller.text,
    put: (text: string) => take(text),
    // Nobody minds typing the others again.
    counts: !staysAsTyped && !form?.isPassing && !obscure && inputMode !== 'search' && enterKeyHint !== 'search',
  });

  const take = (text: string) => {
    controller.enter(text);
    onChanged?.(text);
  };
  const applyFormat = (field: Input) => {
    const next = format(field.value);
    if (next === field.value) return;
    const caret = format(field.value.slice(0, field.selectionStart ?? undefined)).length;
    field.value = next;
    field.setSelectionRange(caret, caret);
  };
  const change = ({ target, nativeEvent }: ChangeEvent<Input>) => {
    // Phone keyboards put words together in the field, and begin anew with all letters when it is changed meanwhile.
    if (!(nativeEvent as InputEvent).isComposing) applyFormat(target);
    take(target.value);
  };
  const endWord = ({ currentTarget }: CompositionEvent<Input>) => {
    applyFormat(currentTarget);
    if (currentTarget.value !== controller.text) take(currentTarget.value);
  };
  const submit = (event: KeyboardEvent<Input>) => {
    const field = event.currentTarget;
    if (event.key !== 'Enter' || event.nativeEvent.isComposing || (field.form && !onSubmitted)) return;
    event.preventDefault();
    field.blur();
    if (enabled) onSubmitted?.(controller.text);
  };

  const input = {
    id,
    name,
    value: text,
    placeholder: hint ?? ' ',
    onChange: change,
    onCompositionEnd: endWord,
    inputMode: number?.inputMode ?? inputMode,
    autoComplete: autoComplete ?? 'off',
    autoCorrect: suggestions ? undefined : 'off',
    spellCheck: suggestions ? undefined : false,
    autoCapitalize,
    autoFocus,
    maxLength,
    enterKeyHint,
    readOnly: readOnly || !enabled,
    ...closing,
    ...(overtypes && overtyping),
    'aria-label': label ? undefined : hint,
    'aria-labelledby': labelledBy,
    'aria-invalid': error !== undefined,
    'aria-describedby': error || helper ? `${id}-note` : undefined,
    'data-key': dataKey,
  };
  return (
    <FieldBox
      ref={box}
      id={id}
      label={label}
      icon={icon}
      trailing={trailing}
      note={helper}
      error={error}
      count={counter && `${text.length}/${maxLength}`}
      enabled={enabled}
      large={large}
    >
      {maxLines > 1 ? (
        <textarea
          {...input}
          ref={ref as Ref<HTMLTextAreaElement>}
          className={classes.lines}
          style={{ ...textStyle, '--min-lines': minLines, '--max-lines': maxLines } as CSSProperties}
        />
      ) : (
        <div className={classes.line}>
          <input
            {...input}
            ref={ref as Ref<HTMLInputElement>}
            className={large ? classes.large : classes.input}
            type={obscure ? 'password' : 'text'}
            style={textStyle}
            onKeyDown={submit}
          />
          {hint && (
            // What has a look of its own, such as a plate, stands on one line.
            <span
              className={label ? classes.waitingHint : classes.hint}
              style={textStyle && { whiteSpace: 'nowrap', ...textStyle }}
              aria-hidden
            >
              {hint}
            </span>
          )}
        </div>
      )}
    </FieldBox>
  );
}
