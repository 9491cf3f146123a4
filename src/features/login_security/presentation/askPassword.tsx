/*
 * Opens a dialog with a single password field and hands what was typed to the caller's `accept`.
 * The confirm button and the field's submit both end in the layer's `close`, whose value the
 * router passes to the callback below.
 */
import { type AppContext, useLayer } from '~/core/router';
import type { Accept } from '~/core/router/AppRouter';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';

/** Has the member type the password before what `reason` names. Without one, nothing happens. */
export function askPassword({ router }: AppContext, reason: string, accept: Accept<string>): void {
  // An `undefined` or empty password gives `true` without calling `accept`; otherwise the router
  // gets whatever `accept` returns, or a promise of it.
  void router.show<string>(<PasswordDialog reason={reason} />, async (password) => !password || accept(password));
}

function PasswordDialog({ reason }: { reason: string }) {
  // `close` is typed for a string, the same type `show` was given, so the typed text is the
  // layer's result.
  const { close } = useLayer<string>();
  const password = useTextController();
  return (
    <ConfirmDialog
      title={`${reason} için şifreniz`}
      confirmLabel="Kapat"
      onConfirmed={() => close(password.text)}
      confirmKey="security-password-confirm"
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
    </ConfirmDialog>
  );
}
