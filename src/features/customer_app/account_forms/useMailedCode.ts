import { useState } from 'react';
import { text } from '~/core/utils/json';
import { useKeptForm } from '~/features/kept/useKeptForm';
import type { TextController } from '~/ui/form/TextController';

/**
 * `useState` for what is known of a code that was sent, none before that. It is read in another app, and a phone with
 * little room ends this one meanwhile: this comes back then, with the address that it went to. `sentBefore` is of a
 * code that another page has asked for.
 */
export function useMailedCode(email?: TextController, sentBefore?: string) {
  const [sent, setSent] = useState(sentBefore);
  useKeptForm('mailed code', {
    isDone: true,
    write: () => (sent === undefined ? {} : { sent, email: email?.text }),
    restore(written) {
      setSent(text(written.sent));
      if (email) email.text = text(written.email);
    },
  });
  return [sent, setSent] as const;
}
