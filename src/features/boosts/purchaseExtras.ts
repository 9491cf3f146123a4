import { districtsOf, trProvinceNames } from '~/core/constants/turkishLocations';
import { lowerTurkish } from '~/core/utils/turkish';
import type { BoostPackage } from '~/domain/entities/BoostPackage';

/** A picture for an ad that has passed `inspectCreative`. */
export interface PickedCreative {
  readonly picture: Blob;
  readonly name: string;
  readonly warning?: string;
}

/** What an ad may have besides the workshop's own place and picture. */
export interface PurchaseExtras {
  /** Blank: the workshop's own. */
  readonly district?: string;
  readonly creative?: PickedCreative;
}

export const allowsExtraDistrict = ({ code }: BoostPackage): boolean => code === 'district_boost_weekly';

export const allowsPurchaseCreative = ({ boostType }: BoostPackage): boolean => boostType !== 'emergency_badge';

const fold = (name: string) => lowerTurkish(name.trim());

/** The other districts of the workshop's province. */
export function extraDistrictChoices(city: string, ownDistrict: string): string[] {
  const province = trProvinceNames.find((name) => fold(name) === fold(city));
  return province ? districtsOf(province).filter((district) => fold(district) !== fold(ownDistrict)) : [];
}
