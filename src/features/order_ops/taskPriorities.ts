import { openVocabulary } from '~/domain/enums/openVocabulary';

const labels = { low: 'Düşük', normal: 'Normal', high: 'Yüksek', urgent: 'Acil' };

export const taskPriorities = Object.entries(labels).map(([value, label]) => ({ value, label }));

export const taskPriorityLabelTr = openVocabulary(labels);
