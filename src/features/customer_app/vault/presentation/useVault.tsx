import { CustomerApiException } from '~/core/network/CustomerApiException';
import { useAppContext } from '~/core/router';
import type { Rect } from '~/core/utils/Rect';
import { vaultRepositoryProvider } from '~/data/providers/vaultRepositoryProvider';
import { VaultFile } from '~/domain/entities/VaultState';
import type { VaultRepository } from '~/domain/repositories/VaultRepository';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { openShareSheet } from '~/ui/openShareSheet';
import { useCustomerAction } from '../../session/useCustomerAction';
import { vaultErrorText } from '../vaultErrorText';
import { vaultProvider } from '../vaultProvider';
import { VaultImageViewer } from './VaultImageViewer';

/** What can be done with a paper in the vault, one thing at a time. */
export function useVault() {
  const context = useAppContext();
  const { acting: busy, act } = useCustomerAction(vaultRepositoryProvider);
  const looking = { failed: vaultErrorText, changesData: false };
  const download = (vault: VaultRepository, token: string, id: number) =>
    vault.download(token, id).catch((error: unknown) => {
      // Deleted elsewhere, it leaves the list, too.
      const isGone = error instanceof CustomerApiException && error.code === 'not_found';
      if (isGone) context.container.invalidate(vaultProvider);
      throw error;
    });
  return {
    busy,

    view: ({ id, mime, title, kindLabel }: VaultFile) =>
      act(async (vault, token) => ({ message: undefined, content: await download(vault, token, id) }), {
        ...looking,
        onSaved({ content }) {
          const picture = new Blob([content], { type: mime });
          void context.router.show(<VaultImageViewer title={title ?? kindLabel} picture={picture} />);
        },
      }),

    share: (file: VaultFile, origin?: Rect) =>
      act(async (vault, token) => {
        const content = await download(vault, token, file.id);
        const paper = new File([content], VaultFile.fileName(file), { type: file.mime });
        await openShareSheet(context, { file: paper }, origin);
        return { message: undefined };
      }, looking),

    async remove({ id, title, kindLabel }: VaultFile) {
      const isSure = await confirmDestructive(context, {
        title: 'Belge silinsin mi?',
        message: `"${title ?? kindLabel}" kasandan kalıcı olarak silinir. Geri alınamaz.`,
        label: 'Sil',
      });
      if (!isSure || !context.mounted) return;
      await act(async (vault, token) => ({ message: await vault.remove(token, id) }), { failed: vaultErrorText });
    },
  };
}
