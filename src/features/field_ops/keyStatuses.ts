import { openVocabulary } from '~/domain/enums/openVocabulary';

const labels = {
  received: 'Teslim alındı',
  office: 'Ofiste',
  cabinet: 'Anahtar dolabında',
  with_staff: 'Personelde',
  in_vehicle: 'Aracın içinde',
  with_customer: 'Müşteride',
  delivered: 'Teslim edildi',
  lost: 'Kayıp / aranıyor',
};

/** Where a key may be, in the order in which it is offered. */
export const keyStatuses = Object.keys(labels);

export const keyStatusLabelTr = openVocabulary(labels);
