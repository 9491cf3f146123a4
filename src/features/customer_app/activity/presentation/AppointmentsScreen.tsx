import event from 'icon:event';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { appointmentsProvider } from '../activityProviders';
import { AppointmentCard } from './AppointmentCard';
import { CustomerListPage } from './CustomerListPage';

export function AppointmentsScreen() {
  return (
    <CustomerListPage
      title="Randevularım"
      heading="Randevuların burada durur"
      source={appointmentsProvider}
      failure="Randevular yüklenemedi"
      empty={
        <EmptyState
          icon={event}
          title="Henüz randevun yok"
          subtitle={'Takvimi açık bir dükkânın sayfasından "Randevu al" ile saat seçebilirsin.'}
        />
      }
    >
      {(appointment) => <AppointmentCard key={appointment.id} appointment={appointment} />}
    </CustomerListPage>
  );
}
