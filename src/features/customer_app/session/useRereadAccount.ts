import { customerErrorText } from '~/core/network/CustomerApiException';
import { useAppContext } from '~/core/router';
import { useSave } from '~/ui/saving/useSave';
import { customerSessionProvider } from './customerSessionProvider';

/** For a button that tries once more to read whose session it is. */
export function useRereadAccount() {
  const { container } = useAppContext();
  const { saving: reading, save } = useSave();
  const reread = () =>
    void save(() => container.read(customerSessionProvider.controller).refresh(), {
      changesData: false,
      failed: customerErrorText,
    });
  return { reading, reread };
}
