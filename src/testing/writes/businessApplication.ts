import { ApiBusinessApplicationRepository } from '~/data/api/ApiBusinessApplicationRepository';
import { installPlatform } from '~/platform';
import type { World } from '../../../backend/world';
import type { Writes } from './Writes';

const ZEYNEP = 'mst_first';
const PHONE = '05325550155';

const applications = new ApiBusinessApplicationRepository();

/** Signs another vehicle owner of the demo world in: 2 has a workshop, 3 is asked for more about his. */
function signIn({ customerTokens }: World, id: number): string {
  customerTokens.set(`mst_${id}`, id);
  return `mst_${id}`;
}

function submit({ phoneTokens }: World) {
  phoneTokens.set('proof', PHONE.slice(1));
  const shop = { shopName: 'Arslan Oto', category: 'mekanik', city: 'İstanbul', district: 'Kadıköy' } as const;
  const owner = { fullName: 'Zeynep Arslan', tcNo: '10000000146', phone: PHONE, phoneToken: 'proof' };
  const place = { location: { lat: 41, lng: 29 }, address: 'Sanayi Caddesi 4' };
  return applications.submit(ZEYNEP, { ...owner, ...shop, ...place, phonePublic: false, invoiceTitle: '' }, 'ba-1');
}

async function reply(world: World) {
  const token = signIn(world, 3);
  const { message: question } = (await applications.status(token)) ?? {};
  return applications.reply(token, { question, message: 'Yenisini çektim.' });
}

async function checkPhone({ provedPhones }: World) {
  provedPhones.set('proof', PHONE);
  installPlatform({
    phoneAuth: {
      verify: (_, { onCodeSent }) => onCodeSent('1'),
      signIn: async () => 'proof',
      signOut: async () => {},
    },
  });
  await applications.startPhone(PHONE);
  return applications.checkPhone(ZEYNEP, PHONE, '123456');
}

export const writes: Writes = {
  asks: {
    'BusinessApplicationRepository.panelTicket': (world) => applications.panelTicket(signIn(world, 2)),
    'BusinessApplicationRepository.checkPhone': checkPhone,
  },
  creates: {
    'BusinessApplicationRepository.submit': submit,
  },
  takes: {
    'BusinessApplicationRepository.reply': reply,
  },
};
