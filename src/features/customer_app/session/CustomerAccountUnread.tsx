import cloudOff from 'icon:cloud_off';
import refresh from 'icon:refresh';
import { useSave } from '~/core/data/useSave';
import { customerErrorText } from '~/core/network/CustomerApiException';
import { useAppContext } from '~/core/router';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { customerSessionProvider } from './customerSessionProvider';

/** There is a session, but the account could not be read. */
export function CustomerAccountUnread() {
  const { container } = useAppContext();
  const { saving, save } = useSave();
  const retry = () =>
    save(() => container.read(customerSessionProvider.controller).refresh(), {
      changesData: false,
      failed: customerErrorText,
    });
  return (
    <EmptyState
      icon={cloudOff}
      title="Hesabın okunamadı"
      subtitle="Oturumun duruyor. Bağlantını kontrol edip tekrar dene."
      actionLabel={saving ? 'Deneniyor' : 'Tekrar dene'}
      actionIcon={refresh}
      onAction={retry}
    />
  );
}
