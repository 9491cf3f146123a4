/*
 * Signs the customer out after maySignOut has agreed; a refusal leaves both the session and the
 * message on the screen as they are. A failed sign-out is reported with the text that
 * customerErrorText makes of it.
 */
import logout from 'icon:logout';
import { customerErrorText } from '~/core/network/CustomerApiException';
import { useAppContext } from '~/core/router';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { maySignOut } from '~/features/kept/maySignOut';
import { ListTile } from '~/ui/ListTile';
import { ProgressRing } from '~/ui/ProgressRing';
import { useSave } from '~/ui/saving/useSave';

export function SignOutTile() {
  const context = useAppContext();
  const { container, messenger } = context;
  const { saving: busy, save } = useSave();
  const signOut = async () => {
    if (!(await maySignOut(context))) return;
    // It may speak of a form that goes with the session.
    messenger.hide();
    await save(() => container.read(customerSessionProvider.controller).signOut(), {
      changesData: false,
      failed: customerErrorText,
    });
  };
  // The busy tile has no onTap, so a second tap cannot start another sign-out while one is
  // running.
  return busy ? (
    <ListTile icon={<ProgressRing size={24} stroke={2} />} title="Çıkış yapılıyor" />
  ) : (
    <ListTile icon={logout} title="Çıkış yap" onTap={() => void signOut()} />
  );
}
