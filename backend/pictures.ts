/**
 * Draws the demo pictures as SVG text. `drawPicture` looks a motif up in `MOTIFS` and calls its
 * `draw` with the subject, inside a group filled with the subject's paint, so shapes without a
 * fill of their own take the car's colour. `tellPicture` reads the sentence from the same table,
 * which keeps picture and words together. `drawWorkshop` and `drawAdvert` need no motif and share
 * `FACADES`. The results are plain strings, and `image` wraps one in a response with the SVG
 * content type.
 */
interface Subject {
  readonly plate: string;
  /**
   * Has to match a key of `PAINT` exactly, Turkish letters and capital included; any other word is
   * painted '#8b939c', the same as Gri.
   */
  readonly color: string;
  readonly mileage: number;
}

const PAINT: Record<string, string> = {
  Beyaz: '#e8ebee',
  Siyah: '#2b2f36',
  Gri: '#8b939c',
  Gümüş: '#b9c0c7',
  Kırmızı: '#b3261e',
  Mavi: '#2f5fa8',
  Lacivert: '#22325c',
  Yeşil: '#2f6b4f',
  Sarı: '#e0a91b',
  Turuncu: '#d8701f',
  Kahverengi: '#6f4e37',
  Turkuaz: '#2a9d9a',
};

/**
 * Centres the sign on x and sets the text four units below y: for (240, 254) the box runs from 185
 * to 295 and from 239 to 264, with the baseline at 258. `<` and `&` are dropped from the plate
 * because either would break the markup around it.
 */
const plateSign = (plate: string, x: number, y: number) =>
  `<rect x="${x - 55}" y="${y - 15}" width="110" height="25" rx="3" fill="#fff" stroke="#111"/>
  <text x="${x}" y="${y + 4}" font-family="sans-serif" font-size="17" font-weight="700" text-anchor="middle" fill="#111">${plate.replace(/[<&]/g, '')}</text>`;

/**
 * Takes the colour of the lights first and the subject later, so front and rear share one drawing.
 * Later shapes cover earlier ones: the wheels start at 270 and the body reaches down to 280, which
 * hides their tops. The body path has no fill, so that the paint of the surrounding group shows.
 */
const end =
  (lights: string) =>
  ({ plate }: Subject): string =>
    `<path d="M110 270v35h45v-35zM325 270v35h45v-35z" fill="#16181c"/>
  <path d="M95 280v-75q0-25 30-32l32-62q5-10 18-10h130q13 0 18 10l32 62q30 7 30 32v75z"/>
  <path d="M147 170l26-50q3-6 10-6h114q7 0 10 6l26 50z" fill="#33414f"/>
  <path d="M108 200h58l-8 26h-50zM372 200h-58l8 26h50z" fill="${lights}" stroke="#0006" stroke-width="2"/>${plateSign(plate, 240, 254)}`;

/**
 * Needs nothing from the subject; the body takes its colour from the group around it. The wheels
 * stand at 125 and 355, equally far from the two edges of the 480 wide picture, so they keep their
 * places when the drawing is mirrored.
 */
const side = (): string => `<path d="M45 250v-45q5-20 50-25l45-6q40-52 76-52h86q34 0 70 54l44 10q22 7 20 64z"/>
  <path d="M160 173q32-36 58-37h27v37zM257 136h42q22 2 50 37h-92z" fill="#33414f"/>
  <path d="M251 178v65M268 190h20" stroke="#0006" stroke-width="3"/>
  <g fill="#16181c"><circle cx="125" cy="252" r="36"/><circle cx="355" cy="252" r="36"/></g>
  <g fill="#aab2ba"><circle cx="125" cy="252" r="19"/><circle cx="355" cy="252" r="19"/></g>`;

/**
 * Sets its own fill on the group, so the car's paint does not reach the disc. The worn ring is a
 * dashed stroke 46 wide on a radius of 92, thus from 69 to 115, which stays inside the rim at 130.
 */
const disc = (metal: string, wear: string) => (): string =>
  `<g fill="${metal}"><circle cx="240" cy="180" r="130"/>
  <circle cx="240" cy="180" r="92" fill="none" stroke="${wear}" stroke-width="46" stroke-dasharray="5 9"/>
  <circle cx="240" cy="180" r="50" stroke="#0005" stroke-width="4"/></g>
  <path d="M330 75q75 100 5 210l-45-28q42-75 0-150z" fill="#b3261e"/><circle cx="240" cy="180" r="22" fill="#16181c"/>`;

/** What the demo photos show: how it is drawn, and how it is told. */
const MOTIFS: Record<string, { draw: (subject: Subject) => string; seen: string }> = {
  front: { draw: end('#fff6d6'), seen: 'Aracın önü, farları ve ön plakası görünüyor.' },
  rear: { draw: end('#c4161c'), seen: 'Aracın arkası ve stop lambaları görünüyor.' },
  left_side: { draw: side, seen: 'Araç soldan, boydan boya görünüyor.' },
  right_side: {
    // The matrix turns x into 480 - x and leaves y alone: the left end of the body at 45 lands on
    // 435. `side` holds no text, so nothing comes out reading backwards.
    draw: () => `<g transform="matrix(-1 0 0 1 480 0)">${side()}</g>`,
    seen: 'Araç sağdan, boydan boya görünüyor.',
  },
  mileage: {
    // Only the number comes from the subject, printed without grouping, as in "84500 km"; the
    // needles stand still. The panel covers everything from 60 down, so the street behind is
    // hidden there.
    draw: ({ mileage }) => `<path d="M0 60h480v300H0z" fill="#1d2127"/>
      <g fill="#0c0e11" stroke="#7b8794" stroke-width="6"><circle cx="145" cy="180" r="88"/><circle cx="335" cy="180" r="88"/></g>
      <path d="M145 180l-52 48M335 180l-20-68" stroke="#ff5a36" stroke-width="6"/>
      <text x="240" y="318" font-family="monospace" font-size="34" fill="#dfe6ec" text-anchor="middle">${mileage} km</text>`,
    seen: 'Gösterge panelinde kilometre okunuyor.',
  },
  damage: {
    // The first path fills the whole picture and has no fill of its own, so this is a close view
    // in the car's paint. The gap and the dent are half-transparent black, which darkens whatever
    // paint lies below.
    draw: () => `<path d="M0 0h480v360H0z"/><path d="M310 0q-18 190 8 360" fill="none" stroke="#0007" stroke-width="5"/>
      <ellipse cx="165" cy="200" rx="80" ry="44" fill="#0002"/>
      <path d="M70 170l180 44M95 198l128 36M140 158l95 24" stroke="#fff9" stroke-width="4"/>`,
    seen: 'Boyada çizik ve hafif göçük görünüyor.',
  },
  before_repair: { draw: disc('#8a5a3c', '#5e3a25'), seen: 'Aşınmış, paslı bir fren diski görünüyor.' },
  after_repair: { draw: disc('#cfd6dc', '#aeb7bf'), seen: 'Yeni takılmış bir fren diski görünüyor.' },
  document: {
    // The sign's box runs from 97 to 122, between the top of the paper at 60 and the first written
    // line at 165.
    draw: ({ plate }) => `<path d="M70 60h340v240H70z" fill="#f4efe2"/>
      <path d="M95 165h290M95 195h290M95 225h290M95 255h180" stroke="#9b9482" stroke-width="5"/>${plateSign(plate, 240, 112)}`,
    seen: 'Bir araç belgesi görünüyor.',
  },
};

/** A small drawing in the place of a demo photo. */
export const drawPicture = (motif: string, subject: Subject): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 360" width="960" height="720">
  <path d="M0 0h480v360H0z" fill="#c9ced3"/><path d="M0 265h480v95H0z" fill="#7c8288"/>
  <g fill="${PAINT[subject.color] ?? '#8b939c'}">${MOTIFS[motif]?.draw(subject) ?? ''}</g></svg>`;

/**
 * An unknown motif gives undefined here, while `drawPicture` still returns the empty background
 * for it.
 */
export const tellPicture = (motif: string): string | undefined => MOTIFS[motif]?.seen;

/**
 * Shared by `drawWorkshop` and `drawAdvert`, so the same variant gives both the same paint. The
 * variant wraps round: with eight colours, 10 picks index 2, '#2f6b4f'. It must be a whole number
 * from zero up, since a negative remainder finds no colour. White letters are written on these, so
 * a new colour has to be dark enough.
 */
const FACADES = ['#2f5fa8', '#b3261e', '#2f6b4f', '#d8701f', '#22325c', '#6f4e37', '#2a9d9a', '#8b939c'];

/** The front of a workshop, its name above the gates; `variant` chooses the paint. */
export const drawWorkshop = (name: string, variant: number): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 360" width="960" height="720">
  <path d="M0 0h480v360H0z" fill="#cfdbe6"/><path d="M0 300h480v60H0z" fill="#80868c"/>
  <path d="M30 90h420v212H30z" fill="#e9e4da"/><path d="M30 62h420v56H30z" fill="${FACADES[variant % FACADES.length]}"/>
  <text x="240" y="99" font-family="sans-serif" font-size="26" font-weight="700" text-anchor="middle" fill="#fff">${name.replace(/[<&]/g, '')}</text>
  <g fill="#3a4149" stroke="#555e68" stroke-width="4"><path d="M60 150h110v152H60zM185 150h110v152H185z"/><path d="M60 180h110M60 210h110M60 240h110M60 270h110"/></g>
  <path d="M320 150h100v90H320z" fill="#a9c4d8"/><path d="M345 250h52v52h-52z" fill="#7a5c43"/>
  <g fill="#c9ced3"><path d="M196 262q6-22 26-24h36q20 2 27 24v28h-89z"/></g><g fill="#16181c"><circle cx="214" cy="290" r="11"/><circle cx="268" cy="290" r="11"/></g></svg>`;

/** What a workshop puts over its campaign: wide and low, with the offer in large letters. */
export const drawAdvert = (title: string, variant: number): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 528 240" width="1056" height="480">
  <path d="M0 0h528v240H0z" fill="${FACADES[variant % FACADES.length]}"/><path d="M0 196h528v44H0z" fill="#0004"/>
  <text x="264" y="92" font-family="sans-serif" font-size="34" font-weight="800" text-anchor="middle" fill="#fff">${title.replace(/[<&]/g, '')}</text>
  <path d="M176 204v-22q4-14 34-18l20-26q5-6 14-6h46q12 0 20 8l22 24q26 4 28 20v20z" fill="#fff"/>
  <path d="M238 164l12-18q2-4 8-4h8v22zM274 142h16q6 0 10 4l16 18h-42z" fill="#33414f"/>
  <g fill="#16181c" stroke="#fff" stroke-width="4"><circle cx="216" cy="204" r="17"/><circle cx="322" cy="204" r="17"/></g></svg>`;

/** A drawing as an address gives it. */
export const image = (drawing: string): Response =>
  new Response(drawing, { headers: { 'Content-Type': 'image/svg+xml' } });
