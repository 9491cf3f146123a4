import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import type { Answers } from '~/features/job_forms/visibleFields';
import { renderInApp } from '~/testing/renderInApp';
import { parseQuoteRequestForms } from '../QuoteRequestForm';
import { QuoteTradeFields } from './QuoteTradeFields';

const fields = [
  { code: 'sigorta', label: 'Sigortalı', type: 'boolean' },
  { code: 'sirket', label: 'Şirket', type: 'text', visible_when: { field: 'sigorta', equals: true } },
  { code: 'km', label: 'Kilometre', type: 'integer', unit: 'km' },
  { code: 'yer', label: 'Yer', type: 'multi_select', options: [{ value: 'on', label: 'Ön' }] },
  { code: 'tur', label: 'Tür', type: 'select', options: [{ value: 'kaza', label: 'Kaza' }] },
];
const form = parseQuoteRequestForms(JSON.stringify({ trades: [{ key: 'boyaci', request_form: { fields } }] }));

function Host({ onAnswer }: { onAnswer: (code: string, answer: unknown) => void }) {
  const [values, setValues] = useState<Answers>({ yer: ['arka'] });
  const answer = (code: string, value: unknown) => {
    onAnswer(code, value);
    setValues({ ...values, [code]: value });
  };
  return <QuoteTradeFields tradeKey="boyaci" form={form.get('boyaci')!} values={values} onAnswer={answer} />;
}

test('an answer brings up the next question, and each is reported as it is kept', async () => {
  const answered = vi.fn();
  const { screen } = await renderInApp(<Host onAnswer={answered} />);
  await expect.element(screen.getByLabelText('Şirket')).not.toBeInTheDocument();
  await screen.getByRole('checkbox', { name: 'Sigortalı' }).click();
  await screen.getByLabelText('Şirket').fill(' Güven ');
  await screen.getByLabelText('Kilometre (km)').fill('12.500 km');
  await screen.getByRole('button', { name: 'Ön' }).click();
  await screen.getByRole('button', { name: 'Tür' }).click();
  await screen.getByRole('dialog').getByText('Kaza').click();
  expect(answered.mock.calls).toEqual([
    ['sigorta', true],
    ['sirket', 'Güven'],
    ['km', '12500'],
    ['yer', ['arka', 'on']],
    ['tur', 'kaza'],
  ]);
  await expect.element(screen.getByLabelText('Şirket')).toHaveValue(' Güven ');
});
