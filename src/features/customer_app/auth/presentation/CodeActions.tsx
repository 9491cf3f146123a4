import classes from '~/features/customer_app/account_forms/accountForm.module.css';
import { Button } from '~/ui/Button';

interface CodeActionsProps {
  busy: boolean;
  onResend: () => void;
  onChangeEmail?: () => void;
}

/** For somebody who waits for a code that does not come. */
export function CodeActions({ busy, onResend, onChangeEmail }: CodeActionsProps) {
  return (
    <div className={classes.row}>
      <Button variant="text" enabled={!busy} onPressed={onResend}>
        Kodu yeniden gönder
      </Button>
      {onChangeEmail && (
        <Button variant="text" enabled={!busy} onPressed={onChangeEmail}>
          E-postayı değiştir
        </Button>
      )}
    </div>
  );
}
