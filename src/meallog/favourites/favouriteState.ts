/*
 * Keeps the list of favourite meals as reducer state, changed through actions that the creator
 * functions build. Replacing, adding and removing each give a new state object, while an unknown
 * action gives back the old one. The reducer itself sets no upper limit, so a caller has to ask
 * exceedsMaxFavouriteCount before it adds.
 */
import type {FavouriteMeal} from '../foodApi';
import {MAX_FAVOURITE_COUNT} from '../limits';

export interface FavouriteState {
  favorites: FavouriteMeal[];
}

export const initialFavoriteState: FavouriteState = {favorites: []};

export enum FAVORITE_ACTION {
  INIT_FAVORITE_ITEMS = 0,
  ADD_FAVORITE_ITEM = 1,
  REMOVE_FAVORITE_ITEM = 2,
}

export type FavouriteAction =
  | {type: FAVORITE_ACTION.INIT_FAVORITE_ITEMS; payload: FavouriteMeal[]}
  | {type: FAVORITE_ACTION.ADD_FAVORITE_ITEM; payload: FavouriteMeal}
  | {type: FAVORITE_ACTION.REMOVE_FAVORITE_ITEM; payload: FavouriteMeal['id']};

export const initFavoriteItem = (payload: FavouriteMeal[]): FavouriteAction => ({
  type: FAVORITE_ACTION.INIT_FAVORITE_ITEMS,
  payload,
});
export const addFavoriteItem = (payload: FavouriteMeal): FavouriteAction => ({
  type: FAVORITE_ACTION.ADD_FAVORITE_ITEM,
  payload,
});
export const removeFavoriteItem = (payload: FavouriteMeal['id']): FavouriteAction => ({
  type: FAVORITE_ACTION.REMOVE_FAVORITE_ITEM,
  payload,
});

export function favoriteReducer(state: FavouriteState, action: FavouriteAction): FavouriteState {
  switch (action.type) {
    case FAVORITE_ACTION.INIT_FAVORITE_ITEMS:
      // Replaces the list instead of merging. The array is taken over uncopied, so it must not be
      // altered afterwards.
      return {favorites: action.payload};
    case FAVORITE_ACTION.ADD_FAVORITE_ITEM:
      // A list that has come meanwhile may have it already.
      return {favorites: [action.payload, ...state.favorites.filter(({id}) => id !== action.payload.id)]};
    case FAVORITE_ACTION.REMOVE_FAVORITE_ITEM:
      return {favorites: state.favorites.filter(({id}) => id !== action.payload)};
    default:
      return state;
  }
}

/**
 * True at the limit already, because it is asked before one more is added: 24 favourites give
 * false, 25 give true.
 */
export const exceedsMaxFavouriteCount = (favourites: readonly FavouriteMeal[]): boolean =>
  favourites.length >= MAX_FAVOURITE_COUNT;
