import type { Container } from '~/core/container';
import { lookFirst, seekAmong } from '~/core/data/lookFirst';
import { newEachWish } from '~/core/data/newEachWish';
import { vaultRepositoryProvider } from '~/data/providers/vaultRepositoryProvider';
import { VaultFile } from '~/domain/entities/VaultState';
import type { VaultUpload } from '~/domain/repositories/VaultRepository';
import { asCustomerOf } from '../session/asCustomerOf';
import { vaultProvider } from './vaultProvider';

const inVault = asCustomerOf(vaultRepositoryProvider);

/** For the sheet that adds a paper: gives what to tell the customer. */
export function newVaultFile(container: Container): (paper: VaultUpload) => Promise<string> {
  const seek = seekAmong<VaultUpload, VaultFile>({
    known: () => container.read(vaultProvider).value?.files,
    load: () => inVault(container, async (vault, token) => (await vault.list(token)).files),
    isOf: (file, { title, isPdf }) => file.title === title && VaultFile.isImage(file) !== isPdf,
  });
  const upload = (paper: VaultUpload) => inVault(container, (vault, token) => vault.upload(token, paper));
  return newEachWish(
    lookFirst(upload, (paper) => {
      const find = seek(paper);
      return async () => (await find()) && 'Belge kasana eklendi.';
    }),
  );
}
