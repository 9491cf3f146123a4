/*
 * Shows the current province and lets the user change it. One list offers three kinds of choice:
 * the phone's position, no province at all, or a name. Each of them ends in the same setter on the
 * city controller, and the new value comes back from the page as the city prop.
 */
import globe from 'icon:language';
import locationOn from 'icon:location_on';
import myLocation from 'icon:my_location';
import { trProvinceNames } from '~/core/constants/turkishLocations';
import { useAppContext } from '~/core/router';
import { Button } from '~/ui/Button';
import { Divider } from '~/ui/Divider';
import { pickOption, type SelectItem } from '~/ui/pickOption';
import { customerCityProvider } from '../../place/CustomerCityController';
import { cityFromDevice } from '../../place/cityFromDevice';
import { useLocate } from '../../place/useLocate';

const ALL = 'Tüm iller';
/**
 * Stands among the province names as a value, so it must never equal one of them.
 */
const HERE = '__konum__';

/**
 * Undefined is a real choice here, meaning every province. Only the first name gets a divider
 * above it, which parts the names from the two special entries.
 */
const choices: readonly SelectItem<string | undefined>[] = [
  {
    value: HERE,
    label: 'Konumumu kullan',
    subtitle: 'İlini bulur, dükkânları yakından uzağa sıralar. Konum saklanmaz.',
    icon: myLocation,
  },
  { value: undefined, label: ALL, icon: globe },
  ...trProvinceNames.map((name, i) => ({ value: name, label: name, above: i === 0 && <Divider /> })),
];

/** The province whose workshops are shown: chosen from the list, or where the phone is. */
export function ProvinceButton({ city }: { city: string | undefined }) {
  const context = useAppContext();
  // The text is for when no province can be worked out from the position, and it points to the
  // list as the other way.
  const { locating, locate } = useLocate('Konumdan il bulunamadı. İli listeden seçebilirsin.');
  const set = (name: string | undefined) => void context.container.read(customerCityProvider.controller).set(name);
  const choose = async () => {
    const picked = await pickOption(context, { items: choices, value: city, title: 'İl seç' });
    // Test the picked item, not its value: closing the list gives no item, while choosing all
    // provinces gives an item whose value is undefined. The button may also have gone while the
    // list was open.
    if (!picked || !context.mounted) return;
    if (picked.value === HERE) void locate(cityFromDevice, set);
    else set(picked.value);
  };
  return (
    <Button variant="text" icon={locationOn} busy={locating} onPressed={() => void choose()}>
      {city ?? ALL}
    </Button>
  );
}
