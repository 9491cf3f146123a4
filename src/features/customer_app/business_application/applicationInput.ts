import { digitsOf } from '~/core/utils/digitsOf';
import { dialled } from '~/core/utils/phoneNumbers';
import type { BusinessApplicationInput } from '~/domain/entities/BusinessApplicationInput';
import type { ApplicationDraftState } from './ApplicationDraftState';
import type { applicationTexts } from './applicationTexts';

/** What is sent of a draft that is complete. */
export function applicationInput(
  state: ApplicationDraftState,
  texts: ReturnType<typeof applicationTexts>,
): BusinessApplicationInput {
  const typed = (name: keyof typeof texts) => texts[name].text.trim();
  const { category = '', city = '', district = '', location, taxPlate = '' } = state;
  if (!location) throw new Error('An application without a place');
  return {
    fullName: typed('full_name'),
    tcNo: digitsOf(typed('tc_no')),
    phone: digitsOf(dialled(typed('phone'))),
    phoneToken: state.proof?.token ?? '',
    shopName: typed('name'),
    category,
    location,
    city,
    district,
    address: typed('address'),
    siteId: state.siteId,
    block: typed('block'),
    unit: typed('unit'),
    tax: state.noTaxPlate
      ? undefined
      : { number: digitsOf(typed('tax_no')), office: typed('tax_office'), platePath: taxPlate },
    photoPath: state.photo,
    phonePublic: state.phonePublic,
    invoiceTitle: typed('invoice_title'),
    invoiceAddress: typed(state.invoiceAtShop ? 'address' : 'invoice_address'),
  };
}
