import { api, data, member, own, pictureForm, refuse } from '../api.ts';
import { nextId } from '../world.ts';

/** What comes before the camera on a walk round a vehicle. */
const WALK = [
  { view: 'front' },
  { view: 'right' },
  { view: 'rear' },
  { view: 'left' },
  { view: 'dashboard', warning_lights: ['engine'] },
  { view: 'closeup', damage_zone: 'sag_on_kapi', damage_zone_label: 'Sağ ön kapı' },
];

/** Looks at nothing: it goes by the words that the phone read on the photo, and by the usual order of an intake. */
export const recognition = api()
  .post('/vehicles/recognize', member('vehicles.manage'), async (c) => {
    if (c.var.member.business.vehicle_photo_recognition_available !== true) refuse(403, 'Fotoğraftan tanıma kapalı.');
    const { form } = await pictureForm(c, 'photo');
    const hints = form.getAll('hints[]').map((hint) => String(hint).toLocaleLowerCase('tr'));
    const isHinted = (word: unknown) => hints.includes(String(word).toLocaleLowerCase('tr'));
    const known = own(c, c.var.world.vehicles)
      .filter(({ vehicle_kind }) => vehicle_kind === form.get('vehicle_kind'))
      .sort((a, b) => Number(isHinted(b.model)) - Number(isHinted(a.model)));
    const candidates = known.filter(({ brand }) => isHinted(brand));
    const [best] = candidates;
    const isSure = best !== undefined && isHinted(best.model);
    return data(c, {
      is_vehicle: true,
      brand: best?.brand ?? null,
      model: isSure ? best.model : null,
      year_from: isSure ? Number(best.year) - 1 : null,
      year_to: isSure ? Number(best.year) + 1 : null,
      color: isSure ? best.color : null,
      confidence: isSure ? 'high' : best ? 'medium' : 'low',
      candidates: (best ? candidates : known).map(({ brand, model }) => ({ brand, model })),
      recognition_id: nextId(),
    });
  })
  .post('/vehicles/intake-frames/classify', member(), async (c) => {
    await pictureForm(c, 'photo');
    const frames = c.var.world.requests.filter(({ path }) => path === c.req.path).length;
    return data(c, { view_confidence: 'high', warning_lights: [], ...WALK[(frames - 1) % WALK.length] });
  });
