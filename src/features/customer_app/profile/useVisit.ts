/*
 * Gives a workshop's page its outward actions: calling, chatting and showing the way. Each one
 * records an event for the slug first and then hands a link to the platform.
 */
import { useAppContext } from '~/core/router';
import { dialled } from '~/core/utils/phoneNumbers';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { directoryRepositoryProvider } from '~/data/providers/directoryRepositoryProvider';
import type { DirectoryEvent } from '~/domain/repositories/DirectoryRepository';
import { platform } from '~/platform';
import { showAppSnack } from '~/ui/showAppSnack';

/** What somebody does on a workshop's page. The workshop hears how often, never who. */
export function useVisit(slug: string) {
  const context = useAppContext();
  // The result is not waited for, so recording never holds up the link.
  const record = (event: DirectoryEvent, channel?: string) =>
    void context.container.read(directoryRepositoryProvider).recordEvent(slug, event, channel);
  const open = async (link: string) => {
    // A failed launch counts as not opened, so one notice covers both. It is skipped when the page
    // is gone by then.
    const isOpen = await platform.urlLauncher.open(link).catch(() => false);
    if (!isOpen && context.mounted) showAppSnack(context, 'Bu bağlantı açılamadı.', 'info');
  };
  return {
    record,
    call(phone: string) {
      record('contact', 'phone');
      void open(`tel:${dialled(phone)}`);
    },
    chat(number: string) {
      record('contact', 'whatsapp');
      void open(WhatsAppUtils.chatUri(number));
    },
    showWay(link: string) {
      record('directions');
      void open(link);
    },
  };
}
