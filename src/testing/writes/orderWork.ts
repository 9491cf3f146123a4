import { Container } from '~/core/container';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { writeOnTop } from '~/core/data/writeOnTop';
import { ApiBusinessRepository } from '~/data/api/ApiBusinessRepository';
import { ApiJobFormRepository } from '~/data/api/ApiJobFormRepository';
import { ApiOrderOpsRepository } from '~/data/api/ApiOrderOpsRepository';
import { ApiServiceOrderRepository } from '~/data/api/ApiServiceOrderRepository';
import { type FiledForm, JobRecord } from '~/domain/entities/JobRecord';
import { measurementFields } from '~/features/order_ops/measurementFields';
import { byCode, type Measurements } from '~/features/order_ops/measurementsToSave';
import { OrderWork } from '~/features/order_ops/OrderWork';
import type { World } from '../../../backend/world';
import type { EditedRecord, Writes } from './Writes';

const work = new ApiOrderOpsRepository();
const orders = new ApiServiceOrderRepository();
const forms = new ApiJobFormRepository();
const found = { tradeKey: 'mekanik', formCode: 'obd_ariza', payload: { values: { obd_kodlari: 'P0300' }, share: [] } };

const statusOf = (records: readonly { id: string; status: string }[], wanted: number) =>
  records.find(({ id }) => id === `${wanted}`)?.status;

/** A maintenance card of an order that is still being worked on. */
async function filedCard({ jobRecords, serviceOrders }: World) {
  const isOpen = (orderId: unknown) =>
    serviceOrders.some(({ id, status }) => id === orderId && status !== 'delivered' && status !== 'canceled');
  const row = jobRecords.find((record) => record.form_code === 'mekanik_bakim' && isOpen(record.service_order_id))!;
  const orderId = `${row.service_order_id}`;
  const { records } = await forms.getOrderJobForms(orderId);
  return { orderId, card: JobRecord.filed(records.find(({ id }) => id === `${row.id}`)!) };
}

const filledForm: EditedRecord = {
  read: async (world) => (await filedCard(world)).card.values,
  async open(world) {
    const { orderId, card } = await filedCard(world);
    const known: KnownVersions<FiledForm> = [card];
    return (answers) => {
      const payload = { ...card, values: { ...card.values, ...answers } };
      return forms.save(orderId, { tradeKey: 'mekanik', formCode: 'mekanik_bakim', payload }, { known });
    };
  },
  entered: [{ km: 99_000 }, { km: 98_000 }, { yag_litre: 5 }],
  told: 'Kilometre «98000 km»',
};

async function plannedItem({ workItems }: World) {
  const { id, service_order_id } = workItems.find(({ status }) => status === 'planned')!;
  const orderId = `${service_order_id}`;
  const items = await work.getWorkItems(orderId);
  return { orderId, item: items.find((item) => item.id === `${id}`)! };
}

const measuredWork: EditedRecord = {
  async read(world) {
    const { item } = await plannedItem(world);
    return Object.fromEntries(item.measurements.map(({ code, value }) => [code, value]));
  },
  async open(world) {
    const { orderId, item } = await plannedItem(world);
    const loaded = { items: [item], recentNames: [], catalog: [] };
    const page = new OrderWork(new Container(), orderId, loaded);
    const fields = measurementFields(await new ApiBusinessRepository().getBusiness());
    const known: KnownVersions<Measurements> = [byCode(item.measurements)];
    return (changes) => {
      const typed = Object.entries(changes).map(([code, value]) => ({ code, value, share: false }));
      return page.measure(item, fields, { known, edited: { ...known[0], ...byCode(typed) } });
    };
  },
  entered: [{ kompresyon: 120 }, { kompresyon: 110 }, { yag_basinci: 4 }],
  told: 'Silindir kompresyonu «110 PSI»',
};

/** Steps are taken from how the record stands, and only once. */
const stepUnless = (isThere: () => Promise<boolean>, step: () => Promise<unknown>) =>
  writeOnTop<boolean, unknown>(isThere, (done) => done || step);

export const writes: Writes = {
  sets: {
    'JobFormRepository.createColorApprovalLink': () => forms.createColorApprovalLink('1561'),
    'OrderOpsRepository.shareApprovalLink': () => work.shareApprovalLink('155'),
    'OrderOpsRepository.applyWorkTotal': () => work.applyWorkTotal('167'),
  },
  edits: {
    'JobFormRepository.save': filledForm,
    'OrderOpsRepository.updateWorkItem': measuredWork,
  },
  once: {
    'OrderOpsRepository.updatePartStatus': ({ orderParts }) => {
      const { id, service_order_id } = orderParts.find(({ status }) => status === 'requested')!;
      const isThere = async () => statusOf(await work.getParts(`${service_order_id}`), id) === 'ordered';
      return stepUnless(isThere, () => work.updatePartStatus(`${id}`, 'ordered'));
    },
    'OrderOpsRepository.updateTask': () => {
      const isThere = async () => statusOf(await work.getTasks('150'), 1501) === 'completed';
      return stepUnless(isThere, () => work.updateTask('1501', 'completed'));
    },
    'OrderOpsRepository.updateWorkItem': ({ workItems }) => {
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
    'OrderOpsRepository.addWorkItem': () => work.addWorkItem('167', { name: 'Yol testi', quantity: 1 }, []),
    'OrderOpsRepository.phoneApprove': () => work.phoneApprove('155', '155'),
  },
};
