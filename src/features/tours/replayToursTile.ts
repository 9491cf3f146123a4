import replay from 'icon:replay';
import school from 'icon:school';
import type { AppContext } from '~/core/router';
import { replayTours } from './replayTours';

/** For the settings page. */
export const replayToursTile = {
  icon: school,
  title: 'Tanıtımları yeniden izle',
  subtitle: 'Ekran tanıtımları, ekranlar açıldıkça yeniden gösterilir',
  opens: (context: AppContext) => void replayTours(context),
  trailing: replay,
  dataKey: 'settings-replay-tours',
};
