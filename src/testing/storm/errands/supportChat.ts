/*
 * Starts a live chat if there is no token yet, then sends up to three messages while there is one.
 * Each text is entered in the ledger before it is sent, and counts as told once its field is
 * empty.
 */
import { LiveChat } from '~/features/support/LiveChat';
import { liveChatTokenProvider } from '~/features/support/liveChatTokenProvider';
import type { Errand } from '../Errand';
import type { Page } from '../Page';

const MOST_TRIES = 4;

/** Taps until the field is empty: then the support team has what stood in it. */
async function say(page: Page, field: LiveChat['draft'], send: () => Promise<void>): Promise<void> {
  const written = page.day.ledger.write('supportChats', page.text('Yardım'));
  field.text = written.words;
  for (let tries = 1; tries < MOST_TRIES; tries++) {
    page.day.note(`tells the support team "${written.words}"`);
    // Two sends at once, like a double tap on the same text.
    await Promise.all([send(), send()]);
    written.isTold = field.text === '';
    if (written.isTold) return;
    await page.pause(1, 20);
    await page.goOn();
  }
}

const errand: Errand = {
  path: '/support/live',
  async play(page) {
    const chat = new LiveChat(page.context);
    page.onLeave(() => chat.dispose());
    void chat.poll();
    chat.choose('question');
    if (page.read(liveChatTokenProvider) === undefined) await say(page, chat.message, () => chat.start());
    // The token is read anew before each message, as it may be gone by then; if the start brought
    // none, nothing more is sent.
    for (let messages = 0; messages < 3 && page.read(liveChatTokenProvider) !== undefined; messages++) {
      await page.pause(2, 20);
      await say(page, chat.draft, () => chat.send());
    }
  },
};
export default errand;
