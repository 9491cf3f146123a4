/*
 * Manages the public page of a member's workshop: its texts, prices, photos, location and
 * industrial site. Each business has one showcase object, which the routes change in place, and
 * profile builds the answer from it together with the photos and a completeness score. Photos live
 * in their own list, whose order matters because the first one of a business is the cover. The
 * trust badges and most of the analytics are fixed sample values.
 */
import { api, body, type Call, changes, data, member, own, ownRecord, refuse } from '../api.ts';
import {
  amount,
  anything,
  between,
  flag,
  id,
  listOf,
  optional,
  phone,
  picture,
  text,
  texts,
  textUpTo,
  whole,
  wholeBetween,
  words,
} from '../fields.ts';
import { now, today } from '../figures.ts';
import { drawWorkshop, image } from '../pictures.ts';
import { ratingOf } from '../publicReviews.ts';
import type { ShowcasePhotoRow } from '../seeds/showcase.ts';
import { nextId, remove } from '../world.ts';

const MOST_PHOTOS = 12;

const PRICE = {
  service: text,
  from_try: whole,
  to_try: optional(amount),
  vat_included: flag,
  benchmark_key: optional(text),
};

/**
 * What the profile form may change. Publication, location and price confirmation are not in it,
 * because they have routes of their own with their own checks or derived values.
 */
const PROFILE = {
  about: optional(words),
  services: texts,
  working_hours: anything,
  whatsapp_phone: optional(phone),
  emergency_service: flag,
  emergency_hours: anything,
  brands_served: texts,
  vehicle_types: texts,
  payment_methods: texts,
  service_prices: listOf(PRICE),
  warranty_text: optional(text),
  free_inspection: flag,
  show_delivery_count: flag,
  phone_public: flag,
  founded_year: optional({ ...wholeBetween(1900, today().year), wanted: 'geçerli bir yıl' }),
  address_block: optional(textUpTo(40)),
  address_unit: optional(textUpTo(40)),
  address_hint: optional(textUpTo(160)),
};

/**
 * A photo with a link is used as it is. For an uploaded one the address of the picture route is
 * made absolute with the host of the current request.
 */
const photoUrl = (c: Call, photo: ShowcasePhotoRow) =>
  photo.link ?? new URL(`/api/marketplace/photos/${photo.id}/picture`, c.req.url).href;

function photosOf(c: Call) {
  return own(c, c.var.world.showcasePhotos).map((photo, i) => {
    const url = photoUrl(c, photo);
    // Linked photos get a null id, so the client has nothing to delete them by.
    const isOwn = photo.link === undefined;
    return { id: isOwn ? photo.id : null, url, thumb_url: url, uploaded: isOwn, own: isOwn, is_cover: i === 0 };
  });
}

/** What stands on the page of the member's workshop. */
export const showcaseOf = ({ var: { world, member } }: Call) => world.showcases.get(member.business.id)!;

/** What the page still lacks, and how much that counts. */
function completeness(c: Call) {
  // Five parts of 20 points make 100. A page with only a photo and an about text scores 40 and
  // lists three missing labels; an empty list of services or prices counts as missing.
  const showcase = showcaseOf(c);
  const wanted = [
    { label: 'Vitrine fotoğraf ekleyin', isThere: photosOf(c).length > 0, score: 20 },
    { label: 'Hakkımızda yazısı ekleyin', isThere: Boolean(showcase.about), score: 20 },
    { label: 'Hizmetlerinizi seçin', isThere: Boolean(showcase.services?.length), score: 20 },
    { label: 'Konumunuzu işaretleyin', isThere: Boolean(showcase.lat), score: 20 },
    { label: 'Fiyat ekleyin', isThere: Boolean(showcase.service_prices?.length), score: 20 },
  ];
  return {
    score: wanted.reduce((sum, { isThere, score }) => sum + (isThere ? score : 0), 0),
    missing: wanted.filter(({ isThere }) => !isThere).map(({ label }) => ({ label })),
  };
}

function profile(c: Call) {
  const photo_items = photosOf(c);
  // The showcase is spread first, so the computed fields below win over stored ones of the same
  // name.
  return {
    ...showcaseOf(c),
    photos: photo_items.map(({ url }) => url),
    photo_items,
    photo_limit: MOST_PHOTOS,
    completeness: completeness(c),
    basic_card_editable: false,
    service_suggestions: [
      {
        trade_key: 'mekanik',
        trade_label: 'Mekanik',
        items: ['Periyodik bakım', 'Motor mekaniği', 'Triger değişimi', 'Baskı balata', 'Rot ve rotil'],
      },
      { trade_key: 'oto_elektrik', trade_label: 'Oto elektrik', items: ['Akü değişimi', 'Marş motoru tamiri'] },
      { trade_key: 'motosiklet', trade_label: 'Motosiklet', items: ['Zincir bakımı', 'Karbüratör temizliği'] },
    ],
  };
}

function publish(c: Call, isPublished: boolean) {
  const showcase = showcaseOf(c);
  // Both conditions concern publishing only. A page can be taken down even while it is locked or
  // has no about text.
  if (isPublished && showcase.moderation?.locked) refuse(422, 'Vitrininiz incelemede; şu an yayınlanamaz.');
  if (isPublished && !showcase.about) refuse(422, 'Vitrini yayınlamak için önce Hakkımızda yazısını ekleyin.');
  showcase.is_published = isPublished;
  return data(c, profile(c));
}

/**
 * Doubles as a check: an id that is not in the list ends the request with 422. The comparison is
 * strict, so a number sent as text would not match.
 */
const siteOf = (c: Call, siteId: unknown) =>
  c.var.world.industrialSites.find((site) => site.id === siteId) ?? refuse(422, 'Bu sanayi sitesi listede yok.');

function membership(c: Call) {
  const { siteMembership } = c.var.world;
  // A member who only suggested a name has no site id, and the site stays null.
  const site = siteMembership?.industrial_site_id ? siteOf(c, siteMembership.industrial_site_id) : null;
  // Without a membership the null itself is the answer, not an object with empty fields.
  return siteMembership && { ...siteMembership, site: site && { ...site, member_count: 4, live: false } };
}

/** The workshop's public page. */
export const marketplace = api()
  .get('/marketplace/profile', member(), (c) => data(c, profile(c)))
  .put('/marketplace/profile', member(), async (c) => {
    // The copy is shallow: a list such as service_prices replaces the old one whole, so the client
    // has to send all its rows.
    Object.assign(showcaseOf(c), await changes(c, PROFILE));
    return data(c, profile(c));
  })
  .post('/marketplace/profile/publish', member(), (c) => publish(c, true))
  .post('/marketplace/profile/unpublish', member(), (c) => publish(c, false))
  .get('/marketplace/profile/state', member(), (c) =>
    data(c, { is_published: showcaseOf(c).is_published, rehber_open: true, basic_card_editable: false }),
  )

  .post('/marketplace/profile/location', member(), async (c) => {
    const place = await body(c, { lat: between(-90, 90), lng: between(-180, 180), source: text });
    // The client's source is stored as location_source, while the area comes from the business
    // record and not from the request.
    const { lat, lng, source } = place;
    const location_area = c.var.member.business.district;
    Object.assign(showcaseOf(c), { lat, lng, location_source: source, location_area });
    return data(c, profile(c));
  })
  .post('/marketplace/profile/location/from-address', member(), (c) => {
    const { address, district, city } = c.var.member.business;
    // Only proposes a place and stores nothing; the location route has to be called to keep it.
    // Without an address the candidate is null.
    const candidate = address && { label: `${district} / ${city}`, lat: 41.0137, lng: 29.1585, source: 'address' };
    return data(c, { candidate: candidate || null });
  })

  .post('/marketplace/profile/photos', member(), async (c) => {
    const { file } = await body(c, { file: picture });
    // Checked before the push: with 11 photos one more fits, with 12 the upload is refused.
    if (photosOf(c).length >= MOST_PHOTOS) refuse(422, `En fazla ${MOST_PHOTOS} fotoğraf ekleyebilirsiniz.`);
    const photo = { id: nextId(), business_id: c.var.member.business.id, file };
    c.var.world.showcasePhotos.push(photo);
    // Reads the new photo back through photosOf, because its URL and whether it is the cover
    // depend on the stored list.
    return data(c, { photo: photosOf(c).find(({ id }) => id === photo.id) }, 201);
  })
  .put('/marketplace/profile/photos/order', member(), async (c) => {
    const { urls } = await body(c, { urls: texts });
    // Matches on the exact URL that photosOf gave out, so the client has to send those back
    // unchanged.
    const place = (photo: ShowcasePhotoRow) => urls.indexOf(photoUrl(c, photo));
    // Sorts the shared list in place, photos of other businesses included. Those are not in urls,
    // so they all get -1 and keep their order among themselves; the cover depends only on the
    // order within one business.
    c.var.world.showcasePhotos.sort((a, b) => place(a) - place(b));
    return data(c, {});
  })
  .delete('/marketplace/profile/photos/:id', member(), (c) => {
    const photo = ownRecord(c, c.var.world.showcasePhotos, c.req.param('id'), 'Fotoğraf bulunamadı.');
    remove(c.var.world, 'showcasePhotos', photo.id);
    return data(c, {});
  })
  // For image tags, which send no token.
  .get('/marketplace/photos/:id/picture', (c) => {
    // With no member to narrow the search, the photo is looked up by id across all businesses.
    const photo = c.var.world.showcasePhotos.find(({ id }) => String(id) === c.req.param('id'));
    // An uploaded file is sent as it is. Otherwise a drawing is returned, even for an unknown id,
    // which uses 0, so an image tag gets a picture and not an error.
    if (photo?.file) return new Response(photo.file);
    return image(drawWorkshop('Aydın Oto Servis', photo?.id ?? 0));
  })

  .post('/marketplace/profile/prices/confirm', member(), (c) => {
    // Stores only the time of confirmation; the prices themselves stay as they are.
    showcaseOf(c).prices_confirmed_at = now();
    return data(c, {});
  })
  .get('/marketplace/price-keys', member(), (c) => data(c, c.var.world.priceKeys))
  .post('/marketplace/profile/review-request', member(), (c) => {
    const { moderation } = showcaseOf(c);
    // A request makes sense only while the page is locked, and only once. The lock itself stays
    // on; the request just marks the moderation record.
    if (!moderation?.locked) refuse(422, 'Vitrininiz zaten yayına açık.');
    if (moderation.review_requested) refuse(422, 'İnceleme isteğiniz zaten alındı.');
    Object.assign(moderation, { review_requested: true, review_requested_at: now() });
    return data(c, {});
  })

  .get('/marketplace/industrial-sites', member(), (c) =>
    data(c, {
      items: c.var.world.industrialSites.filter(({ city }) => city === (c.var.member.business.city ?? 'İstanbul')),
    }),
  )
  .get('/marketplace/industrial-site', member(), (c) => data(c, membership(c)))
  .put('/marketplace/industrial-site', member(), async (c) => {
    const wish = await body(c, {
      industrial_site_id: optional(id),
      suggested_name: optional(textUpTo(120)),
      block_label: optional(textUpTo(40)),
    });
    // Called for its refusal alone, before anything is stored. Without an id the wish goes
    // through, for instance with only a suggested name.
    if (wish.industrial_site_id) siteOf(c, wish.industrial_site_id);
    // Replaces the whole record, so changing the site puts the membership back to pending.
    c.var.world.siteMembership = { ...wish, status: 'pending' };
    return data(c, membership(c));
  })
  .delete('/marketplace/industrial-site', member(), (c) => {
    if (!c.var.world.siteMembership) refuse(404, 'Sanayi sitesi kaydınız yok.');
    c.var.world.siteMembership = null;
    return data(c, {});
  })

  .get('/marketplace/trust-badges', member(), (c) =>
    data(c, {
      surfaces: ['profile', 'quote_center'],
      verified: { state: 'missing', missing: ['phone'] },
      badges: [
        { key: 'fast_reply', label: 'Hızlı yanıt', state: 'earned', summary: 'Taleplere ortalama 12 dakikada yanıt.' },
        { key: 'on_time', label: 'Zamanında teslim', state: 'progress', hint: '6 zamanında teslim daha.' },
        { key: 'loved', label: 'Müşteri beğenisi', state: 'insufficient', hint: 'En az 10 yorum gerekir.' },
      ],
      suspension: null,
      updated_at: now(),
    }),
  )
  .get('/marketplace/analytics', member(), (c) =>
    data(c, {
      views: 214,
      phone_clicks: 18,
      whatsapp_clicks: 31,
      directions_clicks: 12,
      appointment_requests: own(c, c.var.world.appointmentRequests).length,
      customers_won: 3,
      conversion_rate: 14.5,
      headline: 'Bu hafta 214 kişi vitrininize baktı.',
    }),
  )
  .get('/marketplace/profile/preview-card', member(), (c) => {
    const { name, district, city } = c.var.member.business;
    // The first photo is the cover, the same rule as is_cover; without photos it is undefined and
    // the card carries null.
    const [cover] = photosOf(c);
    return data(c, {
      card: {
        name,
        district,
        city,
        cover_photo: cover ? { url: cover.url, thumb: cover.thumb_url } : null,
        ...ratingOf(c.var.world, c.var.member.business.id),
        rating_note: null,
      },
      readiness: { ready: true, missing: [], suggestions: [] },
      rotation: { live_count: 12, home_slots: 30 },
    });
  });
