import {createNews} from '../../core/news';

/** For what changes the user's vouchers while their list is in front. */
export const {tell: reloadVouchers, useNews: useVoucherReload} = createNews();
