import { type AppContext, useLayer } from '~/core/router';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';

/** Has the member type the password before what `reason` names; none when they would rather not. */
export async function askPassword({ router }: AppContext, reason: string): Promise<string | undefined> {
  return (await router.show<string>(<PasswordDialog reason={reason} />)) || undefined;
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
