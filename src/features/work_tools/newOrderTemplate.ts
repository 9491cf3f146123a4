import type { Container } from '~/core/container';
import { CreateOnce } from '~/core/data/CreateOnce';
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import { differences } from '~/domain/changes/withChanges';
import type { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { areApart } from '~/features/order_ops/workNames';

/** For the form of a new template. What is corrected after a lost reply changes the one that was made. */
export function newOrderTemplate(container: Container): CreateOnce<OrderTemplate, OrderTemplate> {
  const tools = container.read(workToolsRepositoryProvider);
  return new CreateOnce({
    create: (template) => tools.saveOrderTemplate(template),
    update: (_, template, known) => tools.saveOrderTemplate(template, known),
    // The same work may only have got a better name.
    isOther: (sent, next) => areApart(sent.name, next.name) && differences(sent, next).length > 1,
  });
}
