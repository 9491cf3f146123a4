import { useState } from 'react';
import { useAppContext } from '~/core/router';
import { authControllerProvider } from './authControllerProvider';

/** For a button that ends the staff session. The server may take its time: meanwhile the button is busy. */
export function useSignOut() {
  const { container, messenger } = useAppContext();
  const [leaving, setLeaving] = useState(false);
  const signOut = () => {
    setLeaving(true);
    // What was said to this member is nobody else's, and may speak of a form that goes with the session.
    messenger.hide();
    const ended = container.read(authControllerProvider.controller).logout();
    void ended.finally(() => setLeaving(false));
  };
  return { leaving, signOut };
}
