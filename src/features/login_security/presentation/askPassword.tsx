import { type AppContext, useLayer } from '~/core/router';
import type { Accept } from '~/core/router/AppRouter';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';

/** Has the member type the password before what `reason` names. Without one, nothing happens. */
export function askPassword({ router }: AppContext, reason: string, accept: Accept<string>): void {
  void router.show<string>(<PasswordDialog reason={reason} />, async (password) => !password || accept(password));
}

function PasswordDialog({ reason }: { reason: string }) {
  const { close } = useLayer<string>();
  const password = useTextController();
  return (
    <Dialog
      title={`${reason} için şifreniz`}
      actions={
        <>
          <Button variant="text" onPressed={() => close()}>
            Vazgeç
          </Button>
          <Button onPressed={() => close(password.text)} dataKey="security-password-confirm">
            Kapat
          </Button>
        </>
      }
    >
      <TextField
        controller={password}
        label="Mevcut şifre"
        obscure
        autoFocus
        name="password"
        autoComplete="current-password"
        enterKeyHint="done"
        onSubmitted={close}
        dataKey="security-current-password"
      />
    </Dialog>
  );
}
