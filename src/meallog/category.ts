/**
 * Tells food from drink; the string values are what gets compared.
 */
export enum Category {
  FOOD = 'Food',
  Drink = 'Drink',
}
