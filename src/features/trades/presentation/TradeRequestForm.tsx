/*
 * Lays out the note field and the two buttons of a trade request. The controllers, the enabled
 * flag and both callbacks come from the parent, so nothing is kept here. Previewing is called
 * straight from its button, while sending is a submit button and reaches `onSubmit` through the
 * form.
 */
import send from 'icon:send';
import visibility from 'icon:visibility';
import { Button } from '~/ui/Button';
import { Form } from '~/ui/form/Form';
import type { FormController } from '~/ui/form/FormController';
import type { TextController } from '~/ui/form/TextController';
import { TextField } from '~/ui/TextField';
import classes from './trades.module.css';

interface TradeRequestFormProps {
  form: FormController;
  note: TextController;
  /**
   * Switches both buttons together; it is not passed to the note field.
   */
  enabled: boolean;
  onPreview: () => void;
  onSubmit: () => void;
}

export const TradeRequestForm = ({ form, note, enabled, onPreview, onSubmit }: TradeRequestFormProps) => (
  <Form form={form} onSubmit={onSubmit}>
    <TextField
      controller={note}
      label="Talep notu (isteğe bağlı)"
      hint="Örn. dükkân mekanik servise dönüyor"
      maxLines={2}
      maxLength={500}
    />
    <div className={classes.buttons}>
      <Button
        variant="outlined"
        icon={visibility}
        enabled={enabled}
        onPressed={onPreview}
        dataKey="trade-preview-button"
      >
        Önizle
      </Button>
      <Button type="submit" icon={send} enabled={enabled} dataKey="trade-submit-button">
        Onaya Gönder
      </Button>
    </div>
  </Form>
);
