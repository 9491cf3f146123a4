import { useState } from 'react';
import { useAppContext } from '~/core/router';
import { attempt } from '~/core/utils/attempt';
import { loadMemberWork } from '~/features/providers/loadMemberWork';
import { maySignOut } from '~/features/providers/maySignOut';
import { authControllerProvider } from './authControllerProvider';

/** For a button that ends the staff session. The server may take its time: meanwhile the button is busy. */
export function useSignOut() {
  const context = useAppContext();
  const { container, messenger } = context;
  const [leaving, setLeaving] = useState(false);
  const leave = async () => {
    const works = (await attempt(loadMemberWork, '[Auth] bekleyen işler okunamadı: ')) ?? [];
    const isAgreed = await maySignOut(
      context,
      works.map(({ controller }) => container.read(controller)),
    );
    if (!isAgreed) return;
    // What was said to this member is nobody else's, and may speak of a form that goes with the session.
    messenger.hide();
    await container.read(authControllerProvider.controller).logout();
  };
  const signOut = () => {
    setLeaving(true);
    void leave().finally(() => setLeaving(false));
  };
  return { leaving, signOut };
}
