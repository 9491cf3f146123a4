import type { Row } from '../Row.ts';
import { openForms } from './jobForms.ts';

const PASSWORD = 'ravelo123';

const employee = ['orders.status', 'work_items.manage', 'vehicles.manage'];
const manager = [
  ...employee,
  'orders.create',
  'orders.reopen',
  'orders.deliver',
  'amounts.view',
  'prices.edit',
  'discount.apply',
  'customers.edit',
  'customers.phone',
  'quotes.view',
  'quotes.send',
  'appointments.respond',
  'shared_history.use',
];

/** The built-in roles, with what each may do. */
export const staffRoles: Record<string, { label: string; permissions: string[] }> = {
  owner: {
    label: 'Patron',
    permissions: [
      ...manager,
      'payments.edit',
      'reports.view',
      'records.delete',
      'staff.manage',
      'settings.manage',
      'workshop.manage',
      'booking.settings',
      'showcase.manage',
      'reviews.reply',
      'cards.manage',
      'loyalty.manage',
    ],
  },
  manager: { label: 'Usta', permissions: manager },
  employee: { label: 'Çalışan', permissions: employee },
  accounting: {
    label: 'Muhasebe',
    permissions: ['amounts.view', 'prices.edit', 'payments.edit', 'reports.view', 'customers.edit', 'customers.phone'],
  },
};

export function membership(id: number, user_id: number, business_id: number, role: string): Row {
  const { label, permissions = [] } = staffRoles[role] ?? {};
  return {
    id,
    user_id,
    business_id,
    role,
    role_key: role,
    role_label: label,
    is_owner: role === 'owner',
    can_use_web_panel: role === 'owner' || role === 'accounting',
    is_active: true,
    permissions: [...permissions],
  };
}

const person = (id: number, full_name: string, phone: string, email: string): Row => ({
  id,
  full_name,
  phone,
  email,
  password: PASSWORD,
  is_active: true,
});

const emailInvite = (id: number, full_name: string, email: string, role: string, status: string): Row => ({
  id,
  kind: 'email',
  business_id: 1,
  full_name,
  email,
  phone: null,
  role,
  status,
});

/** The workshop and who works there. */
export function people() {
  const users: Row[] = [
    person(1, 'Kemal Aydın', '05321112233', 'kemal@aydinoto.example'),
    person(2, 'Mustafa Demir', '05334445566', 'mustafa@aydinoto.example'),
    person(3, 'Emre Yıldız', '05357778899', 'emre@aydinoto.example'),
    person(4, 'Selin Kaya', '05369990011', 'selin@aydinoto.example'),
  ];
  const businesses: Row[] = [
    {
      id: 1,
      name: 'Aydın Oto Servis',
      phone: '02125550101',
      city: 'İstanbul',
      district: 'Ümraniye',
      address: 'Dudullu Sanayi Sitesi 4. Blok No: 12',
      categories: ['mekanik', 'oto_elektrik', 'motosiklet'],
      work_trades: ['mekanik', 'oto_elektrik'],
      // Small dents and exhausts are mended here, too.
      job_forms: openForms('mekanik', 'oto_elektrik', 'kaportaci', 'egzoz'),
      vehicle_kinds: ['car'],
      tax_number: '1112223334',
      referral_code: 'AYDIN34',
      platform_capabilities: {
        online_payment: true,
        hardware_orders: true,
        quote_center: true,
        loyalty: true,
        workshop_board: true,
        booking_calendar: true,
        supplier_network: true,
        card_program: true,
      },
      workshop_board_available: true,
      loyalty_available: true,
      availability_available: true,
      customer_approval_available: true,
      collections_available: true,
      vehicle_photo_recognition_available: true,
      managers_can_view_payments: false,
      shared_history: { sharing: true, can_read: true },
    },
  ];
  return {
    users,
    businesses,
    memberships: [
      membership(1, 1, 1, 'owner'),
      membership(2, 2, 1, 'manager'),
      membership(3, 3, 1, 'employee'),
      membership(4, 4, 1, 'accounting'),
    ],
    /** Who may join a workshop, and as what: whoever has the code, or somebody who got an e-mail. */
    invites: [
      { id: 1, kind: 'code', code: 'IC-A3K7M2', business_id: 1, role: 'employee' },
      emailInvite(2, 'Burak Şahin', 'burak.sahin@posta.example', 'employee', 'sent'),
      emailInvite(3, 'Derya Aksoy', 'derya.aksoy@posta.example', 'accounting', 'mail_failed'),
    ] as Row[],
    /** Six digits by user id, until they are used. */
    resetCodes: new Map<number, string>(),
    /** User ids by the one-time ticket with which a customer changes over to the workshop's side. */
    appTickets: new Map<string, number>(),
    /**
     * Guided tours that were seen, by user id and tour key. Who has been told that there are some now knows the app
     * from before, and is shown none of the others unless they ask; whoever joins is shown around.
     */
    tours: new Map<number, Record<string, object>>(
      users.map(({ id }) => [id, { whats_new_tours: { status: 'completed', step: 1 } }]),
    ),
  };
}
