import { fold } from '../../src/core/utils/fold.ts';
import { businessCategoryLabel } from '../../src/domain/enums/businessCategories.ts';
import { api, body, type Call, data, query, refuse } from '../api.ts';
import { hasRoomToday, OWN_SLUG, settingsOf } from '../bookingCalendar.ts';
import { between, oneOf, optional, text, wholeBetween } from '../fields.ts';
import { inDays, today } from '../figures.ts';
import { drawAdvert, drawPicture, drawWorkshop, image } from '../pictures.ts';
import { publicReviews, ratingOf } from '../publicReviews.ts';
import type { ListedWorkshop } from '../seeds/directory.ts';
import { workshopPage } from '../seeds/workshopPages.ts';
import { writtenReviews } from '../seeds/writtenReviews.ts';
import { nextId } from '../world.ts';
import { REASON_LABELS } from './closures.ts';

const CAMPAIGNS = [
  {
    trades: ['mekanik', 'genel_servis'],
    title: 'Kış bakımı',
    text: 'Yağ, filtre ve antifriz birlikte; işçilik dahil.',
    previous_price: 4_200,
  },
  {
    trades: ['lastik', 'jant'],
    title: 'Dört lastiğe bir balans',
    text: 'Dört lastik değişiminde rot-balans bizden.',
    previous_price: null,
  },
  {
    trades: ['oto_yikama', 'oto_kuafor', 'pasta_cila'],
    title: 'Detaylı temizlik',
    text: 'İç ve dış temizlik, pasta ve koruma bir günde.',
    previous_price: 2_750.5,
  },
  {
    trades: ['aku', 'oto_elektrik'],
    title: 'Ücretsiz akü ölçümü',
    text: 'Aküsü ve şarjı zayıf olanı yolda kalmadan söyleriz.',
    previous_price: null,
  },
];
/** What people call the work that a trade does. */
const SERVICES: Record<string, string> = {
  mekanik: 'fren balata disk triger debriyaj motor yağ bakım',
  genel_servis: 'periyodik bakım yağ filtre balata muayene',
  lastik: 'lastik jant rot balans',
  aku: 'akü şarj marş',
  oto_elektrik: 'akü şarj dinamosu marş far',
  boyaci: 'boya rötuş çizik',
  kaportaci: 'kaporta göçük tampon çamurluk',
  klima: 'klima gazı kompresör',
  sanziman: 'şanzıman vites debriyaj',
};
const PAGE = 10;

const cover = (c: Call, { number, basic_listing }: ListedWorkshop) => {
  const url = new URL(`/api/public/pictures/${number}`, c.req.url).href;
  return basic_listing || Number(number) % 6 === 1 ? null : { url, thumb: url };
};

export const show = (c: Call) => (workshop: ListedWorkshop) => ({
  ...workshop,
  ...(workshop.slug === OWN_SLUG && ratingOf(c.var.world)),
  cover_photo: cover(c, workshop),
});

const inCity = (c: Call, city: unknown) =>
  c.var.world.listedWorkshops.filter((workshop) => !city || workshop.city === city);

const bySlug = (c: Call, slug: string) =>
  c.var.world.listedWorkshops.find((workshop) => workshop.slug === slug) ??
  refuse(404, 'Bu işletme rehberde bulunamadı.');

/** What the demo workshop's customers say stands in its own list, too. */
function reviewsOf(c: Call, { slug, number, rating_count, rating_avg }: ListedWorkshop) {
  if (slug !== OWN_SLUG) return writtenReviews(Number(number), Number(rating_count), Number(rating_avg ?? 4));
  return publicReviews(c.var.world).map(({ id, rating, customer_name, comment, reply_text, published_at, badge }) => {
    return { id, rating, customer_name, comment, reply_text, published_at, badge };
  });
}

function detail(c: Call, workshop: ListedWorkshop) {
  const shown = show(c)(workshop);
  if (workshop.basic_listing) return { field_unclaimed: true, ...shown };
  const picture = (motif: string) => new URL(`/api/public/pictures/${workshop.number}/${motif}`, c.req.url).href;
  const facade = cover(c, workshop)?.url;
  const takesBookings = Number(workshop.number) % 2 === 0 && settingsOf(c).enabled;
  return {
    ...shown,
    ...workshopPage(workshop, picture),
    photos: facade ? [facade, picture('front'), picture('after_repair')] : [],
    reviews: reviewsOf(c, workshop).slice(0, 6),
    booking: { enabled: takesBookings },
    availability: takesBookings && hasRoomToday(c, workshop) ? 'Bugün yer var' : null,
    closure: workshop.slug === OWN_SLUG ? nextClosure(c) : null,
  };
}

/** The demo workshop's own calendar says when it is closed. Its note about that is not for everybody. */
function nextClosure(c: Call) {
  const [next] = c.var.world.closures
    .filter(({ business_id, ends_on }) => business_id === 1 && ends_on >= today().toString())
    .toSorted((a, b) => (a.starts_on < b.starts_on ? -1 : 1));
  if (!next) return null;
  const { starts_on, ends_on, public_reason } = next;
  return { starts_on, ends_on, label: REASON_LABELS[public_reason] };
}

function siteOf(c: Call, slug: string) {
  const members = c.var.world.listedWorkshops.filter(
    ({ industrial_site }) => (industrial_site as { slug?: string } | null)?.slug === slug,
  );
  const [first] = members;
  if (!first) return undefined;
  const { name } = first.industrial_site as { name: string };
  return {
    slug,
    name,
    city: first.city,
    district: first.district,
    address: `${name}, ${first.district}, ${first.city}`,
    description: 'Girişteki şemada her bloğun dükkânları yazar. Pazar günleri site kapısı kapalıdır.',
    member_count: members.length,
    categories: [...new Set(members.flatMap(({ categories }) => categories))],
    members,
  };
}

/** What vehicle owners see without signing in. */
export const directory = api()
  .get('/public/businesses', (c) => {
    const { il, ilce, kategori, emergency } = c.req.query();
    const listed = inCity(c, il).filter(
      (workshop) =>
        (!ilce || workshop.district === ilce) &&
        (!kategori || workshop.categories.includes(kategori)) &&
        (!emergency || workshop.emergency_service === true),
    );
    return data(c, listed.map(show(c)));
  })
  .get('/public/search/services', (c) => {
    const { q, il } = query(c, { q: text, il: optional(text) });
    const found = inCity(c, il).filter(({ name, categories }) =>
      fold([name, ...categories.flatMap((key) => [businessCategoryLabel(key), SERVICES[key]])].join(' ')).includes(
        fold(q),
      ),
    );
    return data(c, { businesses: found.slice(0, 50).map(show(c)) });
  })
  .get('/public/businesses/:slug', (c) => data(c, detail(c, bySlug(c, c.req.param('slug')))))
  .get('/public/businesses/:slug/reviews', (c) => {
    const { page } = query(c, { page: optional(wholeBetween(1, 1_000)) });
    const all = reviewsOf(c, bySlug(c, c.req.param('slug')));
    const current_page = page ?? 1;
    const last_page = Math.max(1, Math.ceil(all.length / PAGE));
    const shown = all.slice((current_page - 1) * PAGE, current_page * PAGE);
    return c.json({ data: shown, meta: { current_page, last_page, total: all.length } });
  })
  .post('/public/businesses/:slug/events', async (c) => {
    const { slug } = bySlug(c, c.req.param('slug'));
    const event = await body(c, {
      type: oneOf(['business_viewed', 'contact_clicked', 'directions_clicked']),
      channel: optional(text),
    });
    c.var.world.directoryEvents.push({ ...event, slug, id: nextId() });
    return data(c, {});
  })
  .get('/public/recent-reviews', (c) => {
    const reviewed = c.var.world.listedWorkshops.filter(({ rating_count }) => Number(rating_count) > 3).slice(0, 6);
    return data(
      c,
      reviewed.map((workshop) => {
        const { comment, rating, customer_name } = reviewsOf(c, workshop)[0]!;
        const { name, slug } = workshop;
        return { rating, customer_name, excerpt: comment, truncated: false, badge: null, business: { name, slug } };
      }),
    );
  })
  .get('/public/new-businesses', (c) => {
    const full = c.var.world.listedWorkshops.filter(({ basic_listing }) => !basic_listing);
    const newest = full.toSorted((a, b) => Number(a.number) - Number(b.number)).slice(0, 10);
    return data(c, newest.map(show(c)));
  })
  .get('/public/featured', (c) => {
    const paid = inCity(c, c.req.query('il')).filter(({ sponsored }) => sponsored);
    return data(c, paid.slice(0, 30).map(show(c)));
  })
  .get('/public/campaigns', (c) => {
    const offers = inCity(c, c.req.query('il')).flatMap((workshop) => {
      const number = CAMPAIGNS.findIndex(({ trades }) => trades.includes(workshop.categories[0]!));
      const isOffering = number >= 0 && workshop.slug !== OWN_SLUG && cover(c, workshop);
      return isOffering ? [{ workshop, number }] : [];
    });
    return data(
      c,
      offers.slice(0, 24).map(({ workshop, number }, i) => {
        const { trades, ...campaign } = CAMPAIGNS[number]!;
        const ad_image = new URL(`/api/public/adverts/${number}`, c.req.url).href;
        return {
          business: { ...show(c)(workshop), ad_image },
          campaign: { ...campaign, ends_at: i % 4 === 3 ? null : inDays(3 + i) },
        };
      }),
    );
  })
  .get('/public/industrial-sites', (c) => {
    const slugs = inCity(c, c.req.query('il')).flatMap(
      ({ industrial_site }) => (industrial_site as { slug?: string } | null)?.slug ?? [],
    );
    const sites = [...new Set(slugs)].map((slug) => siteOf(c, slug)!);
    return data(
      c,
      sites.map(({ members, ...site }) => site),
    );
  })
  .get('/public/industrial-sites/:slug', (c) => {
    const { members, ...site } = siteOf(c, c.req.param('slug')) ?? refuse(404, 'Sanayi sitesi bulunamadı.');
    return data(c, { ...site, businesses: members.map(show(c)) });
  })
  .get('/public/geocode/reverse', (c) => {
    const { lat, lng } = query(c, { lat: between(-90, 90), lng: between(-180, 180) });
    const far = (workshop: ListedWorkshop) => Math.hypot(workshop.lat - lat, workshop.lng - lng);
    const [nearest] = c.var.world.listedWorkshops.toSorted((a, b) => far(a) - far(b));
    return data(c, nearest && far(nearest) < 1 ? { city: nearest.city } : null);
  })
  // For image tags.
  .get('/public/pictures/:number/:motif', (c) =>
    image(drawPicture(c.req.param('motif'), { plate: '34 RVL 34', color: 'Mavi', mileage: 90_000 })),
  )
  .get('/public/adverts/:number', (c) => {
    const number = Number(c.req.param('number')) || 0;
    return image(drawAdvert(CAMPAIGNS[number % CAMPAIGNS.length]?.title ?? '', number));
  })
  .get('/public/pictures/:number', (c) => {
    const workshop = c.var.world.listedWorkshops.find(({ number }) => String(number) === c.req.param('number'));
    return image(drawWorkshop(workshop?.name ?? '', Number(workshop?.number ?? 0)));
  });
