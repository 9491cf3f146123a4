import { useState } from 'react';
import { customerErrorText } from '~/core/network/CustomerApiException';
import { useSave } from '~/ui/saving/useSave';

/** What a form of the vehicle owner's account sends, one at a time, and the line that says what went wrong. */
export function useAccountRequest(failed: (error: unknown) => string = customerErrorText) {
  const [error, setError] = useState<string>();
  const { saving: busy, save } = useSave();
  const send = <T>(request: () => Promise<T>, onDone?: (result: T) => void) => {
    setError(undefined);
    return save(request, { changesData: false, failed, onFailed: setError, onSaved: onDone });
  };
  return { busy, error, setError, send };
}
