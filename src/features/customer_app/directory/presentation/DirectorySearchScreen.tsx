/*
 * Searches the directory for a word within the customer's province and shows the finds as one
 * plain group, without the chips and filter bar of the list page. The province is watched from
 * shared state and handed to the search provider together with the word.
 */
import searchOff from 'icon:search_off';
import { useWatch } from '~/core/container';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Scaffold } from '~/ui/Scaffold';
import { customerCityProvider } from '../../place/CustomerCityController';
import { directorySearchProvider } from '../directorySearchProvider';
import { groupOf } from '../directorySections';
import { BusinessList } from './BusinessList';
import { FromDirectory } from './FromDirectory';

/** What a word finds in the chosen province, which nobody changes while this page lies on top. */
export function DirectorySearchScreen({ q }: { q: string }) {
  const city = useWatch(customerCityProvider);
  return (
    <Scaffold title={`"${q}"`} contentWidth={640}>
      <FromDirectory source={directorySearchProvider({ q, city })} failure="Arama yapılamadı">
        {(found) => (found.length > 0 ? <BusinessList rows={groupOf(found)} /> : <NothingFound city={city} />)}
      </FromDirectory>
    </Scaffold>
  );
}

/**
 * Without a chosen province the subtitle names no place and just suggests another word.
 */
const NothingFound = ({ city }: { city?: string }) => (
  <EmptyState
    icon={searchOff}
    title="Bu ad ya da işle dükkân bulunamadı"
    subtitle={city ? `${city} içinde bulunamadı. Başka bir kelimeyle dene.` : 'Başka bir kelimeyle dene.'}
  />
);
