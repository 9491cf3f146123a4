/*
 * Opens a sheet of fixed advice on photographing a workshop for its showcase: a numbered list of
 * shots, then a bulleted list of hints, then a note on consent and number plates. Both lists are
 * drawn from the constants here, so their wording and order can change without touching the
 * markup.
 */
import type { AppContext } from '~/core/router';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { showAppSheet } from '~/ui/showAppSheet';
import { Text } from '~/ui/Text';
import classes from './showPhotoTipsSheet.module.css';

/**
 * The order gives the numbers shown, from 1 for the first. The names serve as React keys and must
 * differ from each other. The sheet's title speaks of five shots in words, so it has to change
 * along with the length of this list. As const keeps each entry a pair, which the destructuring
 * below relies on.
 */
const SHOTS = [
  ['Cephe', 'Dükkânın dışarıdan görünüşü, tabela okunur hâlde.'],
  ['Tezgâh', 'İçerisi: lift, tezgâh, düzen.'],
  ['Ekip', 'Siz ve çalışanlarınız, iş kıyafetiyle.'],
  ['İşteki araç', 'Üzerinde çalıştığınız bir araç — işin kendisi.'],
  ['Teslim', 'Temiz, bitmiş, teslime hazır araç.'],
] as const;

/**
 * Each sentence is its own React key, so no two may be the same. The bullet is drawn apart and
 * hidden from screen readers.
 */
const ADVICE = [
  'Gündüz ışığında çekin; öğle güneşi sert gölge yapar.',
  'Telefonu yatay tutun: vitrin kartları yatay çizilir.',
  'Yaklaşın. Bir kareye her şeyi sığdırmayın.',
  'Lensi silin. Parmak izi fotoğrafın yarısını mahveder.',
  'Filtre kullanmayın: abartılı renk hayal kırıklığı üretir.',
];

/** Which photos a showcase needs, and how to take them. */
export function showPhotoTipsSheet(context: AppContext): void {
  // Not awaited, since the sheet gives no answer that a caller could use; the function returns
  // while it is still open.
  void showAppSheet(context, <PhotoTips />);
}

function PhotoTips() {
  return (
    <AppSheetBody title="Vitrininizi tamamlayan beş kare">
      <div className={classes.tips}>
        <p>
          Araç sahibi önce dükkâna bakar. "20 yıllık tecrübe" cümlesini herkes yazar; tezgâhın gerçek hâlini kimse
          uyduramaz.
        </p>
        <ol>
          {SHOTS.map(([name, description], i) => (
            <li key={name}>
              <span className={classes.number}>{i + 1}</span>
              <span>
                <strong>{name}.</strong> {description}
              </span>
            </li>
          ))}
        </ol>
        <Text heading size={15} weight={800}>
          Nasıl çekilir
        </Text>
        <ul>
          {ADVICE.map((advice) => (
            <li key={advice}>
              <span aria-hidden>•</span>
              {advice}
            </li>
          ))}
        </ul>
        <p className={classes.note}>
          Araç kişisel bir veridir. Müşterinin aracını vitrinde göstermek için iş emrinde onayı gerekir; plaka, müşteri
          adı ve tutar hiçbir zaman yayımlanmaz. Plakayı kadraj dışında bırakmak size aittir — uygulama otomatik
          bulanıklaştırma yapmaz.
        </p>
      </div>
    </AppSheetBody>
  );
}
