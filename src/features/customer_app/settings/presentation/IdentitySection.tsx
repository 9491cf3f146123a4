/*
 * Shows whether the customer's account is tied to a business account and offers the opposite step.
 * Linking asks for the business password in a dialog, while unlinking happens straight from the
 * button. Both report with the message that the server sent, and both invalidate
 * `identitiesProvider`, so the tile is drawn from the server's new answer and not from a guess
 * made here.
 */
import storefront from 'icon:storefront';
import { useAppContext } from '~/core/router';
import { presentError } from '~/features/customer_app/account_forms/fieldRules';
import { AccountPart } from '~/features/customer_app/session/AccountPart';
import { Button } from '~/ui/Button';
import { ListTile } from '~/ui/ListTile';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { identitiesProvider, inAccount } from '../accountSettings';
import { ask } from './ask';
import { useAccountAction } from './useAccountAction';

/** Ties the vehicle owner's account to the one that the same person has at a workshop. */
export function IdentitySection() {
  const context = useAppContext();
  const { container } = context;
  const { busy, run } = useAccountAction();

  // There is no dialog here, so `run` takes its place: it keeps the button busy, shows the
  // returned message and reports a failure. The provider is invalidated only once the server has
  // agreed.
  const unlink = () =>
    void run(async () => {
      const { message } = await inAccount(container, (settings, token) => settings.unlinkIdentity(token, 'business'));
      container.invalidate(identitiesProvider);
      return message;
    });
  const link = () =>
    ask(context, {
      title: 'İşletme hesabını bağla',
      message: 'Aynı e-postayla açtığın işletme hesabının şifresini gir.',
      answers: [
        {
          label: 'İşletme hesabı şifresi',
          isPassword: true,
          autoComplete: 'current-password',
          validator: presentError('Şifreyi yaz.'),
        },
      ],
      label: 'Bağla',
      async send(password = '') {
        // A rejection leaves the dialog open with its error, so a mistyped password can be tried
        // again.
        const linked = await inAccount(container, (settings, token) =>
          settings.linkIdentity(token, 'business', password),
        );
        return linked.message;
      },
      // Runs as soon as the server has agreed, even if the dialog is gone by then. Doing this
      // after awaiting `ask` instead could miss a link that was made behind a closed dialog.
      onDone(message) {
        showSaveSuccess(context, message);
        container.invalidate(identitiesProvider);
      },
    });

  // The name can be missing although the accounts are linked, so it is `businessLinked` that picks
  // the tile and the name only fills its title.
  return (
    <AccountPart source={identitiesProvider} failure="Bağlı hesaplar yüklenemedi">
      {({ businessLinked, businessName }) =>
        businessLinked ? (
          <ListTile
            icon={storefront}
            title={businessName ?? 'İşletme hesabı'}
            subtitle="Aynı kişi olduğun işletme hesabıyla bağlı."
            trailing={
              <Button variant="text" busy={busy} onPressed={unlink}>
                Bağı kaldır
              </Button>
            }
          />
        ) : (
          <ListTile
            icon={storefront}
            title="İşletme hesabı bağlı değil"
            subtitle="Dükkânın varsa, aynı e-postayla açtığın işletme hesabının şifresiyle bağlayabilirsin."
            trailing={
              <Button variant="text" onPressed={() => void link()}>
                Bağla
              </Button>
            }
          />
        )
      }
    </AccountPart>
  );
}
