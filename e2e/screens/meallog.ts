/*
 * Lists the meal log screens and makes their params from what the sandbox holds. The day's meals
 * are read from the world when params are asked for, and one band of them is reshaped into what
 * the search screen takes. The photo screens get a picture from the app's own assets.
 */
import {readFileSync} from 'node:fs';
import path from 'node:path';
import {todaysMeals} from '../../sandbox/areas/meallog/eaten';
import type {Sandbox} from '../../sandbox/serve/start';
import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

/**
 * Amara has to be in the world, as nothing here handles her absence.
 */
const today = ({world}: Sandbox) => todaysMeals({world, person: world.people.get('amara')!});

/**
 * Takes the band's name first and the sandbox later, so that the table below can say meal('Lunch')
 * before there is any sandbox.
 */
const meal = (wanted: string) => (sandbox: Sandbox) => {
  const {date, mealBands} = today(sandbox);
  // The name must match exactly; an unknown one gives undefined, and reading band.name then
  // throws.
  const band = mealBands.find(({name}) => name === wanted)!;
  return {
    mealBandName: band.name,
    mealBandTimeInterval: band.timeInterval,
    mealBandId: band.id,
    mealBandDate: date,
    mealBandIcon: band.icon,
    mealBandLoggedItems: band.meals,
    totalEnergyIntake: band.totalEnergy,
    mealBands,
  };
};

function photo() {
  // Found from this folder, so it does not matter where the run was started.
  const file = path.join(import.meta.dirname, '../../src/assets/pictures/ntvo-food-completed@3x.png');
  const base64 = readFileSync(file).toString('base64');
  // The same bytes go in twice, as a data address and as bare base64.
  return {image: {uri: `data:image/png;base64,${base64}`, base64, type: 'image/png'}};
}

export const screens: ScreenLines = {
  [Navigation.MealLog]: {},
  [Navigation.DailySummaryScreen]: {params: sandbox => ({dashboardSummary: today(sandbox)})},
  [Navigation.SearchAndAddMealScreen]: {
    params: meal('Lunch'),
    states: {
      empty: {params: meal('Dinner')},
      found: {params: meal('Dinner'), steps: [{field: 'Search', text: 'rice'}]},
      'nothing found': {params: meal('Dinner'), steps: [{field: 'Search', text: 'pizza'}]},
    },
  },
  [Navigation.PhotoMealLogResults]: {params: photo},
  [Navigation.PhotoMealLogResultsV2]: {params: photo},
  TakeOrUploadPhotoUnauthorized: {},
};
