/*
 * Changes the e-mail address in a form of two steps, with `sentTo` deciding which one is shown.
 * First the new address and the current password go out to request codes, and the answer says
 * whether the current address has to confirm too. Then the codes are sent along with the same
 * address, and success leads back to the settings. Both steps share one request state, so they
 * have the same busy flag and error line.
 */
import { useWatch } from '~/core/container';
import { useAppContext, useLayer } from '~/core/router';
import { AccountForm } from '~/features/customer_app/account_forms/AccountForm';
import classes from '~/features/customer_app/account_forms/accountForm.module.css';
import { CodeField } from '~/features/customer_app/account_forms/CodeField';
import { CurrentPasswordField } from '~/features/customer_app/account_forms/CurrentPasswordField';
import { EmailField } from '~/features/customer_app/account_forms/EmailField';
import { presentError } from '~/features/customer_app/account_forms/fieldRules';
import { useAccountRequest } from '~/features/customer_app/account_forms/useAccountRequest';
import { useMailedCode } from '~/features/customer_app/account_forms/useMailedCode';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { accountErrorText } from '../accountErrorText';
import { changeAccount, inAccount } from '../accountSettings';

/** Moves the account to another e-mail address, once codes show that both are the owner's. */
export function CustomerEmailChangeScreen() {
  const context = useAppContext();
  const { container } = context;
  const { leave } = useLayer();
  const current = useWatch(customerSessionProvider, ({ account }) => account?.email);
  const email = useTextController();
  // Held by the screen because its field goes away in the second step, while `resend` still needs
  // the text.
  const password = useTextController();
  const newCode = useTextController();
  const oldCode = useTextController();
  /** Which addresses have been sent a code; none yet when absent. */
  const [sentTo, setSentTo] = useMailedCode(email);
  const { busy, error, setError, send } = useAccountRequest(accountErrorText);

  // Serves the first request and `resend` alike; `onSent` lets the latter add its notice once the
  // codes have been requested.
  const requestCodes = (onSent?: () => void) =>
    void send(
      () =>
        inAccount(container, (settings, token) => settings.requestEmailChange(token, password.text, email.text.trim())),
      (needsOldCode) => {
        // True gives 'both' and two code fields, false gives 'new' and one.
        setSentTo(needsOldCode ? 'both' : 'new');
        // Codes typed before belong to the former request and would otherwise be sent with the
        // next confirmation.
        newCode.text = '';
        oldCode.text = '';
        onSent?.();
      },
    );
  const resend = () => {
    // The password field is not on the page in this step, so the form can't check it and the rule
    // is applied by hand.
    const missing = presentError()(password.text);
    if (!missing) {
      requestCodes(() => showAppSnack(context, 'Yeni kodlar istendi. Önceki kodlar artık geçmez.', 'info'));
      return;
    }
    // The phone has ended the app meanwhile. The password, which is never kept, has its field in the first step.
    setSentTo(undefined);
    // No request goes out here that could bring an error, so this line tells the owner why the
    // first step is back.
    setError(missing);
  };
  const confirm = async () => {
    // Undefined says that no code was asked of the current address, which an empty text would not.
    const fromOldAddress = sentTo === 'both' ? oldCode.text.trim() : undefined;
    // `changeAccount` reads the account again afterwards, so `current` follows the new address.
    const confirmed = await changeAccount(container, (settings, token) =>
      settings.confirmEmailChange(token, newCode.text.trim(), email.text.trim(), fromOldAddress),
    );
    showSaveSuccess(context, confirmed);
  };
  // Goes back to the first step, where the address can be edited again. The typed texts are left
  // as they are; only the step and the old error are reset.
  const changeAddress = () => {
    setSentTo(undefined);
    setError(undefined);
  };

  // One submit button serves both steps: with `sentTo` set it confirms and leaves the page only
  // after success, otherwise it requests codes.
  return (
    <AccountForm
      title="E-posta değiştir"
      onSubmit={() => (sentTo ? void send(confirm, () => leave('/m/hesap/ayarlar')) : requestCodes())}
    >
      <p>Şu anki adres: {current}</p>
      <EmailField controller={email} label="Yeni e-posta" enabled={!sentTo && !busy} />
      {sentTo ? (
        <>
          <p>
            {sentTo === 'both'
              ? 'Yeni adresine ve şu anki adresine birer kod gönderdik. Güvenliğin için ikisi de gerekiyor.'
              : 'Yeni adresine bir kod gönderdik.'}
          </p>
          <CodeField controller={newCode} label="Yeni adrese gelen kod" error="Yeni adrese gelen 6 haneli kodu yaz." />
          {sentTo === 'both' && (
            <CodeField
              controller={oldCode}
              label="Şu anki adrese gelen kod"
              error="Şu anki adrese gelen 6 haneli kodu yaz."
            />
          )}
        </>
      ) : (
        <CurrentPasswordField controller={password} />
      )}
      <ErrorLine text={error} />
      <Button type="submit" busy={busy}>
        {sentTo ? 'Onayla' : 'Kod gönder'}
      </Button>
      {sentTo && (
        <div className={classes.row}>
          <Button variant="text" enabled={!busy} onPressed={resend}>
            Kodları yeniden gönder
          </Button>
          <Button variant="text" enabled={!busy} onPressed={changeAddress}>
            Adresi değiştir
          </Button>
        </div>
      )}
    </AccountForm>
  );
}
