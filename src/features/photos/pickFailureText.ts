import { onlyObject } from '~/core/utils/json';

const DENIED: readonly unknown[] = ['camera_access_denied', 'photo_access_denied'];

/** Why no picture could be had. A phone that refuses gives its error a code. */
export function pickFailureText(error: unknown, source: 'camera' | 'gallery'): string {
  if (!DENIED.includes(onlyObject(error)?.code)) {
    return 'Kamera/galeri açılamadı. Telefonu yeniden başlatıp tekrar deneyin.';
  }
  return source === 'camera'
    ? "Kamera izni verilmedi. Fotoğraf çekmek için Ayarlar > Uygulamalar > Ravelo > İzinler'den kamerayı açın."
    : "Galeri izni verilmedi. Ayarlar > Uygulamalar > Ravelo > İzinler'den fotoğraflara izin verin.";
}
