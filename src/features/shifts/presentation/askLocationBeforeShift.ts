import type { AppContext } from '~/core/router';
import { attempt } from '~/core/utils/attempt';
import { platform } from '~/platform';
import { showLocationDisclosure } from '~/shared/widgets/showLocationDisclosure';
import { showAppSnack } from '~/ui/showAppSnack';

/** Explains what a shift does with the location before the phone asks for it. The shift begins whatever comes of it. */
export async function askLocationBeforeShift(context: AppContext): Promise<void> {
  await attempt(() => ask(context), '[Vardiya] konum izni sorulamadı: ');
}

async function ask(context: AppContext): Promise<void> {
  const { location } = platform;
  if (!(await location.isEnabled()) || (await location.permission()) !== 'denied' || !context.mounted) return;
  if (await showLocationDisclosure(context)) {
    await location.requestPermission();
  } else if (context.mounted) {
    const message = "Konum paylaşılmadan devam ediliyor. İzni bir sonraki İş Başı'nda verebilirsiniz.";
    showAppSnack(context, message, 'info');
  }
}
