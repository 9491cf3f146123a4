/*
 * Builds a function that says whether the page may be left, asking first if photos are still
 * pending or have failed. It counts when called, not when rendered, so the answer fits the queue
 * at that moment.
 */
import { useAppContext } from '~/core/router';
import { joined } from '~/core/utils/joined';
import { confirmDestructive } from '~/ui/confirmDestructive';
import type { PhotoUploads } from './usePhotoUploads';

/** Asks before the page is left with photos that are not sent, and gives up those that failed. */
export function useMayLeavePhotos({ shown, failed, giveUp }: PhotoUploads) {
  const context = useAppContext();

  return async () => {
    // Fixed before the question is asked: a photo that fails while the dialog is open was not
    // named in it, so giveUp does not drop it but has it tried again.
    const lost = failed();
    const failedCount = lost.length;
    const pendingCount = shown().length - failedCount;
    if (pendingCount + failedCount === 0) return true;
    const sentences = [
      pendingCount > 0 &&
        `${pendingCount} fotoğraf hâlâ gönderiliyor; çıkarsanız gönderim sürer ama bir hata olursa göremezsiniz.`,
      failedCount > 0 && `${failedCount} fotoğraf yüklenemedi; çıkarsanız gönderilmez.`,
    ];
    const message = joined(sentences, ' ');
    const question = { title: 'Yüklenmemiş fotoğraf var', message, label: 'Yine de Çık' };
    const isSure = await confirmDestructive(context, question);
    if (isSure) giveUp(lost);
    return isSure;
  };
}
