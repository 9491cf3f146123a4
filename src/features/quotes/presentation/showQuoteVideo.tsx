/*
 * Shows a customer's film in a dialog with one button to play and pause. The player loads the film
 * through a temporary file and begins by itself where the phone allows it. Its state follows the
 * events of the video element and not the taps, so the button shows what the film really does.
 */
import pause from 'icon:pause-fill';
import playArrow from 'icon:play_arrow-fill';
import { useRef, useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import { useTemporaryFile } from '~/platform/useTemporaryFile';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { IconButton } from '~/ui/IconButton';
import { ProgressRing } from '~/ui/ProgressRing';
import classes from './showQuoteVideo.module.css';

/** Plays what the customer has filmed. Nothing of it stays on the phone. */
export async function showQuoteVideo({ router }: AppContext, load: () => Promise<Blob>): Promise<void> {
  await router.show(<QuoteVideoDialog load={load} />);
}

function QuoteVideoDialog({ load }: { load: () => Promise<Blob> }) {
  const { dismiss } = useLayer();
  return (
    <Dialog
      title="Müşterinin videosu"
      actions={
        <Button variant="text" onPressed={dismiss}>
          Kapat
        </Button>
      }
      dataKey="quote-video-dialog"
    >
      <div className={classes.player}>
        <Player load={load} />
      </div>
    </Dialog>
  );
}

function Player({ load }: { load: () => Promise<Blob> }) {
  const { address, failed } = useTemporaryFile(load);
  const video = useRef<HTMLVideoElement>(null);
  // It starts as loading and moves to paused or playing by the element's events. Broken is final
  // here: the video is no longer rendered, so no further event can change it.
  const [state, setState] = useState<'loading' | 'playing' | 'paused' | 'broken'>('loading');

  if (failed || state === 'broken') {
    return <p role="alert">Video açılamadı. Bağlantınızı kontrol edip tekrar deneyin.</p>;
  }
  const isPlaying = state === 'playing';
  // Asks the element only. The state changes when its playing or pause event arrives, so a play
  // that the browser refuses does not turn the button.
  const toggle = () => (isPlaying ? video.current?.pause() : void video.current?.play());
  // The video is rendered but hidden while loading, as it has to be in the document to load and
  // send its events. The metadata event moves loading to paused and leaves a film that already
  // plays alone.
  return (
    <>
      {state === 'loading' && <ProgressRing />}
      {address && (
        // biome-ignore lint/a11y/useMediaCaption: a customer's own film has none
        <video
          ref={video}
          src={address}
          hidden={state === 'loading'}
          autoPlay
          playsInline
          // An iPhone reads no more than that before somebody taps on "play".
          onLoadedMetadata={() => setState((now) => (now === 'loading' ? 'paused' : now))}
          onPlaying={() => setState('playing')}
          onPause={() => setState('paused')}
          onError={() => setState('broken')}
        />
      )}
      {state !== 'loading' && (
        <IconButton
          icon={isPlaying ? pause : playArrow}
          tooltip={isPlaying ? 'Duraklat' : 'Oynat'}
          onPressed={toggle}
          dataKey="quote-video-toggle"
        />
      )}
    </>
  );
}
