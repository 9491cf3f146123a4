/*
 * Joins the endpoint families into one Hono app that answers from a `World` in memory. A request
 * goes through `answerOnce`, then a step that records it and hands the world to the handlers, then
 * for most routes the tagging step, and at last to the family whose route matches. On the way back
 * the caching header is set. Hono runs what matches in the order of registration, so the order of
 * the statements in `begin` is part of its behavior. Backends are kept by world, so callers with
 * the same world share one.
 */
import { Hono } from 'hono';
import { etag } from 'hono/etag';
import { answerOnce } from './answerOnce.ts';
import type { Api } from './api.ts';
import { fingerprint } from './fingerprint.ts';
import { accounts } from './routes/account.ts';
import { appointmentRequests } from './routes/appointmentRequests.ts';
import { auth } from './routes/auth.ts';
import { board } from './routes/board.ts';
import { bookings } from './routes/bookings.ts';
import { boosts } from './routes/boosts.ts';
import { businessApplication } from './routes/businessApplication.ts';
import { cards } from './routes/cards.ts';
import { catalog } from './routes/catalog.ts';
import { closures } from './routes/closures.ts';
import { collections } from './routes/collections.ts';
import { customerAccount } from './routes/customerAccount.ts';
import { customerActivity } from './routes/customerActivity.ts';
import { customerMessages } from './routes/customerMessages.ts';
import { customerNotifications } from './routes/customerNotifications.ts';
import { customerQuotes } from './routes/customerQuotes.ts';
import { customers } from './routes/customers.ts';
import { dashboard } from './routes/dashboard.ts';
import { directory } from './routes/directory.ts';
import { garage } from './routes/garage.ts';
import { garageReminders } from './routes/garageReminders.ts';
import { garageShares } from './routes/garageShares.ts';
import { hardware } from './routes/hardware.ts';
import { intake } from './routes/intake.ts';
import { intelligence } from './routes/intelligence.ts';
import { jobForms } from './routes/jobForms.ts';
import { jobPool } from './routes/jobPool.ts';
import { legal } from './routes/legal.ts';
import { loginSecurity } from './routes/loginSecurity.ts';
import { loyalty } from './routes/loyalty.ts';
import { marketplace } from './routes/marketplace.ts';
import { notifications } from './routes/notifications.ts';
import { onboarding } from './routes/onboarding.ts';
import { orderOps } from './routes/orderOps.ts';
import { orderWork } from './routes/orderWork.ts';
import { parking } from './routes/parking.ts';
import { partRequests } from './routes/partRequests.ts';
import { phoneCodes } from './routes/phoneCodes.ts';
import { photos } from './routes/photos.ts';
import { publicInfo } from './routes/public.ts';
import { push } from './routes/push.ts';
import { quoteOffers } from './routes/quoteOffers.ts';
import { quoteRequests } from './routes/quoteRequests.ts';
import { recognition } from './routes/recognition.ts';
import { referrals } from './routes/referrals.ts';
import { reminders } from './routes/reminders.ts';
import { reports } from './routes/reports.ts';
import { reviews } from './routes/reviews.ts';
import { rewards } from './routes/rewards.ts';
import { roles } from './routes/roles.ts';
import { search } from './routes/search.ts';
import { serviceBook } from './routes/serviceBook.ts';
import { serviceOrders } from './routes/serviceOrders.ts';
import { sharedHistory } from './routes/sharedHistory.ts';
import { shifts } from './routes/shifts.ts';
import { staff } from './routes/staff.ts';
import { suppliers } from './routes/suppliers.ts';
import { supportChats } from './routes/supportChats.ts';
import { supportRequests } from './routes/supportRequests.ts';
import { vehicles } from './routes/vehicles.ts';
import { workshop } from './routes/workshop.ts';
import { workTools } from './routes/workTools.ts';
import { demoWorld, type World } from './world.ts';

/** Every family of endpoints, under "/api". */
const families: Api[] = [
  auth,
  accounts,
  onboarding,
  legal,
  publicInfo,
  catalog,
  intake,
  orderOps,
  orderWork,
  jobForms,
  reminders,
  reports,
  customers,
  vehicles,
  serviceOrders,
  photos,
  recognition,
  sharedHistory,
  parking,
  customerMessages,
  workshop,
  staff,
  shifts,
  collections,
  hardware,
  suppliers,
  rewards,
  reviews,
  cards,
  intelligence,
  closures,
  bookings,
  appointmentRequests,
  marketplace,
  loyalty,
  boosts,
  referrals,
  board,
  roles,
  loginSecurity,
  supportChats,
  supportRequests,
  dashboard,
  notifications,
  quoteRequests,
  quoteOffers,
  jobPool,
  directory,
  customerAccount,
  businessApplication,
  phoneCodes,
  garage,
  garageReminders,
  serviceBook,
  garageShares,
  customerActivity,
  customerQuotes,
  customerNotifications,
  workTools,
  partRequests,
  search,
];

export interface Backend {
  /** Answers a request as the API host would. */
  readonly fetch: (request: Request) => Promise<Response>;
  /**
   * The very records that `fetch` reads and changes, so a caller can prepare them or look at the
   * outcome directly.
   */
  readonly world: World;
}

/** None where there should be some. */
const jsonOf = (request: Request): Promise<unknown> => request.json().catch(() => undefined);

/**
 * The keys are weak: a world that nobody else holds can be collected together with its backend,
 * although the backend refers back to it.
 */
const hosts = new WeakMap<World, Backend>();

/** A stand-in for the API host, with its records in memory: one for each world, which is a new one when absent. */
export function createBackend(world: World = demoWorld()): Backend {
  // `begin` makes a new `answerOnce` wrapper each time. Looking here first gives a second call for
  // the same world the wrapper that is already in use.
  const backend = hosts.get(world) ?? begin(world);
  hosts.set(world, backend);
  return backend;
}

function begin(world: World): Backend {
  const host: Api = new Hono();
  // Registered first, so it surrounds everything below, the push stream and the reply for unknown
  // routes included.
  host.use(async (c, next) => {
    const { pathname, search } = new URL(c.req.url);
    const isJson = c.req.header('Content-Type')?.includes('json');
    // Recorded before any handler runs, so a request that is refused or fails is listed too. The
    // body is read from a clone because it can be read just once and the handler still needs it.
    // JSON that cannot be parsed is recorded as undefined.
    world.requests.push({
      method: c.req.method,
      path: pathname + search,
      headers: c.req.header(),
      body: isJson ? await jsonOf(c.req.raw.clone()) : undefined,
    });
    // Has to come before `next`, since the handlers take their records from the context.
    c.set('world', world);
    await next();
    // Browsers keep the rest on the disk, for anybody to read long after a sign-out. Pictures are asked for without a
    // token.
    const isPublic = pathname.startsWith('/api/public/') && !c.req.header('Authorization');
    // Set after `next`, when there is a reply to put it on. A public path that is asked for with a
    // token gets the header too, as such a reply may depend on who asks.
    if (!isPublic) c.res.headers.set('Cache-Control', 'no-store');
  });
  // Its stream has no end, and so no mark.
  host.route('/api', push);
  // Whoever knows a reply by its mark is told in a word that it still holds.
  host.use(etag({ generateDigest: fingerprint }));
  // Stands outside "/api" and answers in plain text, without touching the records.
  host.get('/up', (c) => c.text('ok'));
  // Where two families match the same method and path, the one further up in the list gets the
  // request first.
  for (const family of families) host.route('/api', family);
  host.notFound((c) => c.json({ message: `The route ${c.req.path} could not be found.` }, 404));
  // Hono may return a reply directly or as a promise; the async function makes it a promise in
  // both cases.
  return { fetch: answerOnce(async (request) => host.fetch(request)), world };
}
