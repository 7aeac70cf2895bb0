import { act, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { assembleFoods, type FoodRecord } from '@/features/park/places/assembleFoods';
import type { FoodWire } from '@/features/park/places/foodWire';
import type { ListWire } from '@/server/cache/pageWire';

import { RestaurantContactButtons } from './RestaurantContactButtons';

const answer = (...places: Partial<FoodWire>[]) =>
  ({ LastUpdatedUtc: '', Data: places }) as unknown as ListWire<FoodWire>;

test('a restaurant has no duplicate categories after a refresh, and lists may be missing', () => {
  const place = { Id: '{1}', KitchenCategories: ['{A}'], PriceCategories: ['{B}'] };
  let foods: FoodRecord[] = [];
  for (let refresh = 0; refresh < 3; refresh += 1) foods = assembleFoods(answer(place), foods);
  expect(foods[0]?.categories).toEqual([
    { categoryId: '{A}', type: 3 },
    { categoryId: '{B}', type: 5 },
  ]);
  foods = assembleFoods(answer({ ...place, KitchenCategories: [] }), foods);
  expect(foods[0]?.categories).toEqual([{ categoryId: '{B}', type: 5 }]);
});

test.each([
  ['https://ginkgo.example', 1],
  ['www.blåbær.example/menu', 1],
  ['ginkgo.example', 1],
  ['ingen', 0],
  ['javascript:alert(1)', 0],
  ['', 0],
])('the website %s has %i buttons', async (Website, times) => {
  const [restaurant] = assembleFoods(answer({ Id: '{1}', Website }), []);
  const { render, getText } = createTestApp();
  await act(async () => void render(<RestaurantContactButtons restaurant={restaurant!} />));
  expect(screen.queryAllByText(getText('FOOD_BUTTON_VISIT_WEBSITE').toUpperCase())).toHaveLength(
    times,
  );
});
