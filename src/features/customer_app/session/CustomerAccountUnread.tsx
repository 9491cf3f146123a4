/*
 * Tells a signed-in customer that the account could not be read and lets them try again; the
 * button's label follows the attempt while it runs.
 */
import cloudOff from 'icon:cloud_off';
import refresh from 'icon:refresh';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { useRereadAccount } from './useRereadAccount';

/** There is a session, but the account could not be read. */
export function CustomerAccountUnread() {
  const { reading, reread } = useRereadAccount();
  return (
    <EmptyState
      icon={cloudOff}
      title="Hesabın okunamadı"
      subtitle="Oturumun duruyor. Bağlantını kontrol edip tekrar dene."
      actionLabel={reading ? 'Deneniyor' : 'Tekrar dene'}
      actionIcon={refresh}
      onAction={reread}
    />
  );
}
