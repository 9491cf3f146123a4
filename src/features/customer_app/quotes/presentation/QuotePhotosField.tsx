import addPhoto from 'icon:add_a_photo';
import photoCamera from 'icon:photo_camera';
import photoLibrary from 'icon:photo_library';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { MOST_PHOTOS } from '~/domain/entities/customer_quotes/QuoteReach';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { pickOption } from '~/ui/pickOption';
import { Text } from '~/ui/Text';
import type { NewQuote, QuoteShot } from '../NewQuote';
import { addPhotos } from '../quoteMedia';
import { quoteMediaPickerProvider } from '../quoteMediaPickerProvider';
import { leastPhotos, type QuoteRules } from '../quoteRules';
import classes from './newQuote.module.css';
import { QuotePhotoTile } from './QuotePhotoTile';
import { QuoteSlotBox } from './QuoteSlotBox';

const SOURCES = [
  { value: 'camera', label: 'Kamerayla çek', icon: photoCamera, dataKey: 'quote-source-camera' },
  {
    value: 'gallery',
    label: 'Galeriden seç',
    subtitle: 'Birden çok fotoğraf seçebilirsin',
    icon: photoLibrary,
    dataKey: 'quote-source-gallery',
  },
] as const;

const WHO_SEES = 'Fotoğrafta plaka ya da yüz görünmesin; fotoğraflar talebi gören her işletmeye gider.';

interface QuotePhotosFieldProps {
  quote: NewQuote;
  rules: QuoteRules;
  /** Which photographs help with the chosen trade. */
  guide?: readonly string[];
}

export function QuotePhotosField({ quote, rules, guide = [] }: QuotePhotosFieldProps) {
  const context = useAppContext();
  const { id, shots, photoNote, picking } = useController(quote);
  const least = leastPhotos(rules);
  const isOptional = least < 1;
  const range = isOptional ? `isteğe bağlı, en çok ${MOST_PHOTOS}` : `${least}-${MOST_PHOTOS}`;
  const advice = isOptional
    ? 'Fotoğraf eklemen gerekmez; işi anlatan bir kare ustanın işini kolaylaştırır.'
    : `En az ${least} fotoğraf gerekli. Hasarı yakından ve biraz uzaktan çek.`;

  const add = async () => {
    const source = await pickOption<'camera' | 'gallery'>(context, {
      label: 'Fotoğraf ekle',
      items: SOURCES,
      value: undefined,
    });
    const picker = context.container.read(quoteMediaPickerProvider);
    if (source && context.mounted) await addPhotos(quote, picker, source.value);
  };
  const remove = (shot: QuoteShot) => quote.change({ shots: shots.filter((other) => other !== shot) });
  return (
    <QuoteSlotBox quote={quote} slot="photos">
      <div aria-live="polite" aria-atomic>
        <Text heading weight={700} dataKey="quote-photos-title">
          Fotoğraflar ({range}): {shots.length}/{MOST_PHOTOS}
        </Text>
      </div>
      <Note>
        {advice} {WHO_SEES}
      </Note>
      {shots.length > 0 && (
        <ul className={classes.shots}>
          {shots.map((shot, i) => (
            <QuotePhotoTile key={shot.key} shot={shot} index={i} requestId={id} onRemove={() => remove(shot)} />
          ))}
        </ul>
      )}
      {shots.length < MOST_PHOTOS && (
        <Button
          variant="text"
          icon={addPhoto}
          enabled={!picking}
          busy={picking === 'photos'}
          onPressed={() => void add()}
          dataKey="quote-add-photo"
        >
          Fotoğraf ekle
        </Button>
      )}
      {photoNote && <Text color={rvTokens.warningText}>{photoNote}</Text>}
      {guide.length > 0 && (
        <>
          <Text weight={700}>Hangi kareler işe yarar?</Text>
          <ol className={classes.guide}>
            {guide.map((line) => (
              <li key={line}>{line}</li>
            ))}
          </ol>
        </>
      )}
    </QuoteSlotBox>
  );
}
