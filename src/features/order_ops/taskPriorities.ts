import { itemsOf } from '~/core/widgets/itemsOf';
import { openVocabulary } from '~/domain/enums/openVocabulary';

const labels = { low: 'Düşük', normal: 'Normal', high: 'Yüksek', urgent: 'Acil' };

export const taskPriorities = itemsOf(labels);

export const taskPriorityLabelTr = openVocabulary(labels);
