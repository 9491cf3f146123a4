/*
 * Edits one order template in a sheet, whether it is a stored one, a blank one or a draft made
 * from an order. The fields start from the given template; on submit they are checked, put
 * together into an edited copy and written either over the known version or through a creation
 * object that lives as long as the form. The sheet closes only after a successful save, and a
 * failure is shown in the same line as a typing mistake.
 */
import save from 'icon:save';
import { useState } from 'react';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { useAppContext, useLayer } from '~/core/router';
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import type { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { orderTemplatesProvider } from '~/features/providers/workTools';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useEntered } from '~/ui/form/useEntered';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { newOrderTemplate } from '../newOrderTemplate';
import { templateProblem, withNewItem } from '../orderTemplateDraft';
import { useToolSave } from '../useToolSave';
import { TemplateItems } from './TemplateItems';
import classes from './WorkTools.module.css';

/** Without an id, the template is saved as a new one. */
export function OrderTemplateForm({ template }: { template: OrderTemplate }) {
  // A missing id decides both the title of the sheet and the way it is saved.
  const { id } = template;
  const { close } = useLayer();
  const { container } = useAppContext();
  const { saving, save: saveTemplate } = useToolSave(orderTemplatesProvider);
  const form = useForm();
  const name = useTextController(template.name);
  const plannedWork = useTextController(template.plannedWork);
  // The controller works with text, so 2 hours become "2"; without an estimate it gets undefined.
  const hours = useTextController(template.estimatedHours?.toString());
  const [items, setItems] = useEntered('items', template.items);
  const newItem = useTextController();
  const [problem, setProblem] = useState<string>();
  // Keeps the version that the form was opened with. Being state without a setter, it is the same
  // array for each attempt to save.
  const [known] = useState<KnownVersions<OrderTemplate>>([template]);
  // Made once by the initializer and kept over renders, so a second try after a failed save goes
  // through the same object and isn't a fresh creation.
  const [creation] = useState(() => newOrderTemplate(container));

  const submit = () => {
    const found = templateProblem(name.text, hours.text);
    // Set in both cases: a passed check clears the message of the attempt before.
    setProblem(found);
    if (found) return;
    // A copy, built anew on each submit. The name still waiting in the item field is added here
    // and not to the list on screen, so a failed save followed by another doesn't add it twice.
    // With one item listed and " Yağ " waiting, two are sent; with 20 listed, the waiting one is
    // dropped.
    const edited = {
      ...template,
      name: name.text,
      plannedWork: plannedWork.text,
      estimatedHours: numbers.whole.read(hours.text),
      // One that was typed and not added yet is meant, too.
      items: withNewItem(items, newItem.text),
    };
    const write = async () => {
      // Only a stored template takes this way, together with the version that was edited; blank
      // ones and drafts have no id and are created.
      if (id) await container.read(workToolsRepositoryProvider).saveOrderTemplate(edited, known);
      else await creation.save(edited);
    };
    // The server's refusal lands in the same state as the result of the check, so one error line
    // serves both.
    void saveTemplate(write, { onSaved: () => close(), onFailed: setProblem });
  };

  return (
    <AppSheetBody title={id ? 'Şablonu düzenle' : 'Yeni şablon'} busy={saving}>
      <Form form={form} onSubmit={submit} className={classes.sheet}>
        <TextField
          controller={name}
          label="Şablon adı"
          hint="Periyodik bakım"
          autoCapitalize="sentences"
          maxLength={60}
          counter
          dataKey="order-template-name"
        />
        <TextField
          controller={plannedWork}
          label="Yapılacak iş"
          autoCapitalize="sentences"
          minLines={3}
          maxLines={3}
          maxLength={1000}
          counter
        />
        <TextField controller={hours} label="Tahmini süre (saat)" inputMode="numeric" />
        <TemplateItems items={items} onChanged={setItems} newItem={newItem} />
        <ErrorLine text={problem} />
        <Button type="submit" wide icon={save} dataKey="order-template-save">
          Kaydet
        </Button>
      </Form>
    </AppSheetBody>
  );
}
