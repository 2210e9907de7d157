// The food diary: what can be eaten, what each person has eaten, and their favourites.
import {featureToggleNames} from '../../../src/core/featureToggles';
import {DashboardDataStatus} from '../../../src/home/dashboardData';
import type {FavouriteMeal, FoodRecognitionResult, MealLogEntry} from '../../../src/meallog/foodApi';
import {signedIn, type Handlers} from '../../calls/calls';
import {ok, refuse, textField} from '../../calls/http';
import {escapeHtml, pictureUrl} from '../../calls/pages';
import {perPerson} from '../../state/perPerson';
import type {Slots} from '../../state/types';
import {payStamps} from '../passports';
import {eat, isTooLate, mealsBetween, todaysMeals} from './eaten';
import {dishes, foodNamed, foodOf, foods, recognise, searchFoods, usualServing} from './foods';

/**
 * The id is the favourite's own and differs from the food's; deleting goes by this one. The food
 * has to exist, which callers make sure of first.
 */
const favouriteOf = (id: number, foodId: number): FavouriteMeal => {
  const food = foodOf(foodId)!;
  return {id, foodId, name: food.name, category: food.category, ...usualServing(food)};
};

/**
 * With a history a person starts with favourites 1 to 3, and the next id is 4. Without one the
 * list is empty and the next id is 1.
 */
const favouritesOf = perPerson((_world, person) => {
  const names = person.hasHistory ? ['Kopi O kosong', 'Chicken rice', 'Banana'] : [];
  const list = names.map((name, index) => favouriteOf(index + 1, foodNamed(name).id));
  return {list, nextId: list.length + 1};
});

/**
 * Shared by everybody in this process, so no two recognitions get the same id.
 */
let recognitions = 0;
const noSuchFood = refuse({code: 'NOT_FOUND', message: 'There is no such food'});

export const meallogHandlers: Handlers = {
  'GET /food': signedIn(({request}) => ok(searchFoods(request.query.searchText ?? ''))),
  // Before "/food/:", which would take them.
  'GET /food/details': signedIn(({request}) => {
    // An empty text becomes the id 0, which no food has, so the answer is then an empty list.
    // Unknown ids are left out without a refusal, and the foods come in the table's order, not in
    // that of the ids.
    const ids = (request.query.ids ?? '').split(',').map(Number);
    return ok(foods.filter(({id}) => ids.includes(id)));
  }),
  'GET /food/favorite': signedIn(call => ok(favouritesOf(call).list)),
  'GET /food/:': signedIn(({parts: [id]}) => {
    const food = foodOf(Number(id));
    return food ? ok(food) : noSuchFood;
  }),
  'POST /food/favorite': signedIn(call => {
    const favourites = favouritesOf(call);
    const foodId = Number(textField(call.request.body, 'foodId'));
    if (!foodOf(foodId)) return noSuchFood;
    // Adding a food twice answers with the favourite that is there, which keeps the list to one
    // entry per food.
    const known = favourites.list.find(favourite => favourite.foodId === foodId);
    if (known) return ok(known);
    // The counter only grows, so the id of a deleted favourite is not given out again.
    const favourite = favouriteOf(favourites.nextId++, foodId);
    favourites.list.unshift(favourite);
    return ok(favourite);
  }),
  'DELETE /food/favorite/:': signedIn(call => {
    const favourites = favouritesOf(call);
    // An unknown id changes nothing and is still answered with ok.
    favourites.list = favourites.list.filter(({id}) => id !== Number(call.parts[0]));
    return ok();
  }),

  'GET /food/dashboard/summary': signedIn(call => {
    const {from = '', to = ''} = call.request.query;
    // This reading call also has an effect: the last day asked for is noted as the phone's own
    // day, and todaysMeals counts from it.
    return ok(mealsBetween(call, from, to));
  }),
  'POST /food/logs': signedIn(call => {
    const entries = call.request.body as MealLogEntry[];
    // The cast above checks nothing, so the array test has to come first. One unknown food refuses
    // the whole list, since the diary later looks up each food without a check.
    if (!Array.isArray(entries) || entries.some(({foodId}) => !foodOf(foodId))) return noSuchFood;
    // Tested before anything is written, so one entry that is too late leaves the diary unchanged.
    if (entries.some(entry => isTooLate(call, entry))) {
      return refuse({invalidParams: [{name: 'date', reason: 'INVALID_DATE_IN_PAST'}]});
    }
    // With the toggle on, the entries take the place of the meal; otherwise they are added to it.
    eat(call, entries, {replaces: !!call.world.toggles[featureToggleNames.editMealLogsToggle]});
    // Comes after the diary has the new meals. An empty list gets here too, although it writes
    // nothing.
    payStamps(call);
    return ok();
  }),
  'POST /food/recognition': signedIn(({request}) => {
    const answer: FoodRecognitionResult = {
      foodResults: recognise(textField(request.body, 'base64Image')),
      foodRecognitionDetailsId: `recognition-${++recognitions}`,
    };
    return ok(answer);
  }),
};

export const slots: Slots = {
  finished: [featureToggleNames.editMealLogsToggle, featureToggleNames.recognitionFeedbackToggle],
  dashboard(owner) {
    const {totalEnergy, mealBands} = todaysMeals(owner);
    // Counts the parts of the day with something eaten, not the dishes: kaya toast and kopi at
    // breakfast are one.
    const mealsLogged = mealBands.filter(({meals}) => meals.length).length;
    return {
      mealLog: {
        status: DashboardDataStatus.OK,
        data: {showMealLog: true, totalEnergy: Math.round(totalEnergy), mealsLogged},
      },
    };
  },
  panel: {
    title: 'Food for the camera',
    // The first dish of each picture serves as its alternative text.
    show: world =>
      `<p class="soft">The sandbox recognises these pictures. Save one, and upload it in the food diary.</p>${Object.entries(
        dishes,
      )
        .map(([picture, names]) => {
          const address = escapeHtml(pictureUrl(world, picture));
          const name = escapeHtml(names[0] ?? '');
          return `<a href="${address}" download><img src="${address}" alt="${name}" width="72" height="72"></a>`;
        })
        .join(' ')}`,
  },
};
