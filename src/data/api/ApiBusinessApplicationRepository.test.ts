import { expect, test } from 'vitest';
import type { BusinessApplicationInput } from '~/domain/entities/BusinessApplicationInput';
import { startSession } from '~/testing/session';
import { ApiAccountVitrinRepository } from './ApiAccountVitrinRepository';
import { ApiBusinessApplicationRepository } from './ApiBusinessApplicationRepository';

const applications = new ApiBusinessApplicationRepository();
const picture = () => URL.createObjectURL(new Blob(['a'], { type: 'image/jpeg' }));

const input: BusinessApplicationInput = {
  fullName: 'Zeynep Arslan',
  tcNo: '10000000146',
  phone: '05321234567',
  phoneToken: 'proof',
  shopName: 'Arslan Oto',
  category: 'mekanik',
  location: { lat: 41.0151371, lng: 29 },
  city: 'İstanbul',
  district: 'Kadıköy',
  address: 'Sanayi Caddesi 4',
  siteId: 2,
  block: '',
  tax: { number: '1234567890', office: 'Kadıköy', platePath: picture() },
  phonePublic: false,
  invoiceTitle: '',
};

async function sent(application: BusinessApplicationInput) {
  const { network } = startSession();
  let form = new FormData();
  network.intercept = async (request) => {
    form = await request.formData();
    return Response.json({});
  };
  // The reply says nothing of the application, and yet the server has taken it.
  expect(await applications.submit('mst_1', application, 'ba-1')).toMatchObject({ status: 'pending' });
  return Object.fromEntries([...form].map(([name, value]) => [name, value instanceof File ? value.type : value]));
}

test('an application is sent in the order of the form, without what is empty', async () => {
  const fields = await sent(input);
  expect(
    Object.entries(fields)
      .map(([name, value]) => `${name}=${value}`)
      .join(' '),
  ).toBe(
    'full_name=Zeynep Arslan tc_no=10000000146 phone=05321234567 phone_verification_token=proof name=Arslan Oto ' +
      'categories[0]=mekanik lat=41.015137 lng=29.000000 city=İstanbul district=Kadıköy address=Sanayi Caddesi 4 ' +
      'industrial_site_id=2 tax_no=1234567890 no_tax_plate=0 phone_public=0 invoice_title=Zeynep Arslan ' +
      'tax_office=Kadıköy accept_legal=1 source=mobile tax_plate=application/octet-stream',
  );
  const { tax, ...withoutPlate } = input;
  const others = await sent(withoutPlate);
  expect(others).toMatchObject({ no_tax_plate: '1' });
  expect(Object.keys(others).filter((name) => name.startsWith('tax'))).toEqual([]);
});

test.each([
  [404, {}, undefined],
  [200, { data: { status: 'INFO_REQUESTED', message: '  ', business: 'x' } }, { status: 'none' }],
  [
    200,
    { data: { status: 'info_requested', message: ' Tabela? ' } },
    { status: 'infoRequested', message: ' Tabela? ' },
  ],
  [200, { data: [] }, { status: 'none' }],
])('%i %j as the state of an application', async (status, body, state) => {
  startSession().network.intercept = () => Response.json(body, { status });
  expect(await applications.status('mst_1')).toEqual(state);
});

test('a ticket that is empty opens nothing', async () => {
  startSession().network.intercept = () => Response.json({ data: { panel_ticket: '' } });
  await expect(applications.panelTicket('mst_1')).rejects.toThrow('Yazılıma geçilemedi. Lütfen tekrar dene.');
});

test('industrial sites that are not complete are left out', async () => {
  const good = { id: 12, name: 'Yeni Sanayi', city: 'Ankara' };
  const sites = [{ ...good, id: '12' }, { ...good, id: 12.4 }, { id: 3, name: 'A' }, { ...good, name: 3 }, null];
  startSession().network.intercept = () => Response.json({ data: { sites } });
  expect(await new ApiAccountVitrinRepository().meta()).toEqual({ sites: [good] });
});
