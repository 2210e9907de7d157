import {ColorType, defaultColor} from '../ui/theme/theme';

/** The bar of all pages about challenges, programmes and partners. */
export const barColors = {backgroundColor: defaultColor(ColorType.Secondary, 0)} as const;
