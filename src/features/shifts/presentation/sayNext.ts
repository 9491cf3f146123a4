import type { AppContext } from '~/core/router';
import { type AppSnackType, showAppSnack } from '~/ui/showAppSnack';

/** Waits until what the snack bar says has been read. Whatever is said meanwhile is newer, and takes its place. */
export function sayNext(context: AppContext, message: string, type: AppSnackType): void {
  const { messenger } = context;
  const say = () => {
    if (context.mounted) showAppSnack(context, message, type);
  };
  if (!messenger.state) {
    say();
    return;
  }
  const stop = messenger.listen((snack) => {
    stop();
    if (!snack) say();
  });
}
