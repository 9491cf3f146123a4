/**
 * Who receives a shipment of printed cards and where, as plain required texts.
 */
export interface CardShippingAddress {
  readonly name: string;
  readonly phone: string;
  readonly address: string;
}
