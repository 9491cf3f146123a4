import { useAppContext, useBackGuard, useLayer } from '~/core/router';
import { confirmDestructive } from '~/core/widgets/confirmDestructive';
import type { PhotoUploads } from './usePhotoUploads';

/**
 * Asks before the page is left with photos that are not sent, and gives up those that failed. What comes back asks the same,
 * for a button that leads elsewhere.
 */
export function useUnsentPhotosGuard({ queue, giveUpFailed }: PhotoUploads) {
  const context = useAppContext();
  const page = useLayer();
  const { pendingCount, failedCount } = queue;
  const isAllSent = pendingCount + failedCount === 0;

  const mayLeave = async () => {
    if (isAllSent) return true;
    const sentences = [
      pendingCount > 0 &&
        `${pendingCount} fotoğraf hâlâ gönderiliyor; çıkarsanız gönderim sürer ama bir hata olursa göremezsiniz.`,
      failedCount > 0 && `${failedCount} fotoğraf yüklenemedi; çıkarsanız gönderilmez.`,
    ];
    const message = sentences.filter(Boolean).join(' ');
    const question = { title: 'Yüklenmemiş fotoğraf var', message, label: 'Yine de Çık' };
    const isSure = await confirmDestructive(context, question);
    if (isSure) giveUpFailed();
    return isSure;
  };
  useBackGuard(isAllSent, async () => {
    if (await mayLeave()) page.leave('/dashboard');
  });
  return mayLeave;
}
