import { useState } from 'react';
import { useAppContext } from '~/core/router';
import { maySignOut } from '~/features/kept/maySignOut';
import { authControllerProvider } from './authControllerProvider';

/** For a button that ends the staff session. The server may take its time: meanwhile the button is busy. */
export function useSignOut() {
  const context = useAppContext();
  const [leaving, setLeaving] = useState(false);
  const leave = async () => {
    if (!(await maySignOut(context))) return;
    // What was said to this member is nobody else's, and may speak of a form that goes with the session.
    context.messenger.hide();
    await context.container.read(authControllerProvider.controller).logout();
  };
  const signOut = () => {
    setLeaving(true);
    void leave().finally(() => setLeaving(false));
  };
  return { leaving, signOut };
}
