import { inDays } from '../figures.ts';
import { drawPicture } from '../pictures.ts';
import type { Row } from '../Row.ts';

export type PaperRow = Row & {
  readonly account_id: number;
  readonly kind: string;
  readonly title: string | null;
  readonly vehicle_id: number | null;
  readonly file: File;
  readonly uploaded_at: string;
};

const LETTER = `%PDF-1.4
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj 2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 300 200]/Contents 4 0 R/Resources<</Font<</F<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>>>>>>>endobj
4 0 obj<</Length 44>>stream
BT /F 18 Tf 40 120 Td (Kasko policesi) Tj ET
endstream endobj
trailer<</Root 1 0 R>>`;

/** A vehicle owner's papers, and the workshops that he likes. */
export function papers() {
  return {
    papers: [
      {
        id: 2,
        account_id: 1,
        kind: 'registration',
        title: null,
        vehicle_id: 1,
        file: new File(
          [drawPicture('document', { plate: '34 ZYN 415', color: 'Kırmızı', mileage: 84_200 })],
          'belge.svg',
          {
            type: 'image/svg+xml',
          },
        ),
        uploaded_at: inDays(-12),
      },
      {
        id: 1,
        account_id: 1,
        kind: 'insurance',
        title: 'Kasko poliçesi',
        vehicle_id: 1,
        file: new File([LETTER], 'belge.pdf', { type: 'application/pdf' }),
        uploaded_at: inDays(-40),
      },
    ] as PaperRow[],
    /** Slugs of workshops, by the vehicle owner who likes them. */
    favorites: new Map([[1, ['aydin-oto-servis']]]),
    /** What became of a booking, by the token that the phone made for it. */
    bookingTokens: new Map<string, number>(),
  };
}
