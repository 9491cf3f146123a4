import type { Container } from '~/core/container';
import { keyOf } from '~/core/container/keyOf';
import { CreateOnce } from '~/core/data/CreateOnce';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { lookFirst, seekAmong } from '~/core/data/lookFirst';
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { orderTemplatesProvider } from '~/features/providers/workTools';

const wordsOf = (template: OrderTemplate) => keyOf(OrderTemplate.toJson(template));

/** For the form of a new template. What is corrected after a lost reply changes the one that was made. */
export function newOrderTemplate(container: Container): CreateOnce<OrderTemplate, OrderTemplate> {
  const tools = container.read(workToolsRepositoryProvider);
  const save = async (template: OrderTemplate, known?: KnownVersions<OrderTemplate>) => {
    await tools.saveOrderTemplate(template, known);
    return template;
  };
  const seek = seekAmong<OrderTemplate, OrderTemplate>({
    known: () => container.read(orderTemplatesProvider).value,
    load: () => tools.orderTemplates(),
    isOf: (stored, sent) => wordsOf(stored) === wordsOf(sent),
  });
  return new CreateOnce({
    create: lookFirst((template) => save(template), seek),
    update: (_, template, known) => save(template, known),
  });
}
