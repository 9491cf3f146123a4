import { withCountry } from './phoneNumbers';

const HOST = import.meta.env.VITE_WHATSAPP_HOST || 'https://wa.me';

export const WhatsAppUtils = {
  /** The number as WhatsApp wants it. */
  waPhone: withCountry,

  /** Opens a chat with a number of digits alone, country code included. */
  chatUri: (digits: string): string => `${HOST}/${digits}`,

  /** Opens a chat with the message written. Without a number the user picks the chat. */
  waUri(message: string, { phone = '' }: { phone?: string } = {}): string {
    const recipient = /\d/.test(phone) ? WhatsAppUtils.waPhone(phone) : '';
    return `${HOST}/${recipient}?text=${encodeURIComponent(message)}`;
  },
};
