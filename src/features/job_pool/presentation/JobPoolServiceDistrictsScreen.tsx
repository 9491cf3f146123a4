import { EditPage } from '~/shared/widgets/EditPage';
import { jobPoolDistrictsProvider } from '../jobPoolProviders';
import { ServiceDistrictsForm } from './ServiceDistrictsForm';

/** From which districts the workshop wants to see leads. */
export function JobPoolServiceDistrictsScreen() {
  return (
    <EditPage title="Havuz Bölgelerim" source={jobPoolDistrictsProvider}>
      {(options) => <ServiceDistrictsForm options={options} />}
    </EditPage>
  );
}
