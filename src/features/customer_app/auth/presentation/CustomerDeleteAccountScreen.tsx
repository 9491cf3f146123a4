import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { AccountForm } from '~/features/customer_app/account_forms/AccountForm';
import classes from '~/features/customer_app/account_forms/accountForm.module.css';
import { CodeField } from '~/features/customer_app/account_forms/CodeField';
import { CurrentPasswordField } from '~/features/customer_app/account_forms/CurrentPasswordField';
import { useAccountRequest } from '~/features/customer_app/account_forms/useAccountRequest';
import { useMailedCode } from '~/features/customer_app/account_forms/useMailedCode';
import { withCustomerToken } from '~/features/customer_app/session/withCustomerToken';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { showAppSnack } from '~/ui/showAppSnack';
import { deleteAccount } from '../deleteAccount';
import { CodeActions } from './CodeActions';

/** Deletes a vehicle owner's account for good. */
export function CustomerDeleteAccountScreen() {
  const context = useAppContext();
  const { container, router } = context;
  const password = useTextController();
  const code = useTextController();
  /** The server's words about the code that it has sent. */
  const [sent, setSent] = useMailedCode();
  const { busy, error, send } = useAccountRequest();
  const accounts = container.read(customerAccountRepositoryProvider);

  const requestCode = () =>
    void send(
      () => withCustomerToken(container, (token) => accounts.requestDeleteCode(token), { orLocked: true }),
      ({ message }) => setSent(message),
    );
  const remove = () => deleteAccount(container, code.text.trim(), password.text);
  const leave = () => {
    showAppSnack(context, 'Hesabın silindi.', 'info');
    router.go('/m');
  };

  return (
    <AccountForm title="Hesabı sil" onSubmit={() => (sent === undefined ? requestCode() : void send(remove, leave))}>
      <p>
        Hesabın; garajın, favorilerin, bildirimlerin ve oturumlarınla birlikte silinir. Gelecekteki randevuların iptal
        edilir. Bu işlem geri alınamaz.
      </p>
      <p>Yazdığın yorumlar hesaptan bağımsızdır ve silinmez; kaldırmak istersen önce Yorumlarım'dan kaldır.</p>
      <div className={classes.row}>
        <Button variant="text" onPressed={() => router.push('/m/yorumlarim')}>
          Yorumlarım
        </Button>
      </div>
      <p>Onay için e-postana kod gönderiyoruz.</p>
      {sent !== undefined && (
        <>
          <p role="status">{sent}</p>
          <CurrentPasswordField controller={password} />
          <CodeField controller={code} />
        </>
      )}
      <ErrorLine text={error} />
      <Button type="submit" color={SignalColor.darkRed} enabled={!busy}>
        {sent === undefined ? 'Onay kodu gönder' : 'Hesabımı kalıcı olarak sil'}
      </Button>
      {sent !== undefined && <CodeActions busy={busy} onResend={requestCode} />}
    </AccountForm>
  );
}
