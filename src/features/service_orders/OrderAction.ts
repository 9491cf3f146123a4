import addAPhoto from 'icon:add_a_photo';
import approval from 'icon:approval';
import assignment from 'icon:assignment';
import buildCircle from 'icon:build_circle';
import checklistRtl from 'icon:checklist_rtl';
import compare from 'icon:compare';
import factCheck from 'icon:fact_check';
import handyman from 'icon:handyman';
import link from 'icon:link';
import localShipping from 'icon:local_shipping';
import payments from 'icon:payments';
import send from 'icon:send';
import star from 'icon:star';
import sync from 'icon:sync';

/** What can be done with an order from its page. */
export const OrderAction = {
  status: { key: 'status', label: 'Durum Güncelle', icon: sync },
  notify: { key: 'notify', label: 'Müşteriye Bildir', icon: send },
  photo: { key: 'photo', label: 'Fotoğraf Ekle', icon: addAPhoto },
  showcasePair: { key: 'showcase-pair', label: 'Vitrin Çifti', icon: compare },
  jobForms: { key: 'job-forms', label: 'Meslek Formu', icon: assignment },
  workItems: { key: 'work-items', label: 'Kalemler', icon: handyman },
  payment: { key: 'payment', label: 'Ödeme', icon: payments },
  delivery: { key: 'delivery', label: 'Teslim Et', icon: localShipping },
  reviewInvite: { key: 'review-invite', label: 'Yorum Daveti', icon: star },
  approvals: { key: 'approvals', label: 'Onaylar', icon: approval },
  tracking: { key: 'tracking', label: 'Takip Linki', icon: link },
  intake: { key: 'intake', label: 'Kabul Formu', icon: factCheck },
  tasks: { key: 'tasks', label: 'Görevler', icon: checklistRtl },
  parts: { key: 'parts', label: 'Parçalar', icon: buildCircle },
} as const;
export type OrderAction = keyof typeof OrderAction;
