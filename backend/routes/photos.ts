import {
  api,
  body,
  type Call,
  can,
  data,
  member,
  ofOrder,
  once,
  orderOf,
  own,
  ownRecord,
  refuse,
  vehicleOf,
} from '../api.ts';
import { flag, id, oneOf, optional, picture, text, time } from '../fields.ts';
import { drawPicture, image, tellPicture } from '../pictures.ts';
import type { PhotoRow } from '../seeds/photos.ts';
import { find, nextId, remove } from '../world.ts';

const CATEGORIES = [
  'front',
  'rear',
  'right_side',
  'left_side',
  'interior',
  'engine',
  'mileage',
  'document',
  'damage',
  'part',
  'before_repair',
  'during_repair',
  'after_repair',
  'delivery',
  'shop',
  'team',
  'other',
];

const photoOf = (c: Call) => ownRecord(c, c.var.world.photos, c.req.param('id'), 'Fotoğraf bulunamadı.');

/** Papers show personal data, and what belongs to no order has no customer to show it to. */
const mayBeShared = ({ service_order_id, category }: PhotoRow) => service_order_id !== null && category !== 'document';

/** Parts a pair when one of its photos goes: one alone is none. */
function unpair(c: Call, { pair_key }: PhotoRow) {
  for (const row of c.var.world.photos) if (pair_key && row.pair_key === pair_key) row.pair_key = null;
}

const show = (c: Call) => {
  return ({ motif, file, ...photo }: PhotoRow) => {
    const url = new URL(`/api/photos/${photo.id}/picture`, c.req.url).href;
    return { ...photo, url, thumb_url: url };
  };
};

const album = (c: Call, photos: PhotoRow[]) =>
  data(c, photos.toSorted((a, b) => b.taken_at.localeCompare(a.taken_at)).map(show(c)));

async function addPhoto(c: Call, owner: { vehicle_id: number; service_order_id: number | null }) {
  const { is_shareable, ...sent } = await body(c, {
    file: picture,
    category: oneOf(CATEGORIES),
    caption: optional(text),
    taken_at: time,
    is_shareable: optional(flag),
  });
  const photo: PhotoRow = {
    ...owner,
    ...sent,
    id: nextId(),
    business_id: c.var.member.business.id,
    pair_key: null,
    uploaded_by_user_id: c.var.member.user.id,
    is_shareable: false,
  };
  photo.is_shareable = is_shareable === true && can(c, 'vehicles.manage') && mayBeShared(photo);
  c.var.world.photos.push(photo);
  return data(c, show(c)(photo), 201);
}

export const photos = api()
  .get('/photos', member(), (c) => album(c, own(c, c.var.world.photos)))
  .get('/service-orders/:id/photos', member(), (c) => album(c, ofOrder(c, c.var.world.photos)))
  .post('/service-orders/:id/photos', member(), once, (c) => {
    const { id, vehicle_id } = orderOf(c);
    return addPhoto(c, { vehicle_id, service_order_id: id });
  })
  .get('/vehicles/:id/photos', member(), (c) => {
    const { id } = vehicleOf(c);
    return album(
      c,
      c.var.world.photos.filter(({ vehicle_id }) => vehicle_id === id),
    );
  })
  .post('/vehicles/:id/photos', member(), once, (c) =>
    addPhoto(c, { vehicle_id: vehicleOf(c).id, service_order_id: null }),
  )

  // For image tags, which send no token.
  .get('/photos/:id/picture', (c) => {
    const { vehicles, photos } = c.var.world;
    const photo = photos.find(({ id }) => String(id) === c.req.param('id')) ?? refuse(404, 'Fotoğraf bulunamadı.');
    if (photo.file) return new Response(photo.file);
    const vehicle = find(vehicles, photo.vehicle_id);
    const subject = {
      plate: String(vehicle?.plate_display ?? ''),
      color: String(vehicle?.color),
      mileage: Number(vehicle?.mileage ?? 0),
    };
    return image(drawPicture(photo.motif ?? photo.category, subject));
  })
  .post('/photos/pair', member('orders.deliver'), async (c) => {
    const { before_photo_id, after_photo_id } = await body(c, { before_photo_id: id, after_photo_id: id });
    const before = ownRecord(c, c.var.world.photos, before_photo_id, 'Fotoğraf bulunamadı.');
    const after = ownRecord(c, c.var.world.photos, after_photo_id, 'Fotoğraf bulunamadı.');
    if (before === after || before.service_order_id !== after.service_order_id) {
      refuse(422, 'Aynı iş emrinden iki ayrı fotoğraf seçin.');
    }
    if (before.pair_key || after.pair_key) refuse(422, 'Fotoğraflardan biri zaten bir çiftte.');
    const pair_key = crypto.randomUUID();
    Object.assign(before, { pair_key, category: 'before_repair' });
    Object.assign(after, { pair_key, category: 'after_repair' });
    return data(c, { pair_key }, 201);
  })
  .delete('/photos/pair/:key', member('orders.deliver'), (c) => {
    const pair = own(c, c.var.world.photos).filter(({ pair_key }) => pair_key === c.req.param('key'));
    if (pair.length === 0) refuse(404, 'Fotoğraf çifti bulunamadı.');
    for (const photo of pair) photo.pair_key = null;
    return data(c, {});
  })
  .delete('/photos/:id', member(), (c) => {
    const photo = photoOf(c);
    unpair(c, photo);
    remove(c.var.world, 'photos', photo.id);
    return data(c, {});
  })
  .put('/photos/:id/share', member('vehicles.manage'), async (c) => {
    const photo = photoOf(c);
    const { is_shareable } = await body(c, { is_shareable: flag });
    if (is_shareable && !mayBeShared(photo)) refuse(422, 'Bu fotoğraf müşteriyle paylaşılamaz.');
    photo.is_shareable = is_shareable;
    return data(c, show(c)(photo));
  })
  .put('/photos/:id/category', member(), async (c) => {
    const photo = photoOf(c);
    const { category } = await body(c, { category: oneOf(CATEGORIES) });
    // By these, everybody knows which of the two was taken before the repair.
    if (category !== photo.category) unpair(c, photo);
    photo.category = category;
    photo.is_shareable &&= mayBeShared(photo);
    return data(c, show(c)(photo));
  })
  // Knows what the demo photos show; an uploaded one it cannot see.
  .post('/photos/:id/suggest-tag', member(), (c) => {
    const { motif, category } = photoOf(c);
    const seen = motif && tellPicture(motif);
    const guess = seen
      ? { category: motif, confidence: 0.93, reason: seen }
      : { category, confidence: 0.2, reason: 'Fotoğraftan emin olunamadı.' };
    return data(c, { ...guess, current_category: category });
  });
