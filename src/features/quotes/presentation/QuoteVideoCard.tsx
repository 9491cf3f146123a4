/*
 * Shows a card for the customer's video with its length and a button to play it. The card itself
 * loads nothing: the video's bytes are asked for through the repository when the viewer wants
 * them.
 */
import playArrow from 'icon:play_arrow';
import videocam from 'icon:videocam';
import { useAppContext } from '~/core/router';
import { joined } from '~/core/utils/joined';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import { QuoteMediaInfo } from '~/domain/entities/quote_center/QuoteMediaInfo';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { showQuoteVideo } from './showQuoteVideo';

interface QuoteVideoCardProps {
  requestId: string;
  video: QuoteMediaInfo;
}

export function QuoteVideoCard({ requestId, video }: QuoteVideoCardProps) {
  const context = useAppContext();
  const quotes = context.container.read(quoteRequestRepositoryProvider);
  // Passes a function, not the bytes, so that drawing the card starts no download and the viewer
  // decides when to call it.
  const watch = () => showQuoteVideo(context, () => quotes.videoBytes(requestId));
  return (
    <Card dataKey="quote-video">
      <ListTile
        icon={videocam}
        title="Müşterinin videosu"
        subtitle={joined(['Sesli', QuoteMediaInfo.lengthLabel(video)])}
        trailing={
          <Button variant="tonal" icon={playArrow} onPressed={() => void watch()} dataKey="quote-video-play">
            İzle
          </Button>
        }
      />
    </Card>
  );
}
