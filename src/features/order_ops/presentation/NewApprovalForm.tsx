/*
 * Collects a new approval request: an optional title and description, and rows of an item's name
 * and amount with a running total. The texts live in controllers, while React state holds which
 * rows there are. On submit `approvalItems` turns the rows into items and the maker from
 * `approvalMaker` sends them; after success the sent fields are emptied and the link of the new
 * request is shown. The number of rows is registered with the form like a typed text, so that a
 * restarted page can bring back the rows along with what was typed in them.
 */
import addIcon from 'icon:add';
import approvalIcon from 'icon:approval';
import closeIcon from 'icon:close';
import send from 'icon:send';
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { useAppContext } from '~/core/router';
import { contentOf, type Memory, touch } from '~/core/router/Entries';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { sumOf } from '~/core/utils/sumOf';
import type { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { TextController } from '~/ui/form/TextController';
import { useEntry } from '~/ui/form/useEntry';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { Note } from '~/ui/Note';
import { useSave } from '~/ui/saving/useSave';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { approvalItems, typedTotal } from '../approvalDraft';
import { approvalMaker } from '../seenApprovals';
import classes from './NewApprovalForm.module.css';
import { showApprovalLink } from './showApprovalLink';

/**
 * One item as it is being typed. The id serves as React's key: rows can be removed from the
 * middle, and with the index as key React would pair the rows after it with the wrong fields.
 */
interface ItemRow {
  readonly id: string;
  readonly name: TextController;
  readonly amount: TextController;
}

const itemRow = (): ItemRow => ({
  id: crypto.randomUUID(),
  name: new TextController(),
  amount: new TextController(),
});

/** The first rows. Names that were handed along count as entered: nobody hands them along again after a reload. */
function firstRows(names: readonly string[]) {
  const memory: Memory = {};
  // Nothing was handed along, so the memory stays untouched and one blank row waits.
  if (names.length === 0) return { memory, rows: [itemRow()] };
  // Reads 1, the number of rows of a form that was handed nothing; the next line notes the handed
  // count, such as 3 for three names.
  touch({ memory, read: () => 1 });
  memory.handed = contentOf(names.length);
  const rows = names.map((name) => {
    const row = itemRow();
    row.name.enter(name);
    row.name.handed = contentOf(name);
    return row;
  });
  return { memory, rows };
}

interface NewApprovalFormProps {
  orderId: string;
  suggestedNames: readonly string[];
}

export function NewApprovalForm({ orderId, suggestedNames }: NewApprovalFormProps) {
  const context = useAppContext();
  // Kept in state so that one maker serves each attempt of this form, and what it holds between
  // attempts outlives a render.
  const [create] = useState(() => approvalMaker(context.container, orderId));
  const form = useForm();
  const title = useTextController();
  const description = useTextController();
  // Runs for the first render alone: names that change later do not touch the rows.
  const [first] = useState(() => firstRows(suggestedNames));
  const [rows, setRows] = useState<readonly ItemRow[]>(first.rows);
  const touchRows = useEntry({
    memory: first.memory,
    name: 'rows',
    form,
    read: () => rows.length,
    // Brings the rows to a given count and keeps those that stand. With one row and a count of 3,
    // the first stays and two blank ones follow; a smaller count cuts from the end.
    put: (count) => setRows((latest) => Array.from({ length: count }, (_, i) => latest[i] ?? itemRow())),
  });
  const { saving, save } = useSave();

  // Typing changes a controller, not React state. A new array with the same rows makes React
  // render again, so that the total follows the amounts; returning `latest` itself would not.
  const redraw = () => setRows((latest) => [...latest]);
  const add = () => {
    touchRows();
    const row = itemRow();
    // The new field must be on the page before the next line can focus it, and a plain `setRows`
    // would render only after this handler.
    flushSync(() => setRows((latest) => [...latest, row]));
    row.name.focus();
  };
  // Offered while more than one row stands, so removing cannot leave the form without a row.
  const remove = (row: ItemRow) => {
    touchRows();
    setRows((latest) => latest.filter((other) => other !== row));
  };

  const submit = () => {
    // Taken before sending: a row that is added while the request is under way is not among these
    // and keeps its text.
    const empty = emptyLater(title, description, ...rows.flatMap(({ name, amount }) => [name, amount]));
    // Being async, it turns an error thrown while reading the rows into a rejection, which `save`
    // reports through `errorText` like a failed request.
    const write = async () => {
      const items = approvalItems(rows.map(({ name, amount }) => ({ name: name.text, amount: amount.text })));
      // A blank description is made of the names: "Keçe" for 1250 and "Rulman" for 99.5 give
      // "Keçe, Rulman" and an amount of 1349.5.
      return create({
        title: title.text.trim(),
        description: description.text.trim() || items.map(({ name }) => name).join(', '),
        amount: sumOf(items.map(({ amount }) => amount)),
        items,
      });
    };
    const onSaved = (approval: ApprovalRequest) => {
      empty();
      // Comes after `empty`, so the rows just sent are blank and drop out, while one begun during
      // the save has text and stays. If none is left, a new blank row takes their place.
      setRows((latest) => {
        const begun = latest.filter(({ name, amount }) => name.text || amount.text);
        return begun.length > 0 ? begun : [itemRow()];
      });
      void showApprovalLink(context, orderId, approval);
    };
    void save(write, { failed: errorText, onSaved });
  };

  // Labels and data keys count by position: once the second of three rows is removed, the former
  // third is "Kalem 2".
  return (
    <SectionCard title="Yeni Onay Talebi" icon={approvalIcon}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        <TextField
          controller={title}
          label="Başlık (opsiyonel)"
          hint="Örn. Şanzıman keçesi değişimi"
          autoCapitalize="sentences"
          dataKey="approval-title"
        />
        {rows.map((row, i) => (
          <div key={row.id} className={classes.row}>
            <div className={classes.fields}>
              <TextField
                controller={row.name}
                label={`Kalem ${i + 1} *`}
                hint="Örn. Şanzıman keçesi"
                autoCapitalize="sentences"
                dataKey={`approval-item-name-${i}`}
              />
              <TextField
                controller={row.amount}
                label="Tutar (TL) *"
                number={numbers.asTyped}
                onChanged={redraw}
                dataKey={`approval-item-amount-${i}`}
              />
            </div>
            {rows.length > 1 && (
              <IconButton
                icon={closeIcon}
                tooltip="Kalemi sil"
                color={rvTokens.dangerText}
                onPressed={() => remove(row)}
                dataKey={`approval-item-remove-${i}`}
              />
            )}
          </div>
        ))}
        <RvSplitWrap>
          <Button variant="outlined" icon={addIcon} onPressed={add} dataKey="approval-item-add">
            Kalem Ekle
          </Button>
          <Text size={15} weight={700} dataKey="approval-total">
            Toplam: {FormatUtils.tl(typedTotal(rows.map(({ amount }) => amount.text)))}
          </Text>
        </RvSplitWrap>
        <TextField
          controller={description}
          label="Açıklama (opsiyonel)"
          hint="Boş bırakılırsa kalem adlarından oluşturulur"
          minLines={2}
          maxLines={2}
          dataKey="approval-desc"
        />
        <Note faint>
          Not: Yeni talep açıldığında önceki bekleyen talep otomatik iptal edilir (tek aktif talep kuralı).
        </Note>
        <Button type="submit" wide icon={send} enabled={!saving} dataKey="approval-create">
          Onay Talebi Oluştur
        </Button>
      </Form>
    </SectionCard>
  );
}
