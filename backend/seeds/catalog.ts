/*
 * Turns two plain text tables, one for cars and one for motorcycles, into the nested lists of
 * brands and models that the vehicle forms propose, together with years and colours. Each line of
 * a table is one brand: its name, a colon and a space, then the models with a comma and a space
 * between them. The function brands does the splitting, and catalog puts the parts together each
 * time it is called. Nothing is sorted on the way, so brands and models come out in the order in
 * which they are written here.
 */
import { today } from '../figures.ts';

/** The makes and models that a workshop in Turkey gets to see. */
const CARS = `
Renault: Clio, Megane, Symbol, Fluence, Taliant, Captur, Kadjar, Austral, Koleos, Scenic, Laguna, Latitude, Talisman, Twingo, Zoe, Kangoo, Express, Trafic, Master, R9, R11, R12, R19, R21, Broadway
Fiat: Egea, Egea Cross, Linea, Albea, Palio, Punto, Grande Punto, Siena, Marea, Tempra, Tipo, Uno, Bravo, Panda, 500, 500L, 500X, Doblo, Fiorino, Scudo, Ducato, Topolino
Volkswagen: Golf, Polo, Passat, Jetta, Tiguan, T-Roc, T-Cross, Taigo, Touareg, Touran, Scirocco, Bora, Beetle, CC, Arteon, ID.3, ID.4, Caddy, Transporter, Caravelle, Crafter, Amarok
Ford: Focus, Fiesta, Mondeo, Puma, Kuga, EcoSport, Escort, Ka, C-Max, B-Max, S-Max, Fusion, Mustang, Explorer, Courier, Connect, Tourneo Courier, Tourneo Connect, Tourneo Custom, Transit, Transit Custom, Ranger
Toyota: Corolla, Corolla Cross, Corolla Hatchback, Auris, Yaris, Yaris Cross, Avensis, C-HR, RAV4, Verso, Camry, Carina, Prius, Land Cruiser, Hilux, Proace City, Proace
Hyundai: i10, i20, i30, Accent, Accent Blue, Accent Era, Elantra, Getz, Bayon, Kona, Tucson, ix35, Santa Fe, Ioniq, Ioniq 5, Matrix, Sonata, H-100, Starex, Staria
Opel: Astra, Corsa, Insignia, Vectra, Mokka, Crossland, Grandland, Meriva, Zafira, Tigra, Omega, Kadett, Combo, Vivaro, Movano
Peugeot: 106, 206, 206+, 207, 208, 301, 306, 307, 308, 405, 406, 407, 408, 508, 2008, 3008, 5008, Bipper, Partner, Rifter, Expert, Boxer
Dacia: Duster, Sandero, Sandero Stepway, Logan, Logan MCV, Jogger, Lodgy, Dokker, Spring, Solenza
Honda: Civic, City, Jazz, Accord, CR-V, HR-V, ZR-V, CR-Z
Nissan: Qashqai, Juke, X-Trail, Micra, Note, Almera, Primera, Pulsar, Navara, Townstar, Primastar
Citroën: C1, C2, C3, C3 Aircross, C4, C4 Cactus, C4 X, C5, C5 Aircross, C-Elysée, Saxo, Xsara, Ami, Nemo, Berlingo, Jumpy, Jumper
Skoda: Octavia, Fabia, Superb, Scala, Kamiq, Karoq, Kodiaq, Rapid, Roomster, Yeti, Felicia, Favorit
Kia: Sportage, Ceed, Rio, Picanto, Stonic, XCeed, Cerato, Sorento, Niro, EV3, EV6, Soul, Venga, Sephia, Pregio, Bongo
Mercedes-Benz: A 180, A 200, B 180, C 180, C 200, C 220 d, CLA 180, CLA 200, CLS 350, E 180, E 200, E 220 d, E 250, S 350, GLA 200, GLB 200, GLC 250, GLE 350, EQA, EQB, EQE, 190, Citan, Vito, Viano, V 220 d, Sprinter
BMW: 116i, 118i, 120d, 216d, 218i, 316i, 318i, 320i, 320d, 420d, 420i, 520i, 520d, 525d, 530i, 730d, X1, X2, X3, X4, X5, X6, Z4, i3, i4, i5, iX1, iX3
Audi: A1, A3, A4, A5, A6, A7, A8, Q2, Q3, Q4 e-tron, Q5, Q7, Q8, TT, 80, 100
Seat: Leon, Ibiza, Arona, Ateca, Tarraco, Toledo, Cordoba, Altea, Alhambra
Cupra: Formentor, Leon, Born, Terramar
Togg: T10X, T10F
Tofaş: Şahin, Doğan, Kartal, Serçe, Murat 124, Murat 131
Chery: Tiggo 7 Pro, Tiggo 7 Pro Max, Tiggo 8 Pro, Tiggo 8 Pro Max, Omoda 5, Tiggo, Chance, Niche
MG: ZS, HS, MG3, MG4, Marvel R
BYD: Atto 3, Dolphin, Seal, Seal U, Han
Suzuki: Swift, Vitara, S-Cross, SX4, Jimny, Grand Vitara, Baleno, Alto, Ignis
Volvo: S40, S60, S80, S90, V40, V60, V90, XC40, XC60, XC90, C30, EX30
Mazda: 2, 3, 6, 323, 626, CX-3, CX-5, CX-30, MX-5, MX-30
Mitsubishi: L200, ASX, Eclipse Cross, Outlander, Space Star, Lancer, Colt, Carisma
Mini: Cooper, Cooper S, Clubman, Countryman, Aceman
Alfa Romeo: Giulietta, Giulia, Stelvio, Tonale, Junior, MiTo, 147, 156, 159
Jeep: Renegade, Compass, Avenger, Cherokee, Grand Cherokee, Wrangler
Land Rover: Range Rover, Range Rover Sport, Range Rover Evoque, Range Rover Velar, Discovery, Discovery Sport, Defender, Freelander
Porsche: Macan, Cayenne, Panamera, Taycan, 911, Boxster, Cayman
Tesla: Model Y, Model 3, Model S, Model X
Chevrolet: Cruze, Aveo, Lacetti, Kalos, Captiva, Spark, Rezzo, Epica
Subaru: Forester, XV, Crosstrek, Outback, Impreza, Legacy
SsangYong: Korando, Tivoli, Rexton, Musso, Musso Grand, Actyon, Kyron, Torres
Lada: Samara, Vega, Niva, Kalina
Isuzu: D-Max, NPR, NLR
Daewoo: Nexia, Lanos, Nubira, Matiz, Espero
Smart: ForTwo, ForFour, #1, #3
DS: DS 3, DS 4, DS 5, DS 7
Daihatsu: Terios, Sirion, Cuore, Feroza
Rover: 214, 216, 25, 45, 75
Saab: 9-3, 9-5
Lexus: UX, NX, RX, ES, LBX
Jaguar: XE, XF, E-Pace, F-Pace
`;

/**
 * Follows the same line format as the cars. The two tables are never merged, so Honda, Suzuki and
 * BMW stand in both, each time with the models of that kind only. A brand must have a single line
 * per table, because a second one would become a second entry of the same name. Models are text
 * even when they look like numbers, as with Jawa's 350 and 634.
 */
const MOTORCYCLES = `
Honda: PCX 125, Activa 125, Dio, Forza 250, Forza 350, Forza 750, ADV 350, SH 125i, CB 125E, CBF 150, CB 250R, CBR 250R, CB 500F, CBR 650R, CB 650R, CB 750 Hornet, NC 750X, X-ADV, XL 750 Transalp, CRF 250L, CRF 1100L Africa Twin
Yamaha: NMAX 125, NMAX 155, XMAX 250, XMAX 300, TMAX, D'elight 125, RayZR, YBR 125, YZF-R25, MT-25, MT-03, MT-07, MT-09, Tracer 7, Tracer 9, Ténéré 700, YZF-R6
Mondial: Drift L 125, Drift 125, Virago 50, Turismo 50, Masti 125, X-Treme Maxx 200i, Road Boy, Strada 125, MH Drift, Wing 50, Exon 125, ZNU
Kuba: Superlight 200, Blueberry, Çita 100R, Çita 180R, Trendy 50, Bluebird 125, Black Cat, Tk 03, Brilliant 125, Space 50
Bajaj: Pulsar NS125, Pulsar NS160, Pulsar NS200, Pulsar RS200, Pulsar N250, Dominar 250, Dominar 400, Discover 125, Boxer 150, V15
TVS: Apache RTR 150, Apache RTR 200, Apache RR 310, Jupiter 125, NTORQ 125, Wego, Raider 125
SYM: Jet 14, Jet X 125, Joymax 250i, Joyride S 200i, Fiddle III, Symphony ST, Cruisym 250i, Maxsym TL, ADXTG
Hero: Dash, Pleasure, Splendor, Hunk, Karizma, Xpulse 200
RKS: Spontini 110, Blazer 50, Bitter 50, Dark Blue 125, Wildcat 125, Newlight 125, RN 180, TNT 25
Arora: Cappucino 50, Mojito, Max-T 250, Freedom 50, Verano 125, ZRX 200
CFMoto: 250NK, 250SR, 250CL-X, 450NK, 450SR, 450MT, 650NK, 650MT, 700CL-X, 800MT
Suzuki: Address 110, Burgman 125, Burgman 200, Burgman 400, GSX-R125, GSX-S750, V-Strom 250, V-Strom 650, Hayabusa, Inazuma
Kawasaki: Ninja 250, Ninja 300, Ninja 400, Ninja 650, Z250, Z400, Z650, Z900, Versys 650, Vulcan S, J300
KTM: 125 Duke, 200 Duke, 250 Duke, 390 Duke, 390 Adventure, 790 Duke, 890 Adventure, RC 390
BMW: C 400 X, C 400 GT, G 310 R, G 310 GS, F 750 GS, F 850 GS, F 900 R, R 1200 GS, R 1250 GS, R 1300 GS, S 1000 RR
Vespa: Primavera 150, Sprint 150, GTS 150, GTS 300, LX 150
Piaggio: Liberty 125, Medley 150, Beverly 300, MP3 300, X7 250
Kymco: Agility 125, Downtown 250i, Xciting 400i, People S 200, Like 125, AK 550
Benelli: TNT 125, TNT 250, Leoncino 250, Leoncino 500, TRK 251, TRK 502, Imperiale 400
Royal Enfield: Classic 350, Hunter 350, Meteor 350, Himalayan 411, Himalayan 450, Interceptor 650
Triumph: Speed 400, Street Triple, Tiger 900, Bonneville T120, Trident 660
Ducati: Scrambler, Monster, Multistrada V2, Multistrada V4, Panigale V2
Aprilia: SR GT 200, RS 457, RS 660, Tuareg 660
Harley-Davidson: Sportster 883, Iron 883, Forty-Eight, Street Bob, Fat Boy, Pan America
Jawa: 350, 634, RVM 500
Falcon: Attack 50, Cooper 50, Dolphin 100, Magic 50, Martini 50, Soft 50
`;

// biome-ignore format: one row of names
const COLORS = [
  'Beyaz', 'Siyah', 'Gri', 'Gümüş', 'Füme', 'Kırmızı', 'Bordo', 'Mavi', 'Lacivert', 'Turkuaz', 'Yeşil', 'Sarı', 'Turuncu',
  'Kahverengi', 'Bej', 'Şampanya', 'Altın', 'Mor', 'Pembe',
];

/**
 * The last year in the proposed list, itself included. It limits only what is proposed: the
 * vehicle routes accept years from 1900 on, so an older vehicle can still be stored.
 */
const FIRST_YEAR = 1970;

/**
 * The trim takes off the line breaks next to the backticks, which would otherwise become nameless
 * brands at both ends. "Togg: T10X, T10F" turns into the name Togg with the models T10X and T10F.
 * The separators include their space, so a comma without one would leave two models joined as one,
 * and a second colon with a space would cut off the rest of the line. Each brand needs at least
 * one model.
 */
const brands = (register: string) =>
  register
    .trim()
    .split('\n')
    .map((line) => line.split(': '))
    .map(([name, models = '']) => ({ name, models: models.split(', ') }));

/** What the vehicle forms propose while somebody types. */
export function catalog() {
  // The list runs from next year down to FIRST_YEAR, newest first. If today is in 2025, nextYear
  // is 2026 and the length is 2026 - 1970 + 1 = 57; the + 1 is what keeps 1970 in, as the last
  // index, 56, gives 2026 - 56.
  const nextYear = today().year + 1;
  // Brands and years are new arrays on each call, but colors is the one shared COLORS array, so a
  // caller that changed it would change it for everyone.
  return {
    vehicleCatalog: {
      types: { car: { brands: brands(CARS) }, motorcycle: { brands: brands(MOTORCYCLES) } },
      years: Array.from({ length: nextYear - FIRST_YEAR + 1 }, (_, i) => nextYear - i),
      colors: COLORS,
    },
  };
}
