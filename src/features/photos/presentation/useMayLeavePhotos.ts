import { useAppContext } from '~/core/router';
import { confirmDestructive } from '~/core/widgets/confirmDestructive';
import type { PhotoUploads } from './usePhotoUploads';

/** Asks before the page is left with photos that are not sent, and gives up those that failed. */
export function useMayLeavePhotos({ queue, failed, giveUp }: PhotoUploads) {
  const context = useAppContext();

  return async () => {
    const { items, pendingCount, failedCount } = queue;
    if (items.length === 0) return true;
    const shown = failed();
    const sentences = [
      pendingCount > 0 &&
        `${pendingCount} fotoğraf hâlâ gönderiliyor; çıkarsanız gönderim sürer ama bir hata olursa göremezsiniz.`,
      failedCount > 0 && `${failedCount} fotoğraf yüklenemedi; çıkarsanız gönderilmez.`,
    ];
    const message = sentences.filter(Boolean).join(' ');
    const question = { title: 'Yüklenmemiş fotoğraf var', message, label: 'Yine de Çık' };
    const isSure = await confirmDestructive(context, question);
    if (isSure) giveUp(shown);
    return isSure;
  };
}
