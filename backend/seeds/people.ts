import type { Row } from '../world.ts';

const OWNER = 1;

/** The workshop and who works there. */
export function people(): { users: Row[]; businesses: Row[]; memberships: Row[] } {
  return {
    users: [
      {
        id: OWNER,
        full_name: 'Kemal Aydın',
        phone: '05321112233',
        email: 'kemal@aydinoto.example',
        password: 'ravelo123',
        is_active: true,
      },
    ],
    businesses: [
      {
        id: 1,
        name: 'Aydın Oto Servis',
        phone: '02125550101',
        city: 'İstanbul',
        district: 'Ümraniye',
        address: 'Dudullu Sanayi Sitesi 4. Blok No: 12',
        categories: ['mekanik', 'oto_elektrik'],
      },
    ],
    memberships: [
      { id: 1, user_id: OWNER, business_id: 1, role: 'owner', is_owner: true, permissions: ['orders.create'] },
    ],
  };
}
