/*
 * Explains why scanning cannot go on and offers ways forward, chosen by the kind of problem. The
 * table gives each problem its icon, texts and an ordered list of ways; the component maps each
 * way to an action on the scanner or to the caller's onManual. Picking a photo from the gallery is
 * offered below them in each case.
 */
import noPhotography from 'icon:no_photography';
import photoLibrary from 'icon:photo_library';
import searchOff from 'icon:search_off';
import videocamOff from 'icon:videocam_off';
import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { MessageView } from '~/shared/widgets/MessageView';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import type { PlateScanner } from '../PlateScanner';
import classes from './PlainView.module.css';

/**
 * The first way of each entry becomes the filled button and the others are outlined, so their
 * order sets what is recommended. The words of a way are also its React key, its data key and its
 * key in "take". Because of "as const" they are literal types, so a way without an action there
 * does not compile.
 */
const messages = {
  denied: {
    icon: noPhotography,
    title: 'Kamera izni verilmedi',
    text: "Plakayı kamerayla okumak için telefonun Ayarlar > Uygulamalar bölümünden Ravelo'ya kamera izni verin. İzin vermeden de plakayı elle yazabilirsiniz.",
    ways: ['Elle yaz', 'Tekrar dene'],
  },
  failed: {
    icon: videocamOff,
    title: 'Canlı kamera açılamadı',
    text: 'Sistem kamerasıyla tek fotoğraf çekip okumayı deneyebilir ya da plakayı elle yazabilirsiniz.',
    ways: ['Fotoğrafla dene', 'Elle yaz'],
  },
  photoEmpty: {
    icon: searchOff,
    title: 'Plaka okunamadı',
    text: 'Plakayı çerçeveyi dolduracak kadar yakından, yatay ve net çekin.',
    ways: ['Yakından tekrar çek', 'Elle yaz'],
  },
} as const;

interface ScannerMessageProps {
  scanner: PlateScanner;
  /**
   * Tied to the keys of the table, so a new message widens this type by itself.
   */
  about: keyof typeof messages;
  onManual: () => void;
}

/** Why there is no live picture, and what to do instead. */
export function ScannerMessage({ scanner, about, onManual }: ScannerMessageProps) {
  const { icon, title, text, ways } = messages[about];
  // Used for photoEmpty alone, where it takes the place of the advice while the reader loads. The
  // texts for denied and failed stay, because they tell what is wrong with the camera.
  const loading = useController(scanner.readerLoading);
  // Has an action for each way in the table. After an empty photo the scanner restarts with
  // closeRange, whereas trying again after a denied permission calls start.
  const take = {
    'Elle yaz': onManual,
    'Tekrar dene': () => scanner.start(),
    'Fotoğrafla dene': () => scanner.takePhoto(),
    'Yakından tekrar çek': () => scanner.restart({ closeRange: true }),
  };
  return (
    <MessageView
      art={<Icon path={icon} size={56} color={rvTokens.textSecondary} />}
      title={title}
      text={about === 'photoEmpty' ? (loading ?? text) : text}
      action={
        <div className={classes.ways}>
          {ways.map((way, i) => (
            <Button
              key={way}
              wide
              variant={i === 0 ? 'filled' : 'outlined'}
              onPressed={take[way]}
              dataKey={`plate-msg-${way}`}
            >
              {way}
            </Button>
          ))}
          <Button
            variant="text"
            icon={photoLibrary}
            onPressed={() => scanner.pickFromGallery()}
            dataKey="plate-gallery"
          >
            Galeriden seç
          </Button>
        </div>
      }
    />
  );
}
