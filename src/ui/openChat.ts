import type { AppContext } from '~/core/router/AppContext';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { platform } from '~/platform';
import { copyWithNotice } from './copyWithNotice';
import { openExternalOrCopy } from './openExternalOrCopy';

interface ChatMessage {
  readonly text: string;
  /** Without a number the user picks the chat. */
  readonly phone?: string;
}

const chatWith = ({ text, phone }: ChatMessage) => WhatsAppUtils.waUri(text, { phone });

/**
 * Opens WhatsApp with a message that has to be asked for first, for the user to send; where it can't be opened, copies
 * the text instead, and `label` says both. Call it within the tap, with the promise of a message: one of none when
 * there is nothing to send after all. Fails when the message does not come.
 */
export async function openChat(
  context: AppContext,
  message: Promise<ChatMessage | undefined>,
  label = 'WhatsApp açılamadı; mesaj',
): Promise<void> {
  const chat = message.then((written) => written && chatWith(written));
  const opened = await platform.urlLauncher.open(chat).catch(() => false);
  const written = await message;
  if (opened || !written || !context.mounted) return;
  // Some phones have forgotten the tap by now, and copy nothing.
  const again = () => void openExternalOrCopy(context, chatWith(written), written.text, label);
  await copyWithNotice(context, written.text, label, { again });
}
