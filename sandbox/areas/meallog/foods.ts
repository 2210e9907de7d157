// What can be eaten in the sandbox.
import {readFileSync} from 'node:fs';
import path from 'node:path';
import {Category} from '../../../src/meallog/category';
import type {FoodDetails, FoodSearchResult} from '../../../src/meallog/foodApi';

/** By unit: the part of the base energy, and the usual number of servings where it isn't one. */
type Units = Record<string, number | [factor: number, servings: number]>;

/**
 * The position of a row gives its id, so a row put in the middle renumbers those after it. The
 * first unit is the usual one. Kaya toast has 196 for one slice: its factor of 2 makes 392 for the
 * usual two slices, and a set is 196 × 2.6.
 */
const table: [name: string, kcal: number, units: Units, category?: Category][] = [
  ['Chicken rice', 607, {plate: 1, 'small plate': 0.7}],
  ['Brown rice with chicken', 520, {plate: 1}],
  ['Laksa', 589, {bowl: 1, 'small bowl': 0.65}],
  ['Fishball noodle soup', 329, {bowl: 1}],
  ['Sliced fish soup with rice', 413, {bowl: 1}],
  ['Char kway teow', 742, {plate: 1}],
  ['Nasi lemak with egg', 494, {plate: 1, packet: 0.75}],
  ['Mee goreng', 660, {plate: 1}],
  ['Roti prata', 215, {piece: [2, 2]}],
  ['Thosai', 178, {piece: 1}],
  ['Vegetable thunder tea rice', 430, {bowl: 1}],
  ['Kaya toast with butter', 196, {slice: [2, 2], set: 2.6}],
  ['Soft-boiled egg', 73, {egg: [2, 2]}],
  ['Wholemeal bread', 82, {slice: [2, 2]}],
  ['Oat porridge', 158, {bowl: 1, cup: 0.8}],
  ['Satay, chicken', 37, {stick: [6, 6]}],
  ['Yong tau foo soup', 335, {bowl: 1}],
  ['Garden salad', 95, {bowl: 1, 'side plate': 0.5}],
  ['Grilled salmon', 233, {fillet: 1}],
  ['Apple', 72, {whole: 1, slice: 0.125}],
  ['Banana', 105, {whole: 1}],
  ['Papaya', 55, {slice: 1}],
  ['Unsalted almonds', 7, {nut: [10, 10], handful: 23}],
  ['Pineapple tart', 82, {piece: 1}],
  ['Kopi', 113, {cup: 1}, Category.Drink],
  ['Kopi O kosong', 5, {cup: 1}, Category.Drink],
  ['Teh tarik', 122, {cup: 1, 'large cup': 1.5}, Category.Drink],
  ['Bubble milk tea', 335, {cup: 1, 'small cup': 0.7}, Category.Drink],
  ['Low-fat milk', 110, {glass: 1}, Category.Drink],
  ['Lime juice', 88, {glass: 1}, Category.Drink],
  ['Water', 0, {glass: 1}, Category.Drink],
];

/**
 * Chicken rice, the first row, gets id 1 and the units 10 and 11. Unit ids stay unique across
 * foods as long as no food has more than ten units.
 */
export const foods: readonly FoodDetails[] = table.map(([name, baseEnergy, units, category], index) => ({
  id: index + 1,
  name,
  baseEnergy,
  category: category ?? Category.FOOD,
  units: Object.entries(units).map(([unit, amount], place) => {
    // A bare number is the factor for one serving, so 0.7 becomes [0.7, 1].
    const [multiplicationFactor, defaultValue] = Array.isArray(amount) ? amount : [amount, 1];
    return {id: (index + 1) * 10 + place, name: unit, multiplicationFactor, defaultValue};
  }),
}));

/**
 * Gives undefined for an unknown id and also for NaN, so callers can pass on a converted text and
 * check the result.
 */
export const foodOf = (id: number) => foods.find(food => food.id === id);
/**
 * The name has to match exactly, capitals included. The assertion hides a miss from the compiler,
 * so a misspelt name fails only when the result is used.
 */
export const foodNamed = (name: string) => foods.find(food => food.name === name)!;

/**
 * The energy is for the whole usual portion, not for one piece: roti prata gives 215 × 2 = 430
 * with two servings.
 */
export function usualServing({baseEnergy, units: [unit]}: FoodDetails) {
  // A food without units counts as one serving of its base energy.
  const {multiplicationFactor = 1, defaultValue = 1, name = ''} = unit ?? {};
  return {energy: baseEnergy * multiplicationFactor, defaultNoOfServing: defaultValue, portion: name};
}

const asResult = (food: FoodDetails, displayName = food.name): FoodSearchResult => ({
  id: food.id,
  displayName,
  ...usualServing(food),
});

/** Every word has to be in the name, and is marked there. */
export function searchFoods(text: string): FoodSearchResult[] {
  // Spaces at either end would leave empty words, which are dropped here.
  const words = text.toLowerCase().split(/\s+/).filter(Boolean);
  // One expression for all words marks them in a single pass, so that no word is found inside a
  // tag just inserted. The name keeps its own capitals.
  const marks = new RegExp(`(${words.join('|')})`, 'gi');
  // Words may be parts of words in any order: "chi ri" finds both "Chicken rice" and "Brown rice
  // with chicken".
  return foods
    .filter(({name}) => words.every(word => name.toLowerCase().includes(word)))
    .map(food => asResult(food, food.name.replace(marks, '<b>$1</b>')));
}

/** The pictures that the sandbox knows, by their names in `src/assets/pictures`, and what may be on them. */
export const dishes: Record<string, string[]> = {
  'ntvo-food-completed': ['Brown rice with chicken', 'Chicken rice', 'Garden salad'],
  'ntvo-drink-completed': ['Bubble milk tea', 'Teh tarik'],
  'icons-food-item-meal-log': ['Garden salad', 'Vegetable thunder tea rice'],
};

/**
 * The path starts at the working directory, so the process has to run from the project's root.
 */
const bytesOf = (picture: string) =>
  readFileSync(path.join(process.cwd(), 'src/assets/pictures', `${picture}@3x.png`));

/**
 * Recognises a picture only by identical bytes. A resized or newly compressed copy gives an empty
 * list.
 */
export function recognise(base64: string): FoodSearchResult[] {
  const photo = Buffer.from(base64, 'base64');
  const found = Object.entries(dishes).find(([picture]) => bytesOf(picture).equals(photo));
  return found ? found[1].map(name => asResult(foodNamed(name))) : [];
}
