import { useState } from 'react';
import { type Container, useContainer } from '~/core/container';
import type { CreateOnce } from '~/core/data/CreateOnce';
import { CREATION, entering } from '~/core/router/Entries';
import { useEntry } from './useEntry';

/**
 * For the form of a new record that the server knows by its key. What was sent and never answered is kept with what was
 * typed: who saves that again after the phone has ended the app still gets one record.
 */
export function useCreation<Data, Made>(create: (container: Container) => CreateOnce<Data, Made>) {
  const container = useContainer();
  const [creation] = useState(() => create(container));
  const touch = useEntry({
    name: CREATION,
    read: () => creation.open,
    put: (sent) => {
      creation.open = sent;
    },
  });
  return {
    save(data: Data): Promise<Made> {
      if (!creation.open) touch();
      const saved = creation.save(data);
      // It has its key by now, and no answer yet.
      entering.state++;
      return saved;
    },
  };
}
