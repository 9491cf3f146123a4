import { openVocabulary } from '~/domain/enums/openVocabulary';
import { itemsOf } from '~/ui/itemsOf';

const labels = { low: 'Düşük', normal: 'Normal', high: 'Yüksek', urgent: 'Acil' };

export const taskPriorities = itemsOf(labels);

export const taskPriorityLabelTr = openVocabulary(labels);
