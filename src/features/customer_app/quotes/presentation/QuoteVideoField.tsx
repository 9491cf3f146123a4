/*
 * Lets the customer add one short video to the request, or take it out again. What is shown
 * follows from the quote's state: a removable chip once there is a video, otherwise a hint and a
 * button. The button passes the quote and the picker to addVideo, which writes the outcome back
 * into the quote.
 */
import videocam from 'icon:videocam';
import { useContainer, useController } from '~/core/container';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import type { NewQuote } from '../NewQuote';
import { addVideo } from '../quoteMedia';
import { quoteMediaPickerProvider } from '../quoteMediaPickerProvider';
import { QuoteSlotBox } from './QuoteSlotBox';

export function QuoteVideoField({ quote }: { quote: NewQuote }) {
  const container = useContainer();
  // Either video or keepVideo brings up the chip, so removing it resets both; with one left set
  // the chip would stay. A running photo pick also disables the button, but only a video pick
  // makes it look busy.
  const { video, keepVideo, picking } = useController(quote);
  return (
    <QuoteSlotBox quote={quote} slot="video">
      <Text heading weight={700}>
        Sesli video (isteğe bağlı, en çok 10 saniye)
      </Text>
      {video || keepVideo ? (
        <Row>
          <Chip
            label="Video eklendi"
            icon={videocam}
            deleteTooltip="Videoyu kaldır"
            onDeleted={() => quote.choose({ video: undefined, keepVideo: false }, 'video')}
          />
        </Row>
      ) : (
        <>
          <Note>
            Ses, tıkırtı ya da titreşim varsa kısa bir video ustanın işini kolaylaştırır. Videoda plaka ya da yüz
            görünmesin.
          </Note>
          <Button
            variant="text"
            icon={videocam}
            enabled={!picking}
            busy={picking === 'video'}
            onPressed={() => void addVideo(quote, container.read(quoteMediaPickerProvider))}
            dataKey="quote-add-video"
          >
            Video ekle
          </Button>
        </>
      )}
    </QuoteSlotBox>
  );
}
