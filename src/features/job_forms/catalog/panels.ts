import { choices } from './fields.ts';

/** What the damage map shows. */
export const BODY_PANELS = choices({
  on_tampon: 'Ön tampon',
  kaput: 'Kaput',
  tavan: 'Tavan',
  bagaj: 'Bagaj kapağı',
  arka_tampon: 'Arka tampon',
  sol_on_camurluk: 'Sol ön çamurluk',
  sol_on_kapi: 'Sol ön kapı',
  sol_arka_kapi: 'Sol arka kapı',
  sol_arka_camurluk: 'Sol arka çamurluk',
  sag_on_camurluk: 'Sağ ön çamurluk',
  sag_on_kapi: 'Sağ ön kapı',
  sag_arka_kapi: 'Sağ arka kapı',
  sag_arka_camurluk: 'Sağ arka çamurluk',
});

/** With what lies under the skin. */
export const ALL_PANELS = [
  ...BODY_PANELS,
  ...choices({
    on_panel: 'Ön panel',
    sol_podye: 'Sol podye',
    sag_podye: 'Sağ podye',
    sol_direk: 'Sol direkler (A-B-C)',
    sag_direk: 'Sağ direkler (A-B-C)',
    sol_marspiyel: 'Sol marşpiyel',
    sag_marspiyel: 'Sağ marşpiyel',
    arka_panel: 'Arka panel',
    bagaj_havuzu: 'Bagaj havuzu',
    sasi_uzanti: 'Şasi uzantıları',
  }),
];
