/*
 * Lists calls to the work tools repository by the kind of write. The template saves appear twice:
 * as edits of a stored template, with its `known` state, and as takes that save a new one without
 * it. Each edit starts from the first item the server returns, so none of those lists may be
 * empty.
 */
import { ApiWorkToolsRepository } from '~/data/api/ApiWorkToolsRepository';
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { WorkPriceChange } from '~/domain/entities/WorkPriceList';
import { edited, type Writes } from './Writes';

const tools = new ApiWorkToolsRepository();

export const writes: Writes = {
  asks: {
    'WorkToolsRepository.draftFromOrder': () => tools.draftFromOrder('162'),
  },
  edits: {
    'WorkToolsRepository.saveOrderTemplate': edited({
      read: async () => (await tools.orderTemplates())[0]!,
      save: (template, known) => tools.saveOrderTemplate(template, known),
      entered: [{ name: 'Balata' }, { name: 'Fren' }, { estimatedHours: 5 }],
      told: 'Şablon adı «Fren»',
    }),
    'WorkToolsRepository.saveReplyTemplate': edited({
      // Reads the same kind, 'reviewReply', that the take below saves.
      read: async () => (await tools.replyTemplates('reviewReply')).templates[0]!,
      save: (reply, known) => tools.saveReplyTemplate(reply, known),
      entered: [{ body: 'Yine bekleriz.' }, { body: 'Teşekkürler.' }, { title: 'Veda' }],
      told: 'Metin «Teşekkürler.»',
    }),
    'WorkToolsRepository.savePrices': edited({
      // A price is saved as a change and not as a row, so the first row is turned into one here.
      // The second entry, 1_800, is the one `told` shows as «₺1.800», with a point for the
      // thousands.
      read: async () => WorkPriceChange.of((await tools.priceList()).rows[0]!),
      save: (change, known) => tools.savePrice(change, known),
      entered: [{ price: 1_750 }, { price: 1_800 }, { defaultMinutes: 90 }],
      told: 'Fiyat «₺1.800»',
    }),
  },
  removes: {
    'WorkToolsRepository.deleteOrderTemplate': () => tools.deleteOrderTemplate(1),
    'WorkToolsRepository.deleteReplyTemplate': () => tools.deleteReplyTemplate(1),
  },
  takes: {
    'WorkToolsRepository.saveOrderTemplate': () => tools.saveOrderTemplate({ ...OrderTemplate.blank, name: 'Bakım' }),
    'WorkToolsRepository.saveReplyTemplate': () =>
      tools.saveReplyTemplate({ kind: 'reviewReply', title: 'Veda', body: 'Yine bekleriz.' }),
  },
};
