/** What one window of the app tells the others on the same phone. */
export type WindowNews =
  /** Somebody has signed in or out, on either side. Who it is, the phone knows, but not who has `left`. */
  | { readonly kind: 'session'; readonly left?: string }
  /** A piece of work has been sent or given up. */
  | { readonly kind: 'workOver'; readonly uuid: string };

export interface OtherWindows {
  tell(news: WindowNews): void;
  /** Calls back with what they tell; the returned function ends that. */
  onNews(listener: (news: WindowNews) => void): () => void;
}

export class BrowserOtherWindows implements OtherWindows {
  #opened: BroadcastChannel | undefined;

  tell(news: WindowNews) {
    this.#channel.postMessage(news);
  }

  onNews(listener: (news: WindowNews) => void) {
    const heard = ({ data }: MessageEvent<WindowNews>) => listener(data);
    this.#channel.addEventListener('message', heard);
    return () => this.#channel.removeEventListener('message', heard);
  }

  get #channel(): BroadcastChannel {
    this.#opened ??= new BroadcastChannel('ravelo');
    return this.#opened;
  }
}
