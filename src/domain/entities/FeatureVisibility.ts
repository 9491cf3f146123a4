/*
 * Decides from a workshop's trades which modules it gets, how its quick actions and photo
 * categories are ordered, and whether the start-stop question is shown. The first three go through
 * tradesOf, which looks up the business's categories in the table TRADES; the start-stop question
 * compares the keys directly and prefers the work trades. A workshop that gives no usable hint
 * gets the wider choice of modules, not an empty one. Nothing is stored between calls.
 */
import { enumValues } from '~/core/utils/enums';
import type { BusinessCategoryKey } from '~/domain/enums/businessCategories';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import type { Business } from './Business';

type ModuleKey = 'parts' | 'tasks' | 'vehicle_segment';

interface Trade {
  /** The dashboard's quick action that this trade needs most. */
  readonly quickAction?: string;
  /**
   * Modules of several trades are added together, so leaving one out here hides it only if no
   * other trade of the workshop has it.
   */
  readonly modules: readonly ModuleKey[];
  /** What this trade photographs first, in order. */
  readonly photos: readonly PhotoCategory[];
}

/**
 * Serves both as the full set for trades in the table and as the fallback for a workshop without a
 * known trade.
 */
const ALL: readonly ModuleKey[] = ['parts', 'tasks', 'vehicle_segment'];

/**
 * The Record type makes the compiler ask for an entry whenever a BusinessCategoryKey is added. The
 * order inside photos matters, since it is the order in which they are offered.
 */
const TRADES: Readonly<Record<BusinessCategoryKey, Trade>> = {
  kaportaci: { quickAction: 'add_photo', modules: ALL, photos: ['damage', 'part'] },
  boyaci: { quickAction: 'add_photo', modules: ALL, photos: ['damage', 'part'] },
  mekanik: { quickAction: 'new_vehicle', modules: ALL, photos: ['engine', 'part', 'interior'] },
  oto_elektrik: { quickAction: 'new_vehicle', modules: ALL, photos: ['engine', 'part', 'interior'] },
  motosiklet: { quickAction: 'new_vehicle', modules: ALL, photos: ['engine', 'part', 'interior'] },
  oto_cam: { modules: ALL, photos: ['damage', 'interior'] },
  egzoz: { quickAction: 'new_vehicle', modules: ['tasks', 'vehicle_segment'], photos: ['engine', 'part', 'interior'] },
  klima: { quickAction: 'new_vehicle', modules: ALL, photos: ['engine', 'part', 'interior'] },
  lastik: { quickAction: 'new_vehicle', modules: ALL, photos: ['part'] },
  genel_servis: { quickAction: 'new_vehicle', modules: ALL, photos: ['engine', 'part', 'interior'] },
  oto_yikama: { quickAction: 'new_vehicle', modules: ['tasks', 'vehicle_segment'], photos: ['interior'] },
  oto_kuafor: { quickAction: 'new_vehicle', modules: ['tasks', 'vehicle_segment'], photos: ['interior', 'damage'] },
  pasta_cila: { quickAction: 'new_vehicle', modules: ['tasks', 'vehicle_segment'], photos: ['damage'] },
  ppf: { quickAction: 'new_vehicle', modules: ['tasks', 'vehicle_segment'], photos: ['damage'] },
  seramik_kaplama: { quickAction: 'new_vehicle', modules: ['tasks', 'vehicle_segment'], photos: ['damage'] },
  cam_filmi: { quickAction: 'new_vehicle', modules: ['tasks', 'vehicle_segment'], photos: ['interior'] },
  arac_kaplama: { quickAction: 'new_vehicle', modules: ['tasks', 'vehicle_segment'], photos: ['damage', 'part'] },
  sanziman: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['part', 'engine'] },
  motor_rektifiye: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['engine', 'part'] },
  turbo: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['engine', 'part'] },
  enjektor: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['engine', 'part'] },
  radyator: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['part', 'engine'] },
  amortisor: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['part'] },
  direksiyon: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['part'] },
  lpg: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['engine', 'part'] },
  jant: { quickAction: 'new_vehicle', modules: ['tasks'], photos: ['damage', 'part'] },
  oto_doseme: { quickAction: 'new_vehicle', modules: ['tasks', 'vehicle_segment'], photos: ['interior'] },
  boyasiz_gocuk: { quickAction: 'new_vehicle', modules: ['tasks'], photos: ['damage'] },
  agir_vasita: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['engine', 'part'] },
  aku: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['part'] },
  ecu: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['part'] },
  oto_anahtar: { quickAction: 'new_vehicle', modules: ['tasks'], photos: ['part'] },
  multimedya: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['interior'] },
  kamera_takip: { quickAction: 'new_vehicle', modules: ['parts', 'tasks'], photos: ['interior'] },
  cekici: { quickAction: 'new_vehicle', modules: ['tasks'], photos: ['damage'] },
  yol_yardim: { quickAction: 'new_vehicle', modules: ['tasks'], photos: ['damage', 'part'] },
  ekspertiz: { quickAction: 'new_vehicle', modules: ['tasks'], photos: ['damage', 'engine'] },
  yedek_parca: { quickAction: 'new_vehicle', modules: ['parts'], photos: ['part'] },
  cikma_parca: { quickAction: 'new_vehicle', modules: ['parts'], photos: ['part'] },
  otopark: { quickAction: 'new_vehicle', modules: ['tasks'], photos: ['damage'] },
};

/**
 * Follows the trades' own photos in this order. Part, engine, interior and damage are not here, so
 * they appear only through a trade, or when the workshop has no categories.
 */
const EVERY_TRADE_PHOTOGRAPHS: readonly PhotoCategory[] = [
  'front',
  'rear',
  'rightSide',
  'leftSide',
  'mileage',
  'document',
  'beforeRepair',
  'duringRepair',
  'afterRepair',
  'delivery',
  'other',
];

const START_STOP_TRADES = ['mekanik', 'oto_elektrik', 'genel_servis'];

/**
 * Category keys arrive as plain strings, so they are looked up in a Map: an unknown key gives
 * undefined, and names that objects inherit, such as "constructor", can't match.
 */
const trades: ReadonlyMap<string, Trade> = new Map(Object.entries(TRADES));

/**
 * Unknown keys drop out, and the order of the categories is kept. Two trades may bring the same
 * values, which is why the callers collect them in a Set.
 */
const tradesOf = ({ categories }: Business): Trade[] => categories.flatMap((key) => trades.get(key) ?? []);

/** What a workshop sees of the app, by the trades it practises. */
export const FeatureVisibility = {
  enabledModules(business: Business): ReadonlySet<ModuleKey> {
    // The union of the trades' modules: 'oto_yikama' gives tasks and vehicle_segment, and
    // 'yedek_parca' beside it adds parts.
    const modules = new Set(tradesOf(business).flatMap((trade) => trade.modules));
    // Empty means that no trade was recognised, as each one in the table has at least one module.
    // Everything is opened then, so a new workshop doesn't face an empty app.
    return modules.size > 0 ? modules : new Set(ALL);
  },

  // Goes through the object's name and not through this, so it can also be passed on as a bare
  // function.
  allowsModule: (business: Business, module: ModuleKey): boolean =>
    FeatureVisibility.enabledModules(business).has(module),

  /** All of these actions, those that matter most to the workshop's trades first. */
  quickActionsFor<Action extends string>(business: Business, actions: readonly Action[]): Action[] {
    // Goes trade by trade and picks from the offered actions, so a preferred action that wasn't
    // offered adds nothing. A trade without a quickAction matches none.
    const first = tradesOf(business).flatMap((trade) => actions.filter((action) => action === trade.quickAction));
    // A Set keeps the first place of each value. With add_photo first and plate, add_photo,
    // new_vehicle offered, the result is add_photo, plate, new_vehicle.
    return [...new Set([...first, ...actions])];
  },

  photoCategoriesFor(business: Business): PhotoCategory[] {
    // Without categories the whole enum is returned in its own order. The test is on the list's
    // length, so a key that TRADES doesn't know passes on to the next step and adds no photos of
    // its own.
    if (business.categories.length === 0) return enumValues(PhotoCategory);
    return [...new Set([...tradesOf(business).flatMap((trade) => trade.photos), ...EVERY_TRADE_PHOTOGRAPHS])];
  },

  /** Whether the vehicle form asks about an engine start-stop system. */
  showsStartStop(business?: Business): boolean {
    if (!business) return true;
    // Work trades replace the categories and are not added to them, so a 'mekanik' whose only work
    // trade is 'lastik' is not asked.
    const keys = business.workTrades.length > 0 ? business.workTrades : business.categories;
    // No keys at all means that the question is shown. Otherwise one matching trade is enough:
    // 'lastik' with 'mekanik' shows it, 'lastik' alone doesn't.
    return keys.length === 0 || keys.some((key) => START_STOP_TRADES.includes(key));
  },
};
