import videocam from 'icon:videocam';
import { useContainer, useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Text } from '~/ui/Text';
import type { NewQuote } from '../NewQuote';
import { addVideo } from '../quoteMedia';
import { quoteMediaPickerProvider } from '../quoteMediaPickerProvider';
import classes from './newQuote.module.css';
import { QuoteSlotBox } from './QuoteSlotBox';

export function QuoteVideoField({ quote }: { quote: NewQuote }) {
  const container = useContainer();
  const { video, keepVideo, picking } = useController(quote);
  return (
    <QuoteSlotBox quote={quote} slot="video">
      <Text heading weight={700}>
        Sesli video (isteğe bağlı, en çok 10 saniye)
      </Text>
      {video || keepVideo ? (
        <div className={classes.chips}>
          <Chip
            label="Video eklendi"
            icon={videocam}
            deleteTooltip="Videoyu kaldır"
            onDeleted={() => quote.choose({ video: undefined, keepVideo: false }, 'video')}
          />
        </div>
      ) : (
        <>
          <Text size={13} color={rvTokens.textSecondary}>
            Ses, tıkırtı ya da titreşim varsa kısa bir video ustanın işini kolaylaştırır. Videoda plaka ya da yüz
            görünmesin.
          </Text>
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
