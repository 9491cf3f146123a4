/*
 * Shows a newly set password in a dialog, with one button to copy it and one to close. The
 * password comes in as a prop and is not stored here, so closing the dialog ends its display.
 */
import contentCopy from 'icon:content_copy';
import { useAppContext, useBackGuard, useLayer } from '~/core/router';
import { Button } from '~/ui/Button';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Dialog } from '~/ui/Dialog';
import { Note } from '~/ui/Note';
import classes from './staff.module.css';

interface TemporaryPasswordProps {
  fullName: string;
  password: string;
}

/** The only place where the password ever is: neither "back" nor a tap beside the dialog must lose it. */
export function TemporaryPassword({ fullName, password }: TemporaryPasswordProps) {
  const context = useAppContext();
  const { close } = useLayer();
  // Keeps "back" from closing the layer; the "Tamam" button calls close directly.
  useBackGuard(false);
  // The notice says that something was copied without repeating the password on the page.
  const copy = () => copyWithNotice(context, password, 'Şifre', { notice: 'Şifre kopyalandı.' });
  return (
    <Dialog
      title="Geçici şifre"
      actions={
        <>
          <Button variant="text" icon={contentCopy} onPressed={() => void copy()}>
            Kopyala
          </Button>
          <Button onPressed={() => close()}>Tamam</Button>
        </>
      }
    >
      <p>{fullName} için geçici şifre (bir kez gösterilir):</p>
      <p className={classes.password} data-key="temporary-password">
        {password}
      </p>
      <Note>Personelinize iletin; ilk girişte kendi şifresini belirlesin.</Note>
    </Dialog>
  );
}
