/** Pixels, of a photo's width and of its height. */
export const DEFAULT_PHOTO_RESOLUTION = 512;
export const PHOTO_SELECTION_LIMIT = 1;

/** From here on, typing starts a search by itself. */
export const MIN_SEARCH_TEXT_LENGTH = 3;
export const MAX_SEARCH_TEXT_LENGTH = 20;

/** Servings of one item. The most also holds for one food in one unit within a meal. */
export const MIN_QUANTITY_VALUE = 0.25;
export const MAX_QUANTITY_VALUE = 99;

export const MAX_FAVOURITE_COUNT = 25;
