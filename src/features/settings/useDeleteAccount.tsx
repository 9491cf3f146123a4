/*
 * Asks for the password in a dialog and passes it on to `deleteAccount`, with `useSave` around the
 * call to report progress and failure.
 */
import { useAppContext } from '~/core/router';
import { StateError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { deleteAccount } from '~/features/auth/deleteAccount';
import { useSave } from '~/ui/saving/useSave';
import { DeleteAccountDialog } from './presentation/DeleteAccountDialog';

/**
 * The text of a `StateError` stands alone; any other error is introduced by the sentence that the
 * account could not be deleted.
 */
const failure = (error: unknown) =>
  error instanceof StateError ? errorText(error) : `Hesap silinemedi. ${errorText(error)}`;

/** Deletes the member's own account, once he has said so with his password. The words for it outlive the session. */
export function useDeleteAccount() {
  const { container, router, messenger } = useAppContext();
  const { saving: deleting, save } = useSave();
  const ask = () => {
    const write = async (password: string) => {
      const farewell = await deleteAccount(container, password);
      // Runs only after the deletion has succeeded; without a farewell text the standard sentence
      // is shown.
      messenger.show({ content: farewell ?? 'Hesabınız silindi.', durationMs: 8_000 });
    };
    return router.show<string>(<DeleteAccountDialog />, (password) =>
      save(() => write(password), { changesData: false, failed: failure }),
    );
  };
  return { deleting, deleteAccount: ask };
}
