/*
 * Lists the latest workshops to join, whatever province is chosen. Unlike its neighbours it keeps
 * its heading when loading fails, and FromDirectory shows the failure text in place of the list.
 */
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Text } from '~/ui/Text';
import { newestProvider } from '../../directory/directoryProviders';
import { DirectoryEntry } from '../../directory/presentation/DirectoryEntry';
import { FromDirectory } from '../../directory/presentation/FromDirectory';
import { SectionTitle } from '../../directory/presentation/SectionTitle';

/**
 * The provider can hold more than this. The showcase fills its gaps from the same list, so a
 * workshop can appear in both.
 */
const SHOWN = 10;

export const NewestSection = () => (
  <>
    <SectionTitle title="Yeni gelen dükkânlar" subtitle="Katılma sırasına göre, en yeni üstte" />
    <FromDirectory source={newestProvider} failure="Dükkânlar yüklenemedi">
      {(newest) =>
        newest.length > 0 ? (
          newest.slice(0, SHOWN).map((business) => <DirectoryEntry key={business.slug} business={business} />)
        ) : (
          <Text color={rvTokens.textSecondary}>Rehberde henüz dükkân yok.</Text>
        )
      }
    </FromDirectory>
  </>
);
