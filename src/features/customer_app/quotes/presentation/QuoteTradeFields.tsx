/*
 * Draws the extra questions of one trade and reports each answer under its question's code. The
 * visible questions are worked out anew from the current answers on each render, so an answer
 * passed up through onAnswer can bring up or hide others when it comes back in values. The field
 * type selects the control, and all controls share one set of props. Answers arrive as unknown, so
 * each control narrows its own to something it can show.
 */
import type { ComponentType } from 'react';
import { listOf, onlyText, text } from '~/core/utils/json';
import type { JobFormFieldDef } from '~/features/job_forms/JobFormFieldDef';
import type { Answers } from '~/features/job_forms/visibleFields';
import { AppSelectField } from '~/ui/AppSelectField';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { Chip } from '~/ui/Chip';
import { useTextController } from '~/ui/form/useTextController';
import { Note } from '~/ui/Note';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { QuoteRequestForm } from '../QuoteRequestForm';
import classes from './quotes.module.css';

interface QuoteTradeFieldsProps {
  tradeKey: string;
  form: QuoteRequestForm;
  values: Answers;
  onAnswer: (code: string, answer: unknown) => void;
}

/** What the trade wants to know. Every answer may bring up other questions. */
export function QuoteTradeFields({ tradeKey, form, values, onAnswer }: QuoteTradeFieldsProps) {
  const questions = QuoteRequestForm.visible(form, values);
  if (questions.length === 0) return null;
  return (
    <Stack gap={12}>
      <Note>Bu sorular isteğe bağlı; doldurdukça ustalar ilk seferde daha doğru fiyat verir.</Note>
      {questions.map((field) => {
        // A type without an entry in CONTROLS is asked as free text, so a new kind of question
        // still gets a field.
        const Control = CONTROLS[field.type] ?? TypedAnswer;
        // The trade is part of the key, so after a change of trade a question with the same code
        // gets a fresh control instead of one holding the text typed for the other trade. React
        // keeps key out of the page, hence the second copy in data-key.
        const key = `quote-td-${tradeKey}-${field.code}`;
        return (
          <div key={key} data-key={key}>
            <Control field={field} answer={values[field.code]} onChanged={(answer) => onAnswer(field.code, answer)} />
          </div>
        );
      })}
    </Stack>
  );
}

interface AnswerProps {
  field: JobFormFieldDef;
  answer: unknown;
  onChanged: (answer: unknown) => void;
}

/**
 * The components are function declarations and therefore hoisted, which lets this table name them
 * before they appear. Both numeric types share the digits-only field.
 */
const CONTROLS: Readonly<Record<string, ComponentType<AnswerProps>>> = {
  boolean: TickedAnswer,
  select: ChosenAnswer,
  multi_select: ChosenAnswers,
  integer: CountedAnswer,
  number: CountedAnswer,
};

/**
 * Only these units are added to a label: "Mesafe" with unit "km" reads "Mesafe (km)", while any
 * other unit leaves the label bare.
 */
const MEASURES = ['km', 'cm'];
const MOST_DIGITS = 9;

const labelOf = ({ label, unit = '' }: JobFormFieldDef) => (MEASURES.includes(unit) ? `${label} (${unit})` : label);

/**
 * Drops whatever is no digit before cutting, so separators don't use up the nine places: "12.500
 * km" becomes "12500".
 */
const digits = (typed: string) => typed.replace(/\D/g, '').slice(0, MOST_DIGITS);

/**
 * Only a real true counts as ticked; an unanswered question and a stray value of another type both
 * show an empty box.
 */
function TickedAnswer({ field, answer, onChanged }: AnswerProps) {
  return (
    <CheckboxTile flush title={labelOf(field)} subtitle={field.help} value={answer === true} onChanged={onChanged} />
  );
}

/**
 * The added first item has the value undefined, so a customer can take an optional answer back
 * after choosing one.
 */
function ChosenAnswer({ field, answer, onChanged }: AnswerProps) {
  return (
    <AppSelectField
      label={labelOf(field)}
      helper={field.help}
      value={onlyText(answer)}
      items={[{ value: undefined, label: 'Seç' }, ...field.options]}
      onChanged={onChanged}
    />
  );
}

function ChosenAnswers({ field, answer, onChanged }: AnswerProps) {
  const chosen = listOf(answer, onlyText);
  const toggle = (value: string) => {
    // Filtering doubles as the test for membership: if the list got shorter, the value was chosen
    // and is now removed; otherwise it goes to the end. With a and b chosen, tapping b reports
    // [a], and tapping c reports [a, b, c]. The earlier array is left unchanged.
    const others = chosen.filter((other) => other !== value);
    onChanged(others.length < chosen.length ? others : [...others, value]);
  };
  return (
    <fieldset className={classes.options} aria-label={labelOf(field)}>
      <Text weight={700}>{labelOf(field)}</Text>
      <div className={classes.row}>
        {field.options.map(({ value, label }) => (
          <Chip key={value} label={label} selected={chosen.includes(value)} onTap={() => toggle(value)} />
        ))}
      </div>
    </fieldset>
  );
}

/**
 * The answer is passed on as the text of the field, not converted to a number here.
 */
function CountedAnswer({ field, answer, onChanged }: AnswerProps) {
  const typed = useTextController(text(answer));
  return (
    <TextField
      controller={typed}
      label={labelOf(field)}
      helper={field.help}
      inputMode="numeric"
      format={digits}
      onChanged={onChanged}
    />
  );
}

/**
 * Only the reported answer is trimmed, so input of nothing but spaces is reported as an empty
 * string.
 */
function TypedAnswer({ field, answer, onChanged }: AnswerProps) {
  const typed = useTextController(text(answer));
  return (
    <TextField
      controller={typed}
      label={labelOf(field)}
      helper={field.help}
      maxLength={field.maxLength}
      autoCapitalize="sentences"
      onChanged={(now) => onChanged(now.trim())}
    />
  );
}
