/*
 * Draws the dashboard's shortcut tiles from one table of looks and destinations.
 * `FeatureVisibility` picks the keys that suit the business, `QuickActions` takes out the one that
 * needs the right to create, and a tap hands the router to the `run` of that entry.
 */
import bolt from 'icon:bolt';
import group from 'icon:group';
import notificationsActive from 'icon:notifications_active';
import photoCamera from 'icon:photo_camera';
import search from 'icon:search';
import send from 'icon:send';
import { type AppRouter, useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { type AccentColor, SignalColor } from '~/core/theme/SignalColor';
import type { Business } from '~/domain/entities/Business';
import { FeatureVisibility } from '~/domain/entities/FeatureVisibility';
import { RvActionGrid } from '~/shared/widgets/RvActionGrid';
import { RvIconActionTile } from '~/shared/widgets/RvIconActionTile';

interface QuickAction {
  readonly label: string;
  readonly icon: string;
  readonly color: AccentColor;
  /**
   * Gets the router as an argument, since the table is built when the module loads, where the
   * `useRouter` hook cannot be called.
   */
  readonly run: (router: AppRouter) => void;
  readonly dataKey?: string;
}

/**
 * Both take a location now and a router later. In the table `plate_search` and `notify_customer`
 * use `go`, the others `push`, whose result is dropped with `void`.
 */
const opens = (location: string) => (router: AppRouter) => void router.push(location);
const goesTo = (location: string) => (router: AppRouter) => router.go(location);

/**
 * `satisfies` checks each entry but keeps the exact keys, from which `KEYS` takes its type.
 * Annotated as a `Record<string, QuickAction>`, the table would lose them to plain `string`.
 */
const ACTIONS = {
  new_vehicle: {
    label: 'Hızlı Kabul',
    icon: bolt,
    color: SignalColor.orange,
    run: opens('/intake?kamera=1'),
    dataKey: 'quick-intake',
  },
  plate_search: { label: 'Plaka Ara', icon: search, color: SignalColor.blue, run: goesTo('/vehicles') },
  add_photo: { label: 'Fotoğraf Ekle', icon: photoCamera, color: SignalColor.green, run: opens('/photos/capture') },
  customers: { label: 'Müşteriler', icon: group, color: rvTokens.textPrimary, run: opens('/customers') },
  recall: { label: 'Geri Çağırma', icon: notificationsActive, color: SignalColor.amber, run: opens('/reminders') },
  notify_customer: {
    label: 'Müşteriye Bildir',
    icon: send,
    color: SignalColor.blue,
    run: goesTo('/orders?durum=ready'),
  },
} satisfies Record<string, QuickAction>;

/**
 * `Object.keys` is typed as `string[]`, hence the cast. The keys come in the order in which the
 * table lists them.
 */
const KEYS = Object.keys(ACTIONS) as (keyof typeof ACTIONS)[];

/** Room for the icon and two lines of text. */
const ROW_HEIGHT = 'calc(72px + 2 * 1.5 * 0.8125rem)';

/** What people do most, the trade's own work first. */
export function QuickActions({ business, mayCreate }: { business: Business; mayCreate: boolean }) {
  const router = useRouter();
  // `mayCreate` matters to `new_vehicle` alone; the other keys pass whatever it is.
  const keys = FeatureVisibility.quickActionsFor(business, KEYS).filter((key) => mayCreate || key !== 'new_vehicle');
  return (
    <RvActionGrid spacing={10} rowHeight={ROW_HEIGHT} dataKey="dashboard-quick-actions">
      {keys.map((key) => {
        // `run` is taken out so that only the look is spread onto the tile. The annotation lets
        // entries without a `dataKey` through as well.
        const { run, ...look }: QuickAction = ACTIONS[key];
        return <RvIconActionTile key={key} {...look} iconSize={30} onTap={() => run(router)} />;
      })}
    </RvActionGrid>
  );
}
