import { useState } from 'react';
import { useContainer } from '~/core/container';
import { authControllerProvider } from './authControllerProvider';

/** For a button that ends the staff session. The server may take its time: meanwhile the button is busy. */
export function useSignOut() {
  const container = useContainer();
  const [leaving, setLeaving] = useState(false);
  const signOut = () => {
    setLeaving(true);
    const ended = container.read(authControllerProvider.controller).logout();
    void ended.finally(() => setLeaving(false));
  };
  return { leaving, signOut };
}
