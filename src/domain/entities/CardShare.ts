/** What the workshop may send the customer about a card. */
export interface CardShare {
  readonly publicUrl: string;
  readonly smsText: string;
  readonly whatsappUrl?: string;
  readonly canMessage: boolean;
  /** The customer has yet to agree to the use of their data. */
  readonly kvkkRequired: boolean;
}
