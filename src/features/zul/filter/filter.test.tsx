import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import { createTestApp } from '@/app/testApp';
import type { ZulBenefitWire } from '@/features/zul/benefits/loyaltyWire';
import { benefitOf } from '@/features/zul/benefits/testMember';

import { ZulBenefitsFilter } from './ZulBenefitsFilter';

const category = (id: string, language: string) => ({
  Id: `${id}-${language}`,
  CategoryId: id,
  CategoryLabel: id,
});

const benefit = (name: string, wire: Partial<ZulBenefitWire>) =>
  benefitOf({ Id: name, Title: name, ...wire });

const food = [category('Mad', 'da'), category('Mad', 'en')];
const before = [
  benefit('Fisk', { Categories: food }),
  benefit('Kage', { Categories: food.slice(1), DateTo: '/Date(1000)/' }),
  benefit('Bog', { Categories: [category('Ting', 'da')] }),
  benefit('Bog', { Categories: [] }),
];
const after = [benefit('Plakat', { Categories: [category('Ting', 'da')] })];

let update: (benefits: typeof before) => void;

function Lists() {
  const [benefits, setBenefits] = useState(before);
  update = setBenefits;
  return <ZulBenefitsFilter benefits={benefits} />;
}

const chips = () => screen.getAllByRole('checkbox').map(({ textContent }) => textContent);
const cards = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

test('each category is listed once, and a removed category no longer filters', async () => {
  const app = createTestApp();
  await act(async () => void app.render(<Lists />));
  expect(chips()).toEqual(['MAD', 'TING']);
  expect(cards()).toEqual([expect.stringContaining('FISK'), expect.stringContaining('BOG')]);
  fireEvent.click(screen.getByText('MAD'));
  expect(cards()).toEqual([expect.stringContaining('FISK')]);
  act(() => update(after));
  expect(cards()).toEqual([expect.stringContaining('PLAKAT')]);
});
