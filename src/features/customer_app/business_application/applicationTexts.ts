import { TextController } from '~/ui/form/TextController';

/** What is typed, by the names that the server has for it. */
export const applicationTexts = () => ({
  full_name: new TextController(),
  tc_no: new TextController(),
  phone: new TextController(),
  code: new TextController(),
  name: new TextController(),
  block: new TextController(),
  unit: new TextController(),
  address: new TextController(),
  tax_no: new TextController(),
  invoice_title: new TextController(),
  tax_office: new TextController(),
  invoice_address: new TextController(),
});
