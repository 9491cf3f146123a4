import { writeOnTop } from '~/core/network/repeatLost';
import { ApiJobFormRepository } from '~/data/api/ApiJobFormRepository';
import { ApiOrderOpsRepository } from '~/data/api/ApiOrderOpsRepository';
import { ApiServiceOrderRepository } from '~/data/api/ApiServiceOrderRepository';
import type { Writes } from './Writes';

const work = new ApiOrderOpsRepository();
const orders = new ApiServiceOrderRepository();
const forms = new ApiJobFormRepository();
const found = { tradeKey: 'mekanik', formCode: 'obd_ariza', payload: { values: { obd_kodlari: 'P0300' }, share: [] } };

const statusOf = (records: readonly { id: string; status: string }[], wanted: number) =>
  records.find(({ id }) => id === `${wanted}`)?.status;

/** Steps are taken from how the record stands, and only once. */
const stepUnless = (isThere: () => Promise<boolean>, step: () => Promise<unknown>) =>
  writeOnTop(isThere, async (done) => done || step());

export const writes: Writes = {
  sets: {
    'JobFormRepository.createColorApprovalLink': () => forms.createColorApprovalLink('1561'),
    'OrderOpsRepository.shareApprovalLink': () => work.shareApprovalLink('155'),
    'OrderWorkRepository.applyWorkTotal': () => work.applyWorkTotal('167'),
  },
  edits: {
    'OrderOpsRepository.updatePartStatus': ({ orderParts }) => {
      const { id, service_order_id } = orderParts.find(({ status }) => status === 'requested')!;
      const isThere = async () => statusOf(await work.getParts(`${service_order_id}`), id) === 'ordered';
      return stepUnless(isThere, () => work.updatePartStatus(`${id}`, 'ordered'));
    },
    'OrderOpsRepository.updateTask': () => {
      const isThere = async () => statusOf(await work.getTasks('150'), 1501) === 'completed';
      return stepUnless(isThere, () => work.updateTask('1501', 'completed'));
    },
    'OrderWorkRepository.updateWorkItem': ({ workItems }) => {
      const { id, service_order_id } = workItems.find(({ status }) => status === 'planned')!;
      const isThere = async () => statusOf(await work.getWorkItems(`${service_order_id}`), id) === 'in_progress';
      return stepUnless(isThere, () => work.updateWorkItem(`${id}`, { status: 'in_progress' }));
    },
    'ServiceOrderRepository.updateOrderStatus': () => {
      const isThere = async () => (await orders.findOrder('167'))?.status === 'inspection';
      return stepUnless(isThere, () => orders.updateOrderStatus('167', 'inspection', false));
    },
  },
  takes: {
    'JobFormRepository.addWorkPlan': () =>
      forms.addWorkPlan('123', { id: '1230', workPlan: ['Ön aks balata değişimi × 1'] }),
    'JobFormRepository.save': () => forms.save('167', found),
    'OrderOpsRepository.cancelApproval': () => work.cancelApproval('155', '155'),
    'OrderOpsRepository.createApproval': () =>
      work.createApproval('167', { description: 'Balata', amount: 900, items: [] }, []),
    'OrderOpsRepository.createPart': () => work.createPart('167', { name: 'Balata' }, []),
    'OrderOpsRepository.createTask': () => work.createTask('167', { title: 'Yol testi', priority: 'low' }, []),
    'OrderWorkRepository.addWorkItem': () => work.addWorkItem('167', { name: 'Yol testi', quantity: 1 }, []),
    'OrderOpsRepository.phoneApprove': () => work.phoneApprove('155', '155'),
  },
};
