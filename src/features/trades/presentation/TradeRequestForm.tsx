import send from 'icon:send';
import visibility from 'icon:visibility';
import { Button } from '~/ui/Button';
import type { TextController } from '~/ui/form/TextController';
import { Stack } from '~/ui/Stack';
import { TextField } from '~/ui/TextField';
import classes from './trades.module.css';

interface TradeRequestFormProps {
  note: TextController;
  enabled: boolean;
  onPreview: () => void;
  onSubmit: () => void;
}

export const TradeRequestForm = ({ note, enabled, onPreview, onSubmit }: TradeRequestFormProps) => (
  <Stack>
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
      <Button icon={send} enabled={enabled} onPressed={onSubmit} dataKey="trade-submit-button">
        Onaya Gönder
      </Button>
    </div>
  </Stack>
);
