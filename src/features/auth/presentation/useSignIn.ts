import { useEffect } from 'react';
import { useAppContext } from '~/core/router/AppContext';
import { idle } from '~/core/utils/idle';
import { useSave } from '~/ui/saving/useSave';
import type { AuthController } from '../AuthController';
import { authControllerProvider } from '../authControllerProvider';
import { takeAuthError } from './takeAuthError';

/**
 * For a form that signs somebody in. What went wrong is told in the controller's words, or else in those of the form.
 */
export function useSignIn(otherwise: string) {
  const { container, router } = useAppContext();
  const { saving, save } = useSave();
  // Its code comes while they type.
  useEffect(() => void idle().then(() => router.preload('/dashboard')), [router]);
  const signIn = (attempt: (auth: AuthController) => Promise<boolean>, onSignedIn?: () => void) =>
    save(
      async () => {
        const signedIn = await attempt(container.read(authControllerProvider.controller));
        if (!signedIn) throw new Error('not signed in');
      },
      { changesData: false, failed: () => takeAuthError(container) ?? otherwise, onSaved: onSignedIn },
    );
  return { busy: saving, signIn };
}
