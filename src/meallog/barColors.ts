import {ColorType, defaultColor} from '../ui/theme/theme';

/** The bar of the diary's pages runs into the strip below it. */
export const barColors = {backgroundColor: defaultColor(ColorType.Primary, 0), hideShadow: true} as const;
