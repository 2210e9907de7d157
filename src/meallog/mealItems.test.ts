/*
 * Checks the sums behind the plate: stepping servings, energy and its rounding, turning saved food
 * back into items and entries, and the limit per food and unit. One made-up food with two units
 * serves nearly all cases, and `item` varies it.
 */
import {Category} from './category';
import type {FoodDetails, LoggedMeal} from './foodApi';
import {
  energyOfItem,
  energyOfLog,
  entriesOf,
  fewerServings,
  foodOverLimit,
  inUnit,
  kcalText,
  moreServings,
  newItem,
  savedItem,
  totalEnergyOf,
} from './mealItems';

/**
 * 33.3 kcal times the factor 3 is 99.9, so a change to pieces shows the rounding to 100.
 */
const prata: FoodDetails = {
  id: 9,
  name: 'Roti prata',
  baseEnergy: 33.3,
  category: Category.FOOD,
  units: [
    {id: 91, name: 'piece', multiplicationFactor: 3, defaultValue: 2},
    {id: 92, name: 'bite', multiplicationFactor: 1, defaultValue: 1},
  ],
};
const usual = {energy: 150, defaultNoOfServing: 1, portion: 'piece'};
/**
 * Changes are laid over a finished item and nothing is worked out again: another portion, for
 * instance, leaves defaultEnergy at 150.
 */
const item = (change = {}) => ({...newItem(prata, usual), ...change});

// Steps are quarters up to 1 and halves above it, so 1 goes down to 0.75 but up to 1.5. Odd
// amounts land on the next step: 0.3 goes to 0.25 or 0.5. The ends stay at 0.25 and 99.
test.each([
  [0.25, 0.25, 0.5],
  [0.3, 0.25, 0.5],
  [0.75, 0.5, 1],
  [1, 0.75, 1.5],
  [1.25, 1, 1.5],
  [1.5, 1, 2],
  [98.75, 98.5, 99],
  [99, 98.5, 99],
])('%d servings go down to %d and up to %d', (servings, fewer, more) => {
  expect([fewerServings(servings), moreServings(servings)]).toEqual([fewer, more]);
});

test('energy follows servings and unit, and each food is rounded before they are added up', () => {
  // 150 kcal for one serving times 2.5 is 375. A quarter is 37.5 and becomes 38, so two quarters
  // make 76, where rounding only the sum would give 75.
  expect(energyOfItem(item({serving: 2.5}))).toBe(375);
  expect(energyOfItem(item({serving: 0.25}))).toBe(38);
  expect(totalEnergyOf([item({serving: 0.25}), item({serving: 0.25})])).toBe(76);
  expect(kcalText(1249.6)).toBe('1,250');
  expect(kcalText(null)).toBe('0');

  const inPieces = inUnit(item({serving: 3}), prata.units[0]!);
  expect(inPieces).toMatchObject({defaultEnergy: 100, defaultServing: 2, portion: 'piece', serving: 3});
  // A food without a usual amount is eaten once, and not endlessly.
  expect(newItem(prata, {...usual, defaultNoOfServing: 0})).toMatchObject({serving: 1, defaultServing: 1});
});

test('saved food has the same energy on its plate as in the diary', () => {
  const log: LoggedMeal = {
    id: 5,
    foodId: 9,
    name: 'Roti prata',
    energy: 33,
    quantity: 3,
    unitName: 'bite',
    unitDefaultServing: 1,
  };
  // The unit is found by its name, "bite", which also gives foodUnitId 92 below. The energy is the
  // log's, 33 times 3, and not the food's 33.3, which would round to 100.
  const saved = savedItem(log, prata);
  expect(energyOfItem(saved)).toBe(99);
  expect(energyOfLog(log)).toBe(99);
  expect(entriesOf([saved], {date: '2026-12-22', mealBandId: 3})).toEqual([
    {id: 5, foodId: 9, date: '2026-12-22', quantity: 3, foodUnitId: 92, mealBandId: 3},
  ]);

  // Without the food there are no units to match, so the entry leaves foodUnitId out.
  const gone = savedItem(log, undefined);
  expect([energyOfItem(gone), gone.units, gone.category]).toEqual([99, [], '']);
  expect(entriesOf([gone], {date: '2026-12-22', mealBandId: 3})[0]).not.toHaveProperty('foodUnitId');
});

test('a meal holds at most 99 servings of one food in one unit, saved ones included', () => {
  const kopi = {mealId: 25, name: 'Kopi'};
  // 60 and 39 make exactly 99, which is still allowed. Pieces and bites are counted apart, so 60
  // of each pass as well.
  expect(foodOverLimit([item({serving: 60}), item({serving: 39, isSaved: true})])).toBeUndefined();
  expect(foodOverLimit([item({serving: 60}), item({serving: 60, portion: 'bite'})])).toBeUndefined();
  expect(foodOverLimit([item({serving: 10}), item({serving: 90, isSaved: true, units: []})])).toBe(
    'Roti prata',
  );
  // Both foods reach 100, as the last two items add one serving each. Kopi came second and is the
  // one named.
  expect(foodOverLimit([item({serving: 99}), item({...kopi, serving: 99}), item(), item(kopi)])).toBe('Kopi');
});
