import { ApiWorkToolsRepository } from '~/data/api/ApiWorkToolsRepository';
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { WorkPriceChange } from '~/domain/entities/WorkPriceList';
import type { Writes } from './Writes';

const tools = new ApiWorkToolsRepository();

async function renameTemplate() {
  const [template] = await tools.orderTemplates();
  return tools.saveOrderTemplate({ ...template!, name: 'Balata' }, [template!]);
}

async function rewordReply() {
  const [reply] = (await tools.replyTemplates('reviewReply')).templates;
  return tools.saveReplyTemplate({ ...reply!, body: 'Yine bekleriz.' }, [reply!]);
}

async function changePrice() {
  const [row] = (await tools.priceList()).rows;
  const loaded = WorkPriceChange.of(row!);
  return tools.savePrice({ ...loaded, price: 1_750 }, [loaded]);
}

export const writes: Writes = {
  asks: {
    'WorkToolsRepository.draftFromOrder': () => tools.draftFromOrder('162'),
  },
  edits: {
    'WorkToolsRepository.saveOrderTemplate': renameTemplate,
    'WorkToolsRepository.saveReplyTemplate': rewordReply,
    'WorkToolsRepository.savePrices': changePrice,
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
