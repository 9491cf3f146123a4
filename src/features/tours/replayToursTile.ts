/*
 * Describes the settings entry that starts `replayTours`, with its texts, icons and the words it
 * can be searched by.
 */
import replay from 'icon:replay';
import school from 'icon:school';
import type { AppContext } from '~/core/router';
import { replayTours } from './replayTours';

/** For the settings page. */
export const replayToursTile = {
  icon: school,
  title: 'Tanıtımları yeniden izle',
  subtitle: 'Ekran tanıtımları, ekranlar açıldıkça yeniden gösterilir',
  searchText: 'tanıtım turu rehber nasıl kullanılır',
  // `void` drops the promise, so the caller gets nothing to wait for.
  opens: (context: AppContext) => void replayTours(context),
  trailing: replay,
  dataKey: 'settings-replay-tours',
};
