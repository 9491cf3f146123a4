/*
 * Answers what vehicle a photo shows and which view an intake frame has, without examining the
 * picture itself. Recognition takes the world's prepared vehicle if there is one, and otherwise
 * guesses from the hints sent along. Classification steps through the world's walk, finding its
 * place by counting earlier requests in the request log. Both routes pass whileOffered, which has
 * to follow member because it reads the member's business.
 */
import { api, body, type Call, data, member, onlyIf, own } from '../api.ts';
import { oneOf, optional, picture, texts } from '../fields.ts';
import { nextId } from '../world.ts';

const PHOTO = { photo: picture, vehicle_kind: oneOf(['car', 'motorcycle']) };

/** By the words that the phone read on the photo: the workshop's own vehicles are all that it knows. */
function guess(c: Call, kind: string, hints: string[]) {
  const words = hints.map((hint) => hint.toLocaleLowerCase('tr'));
  const isHinted = (word: unknown) => words.includes(String(word).toLocaleLowerCase('tr'));
  // Vehicles whose model was hinted come first, so the first one left after the brand filter is
  // the best guess. With a Megane and a Clio on file, the hints "renault" and "clio" put the Clio
  // on top with 'high'; "renault" alone gives 'medium' and no model. Without a brand match the
  // result is 'low', and the known vehicles of that kind become the candidates.
  const known = own(c, c.var.world.vehicles)
    .filter(({ vehicle_kind }) => vehicle_kind === kind)
    .sort((a, b) => Number(isHinted(b.model)) - Number(isHinted(a.model)));
  const candidates = known.filter(({ brand }) => isHinted(brand));
  const [best] = candidates;
  const isSure = best !== undefined && isHinted(best.model);
  const unsure = best ? 'medium' : 'low';
  return {
    is_vehicle: true,
    brand: best?.brand ?? null,
    model: isSure ? best.model : null,
    year_from: isSure ? Number(best.year) - 1 : null,
    year_to: isSure ? Number(best.year) + 1 : null,
    color: isSure ? best.color : null,
    confidence: isSure ? 'high' : unsure,
    candidates: (best ? candidates : known).map(({ brand, model }) => ({ brand, model })),
  };
}

const whileOffered = onlyIf(
  (c) => c.var.member.business.vehicle_photo_recognition_available,
  'Fotoğraftan tanıma kapalı.',
);

/** How many frames came before this one in its intake, which begins and ends with the order's checklist. */
function framesBefore({ req, var: { world } }: Call): number {
  // Two frames may be on their way at once.
  const own = world.requests.findIndex(({ headers }) => headers['x-request-id'] === req.header('X-Request-Id'));
  const paths = world.requests.slice(0, own).map(({ path }) => path);
  // With no checklist in the log this is -1, and the slice below starts at the beginning. After a
  // checklist and two earlier frames on the same path, the count is 2.
  const begin = paths.findLastIndex((path) => path.endsWith('/intake-checklist'));
  return paths.slice(begin + 1).filter((path) => path === req.path).length;
}

export const recognition = api()
  .post('/vehicles/recognize', member(), whileOffered, async (c) => {
    const { vehicle_kind, 'hints[]': hints } = await body(c, { ...PHOTO, 'hints[]': optional(texts) });
    const seen = c.var.world.recognizedVehicle ?? guess(c, vehicle_kind, hints ?? []);
    return data(c, { ...seen, recognition_id: nextId() });
  })
  .post('/vehicles/intake-frames/classify', member(), whileOffered, async (c) => {
    await body(c, PHOTO);
    const { walk } = c.var.world;
    // The remainder starts the walk over: with four views, the fifth frame has four before it and
    // gets the first view again. Fields of the view overwrite the defaults before them.
    return data(c, { view_confidence: 'high', warning_lights: [], ...walk[framesBefore(c) % walk.length] });
  });
