import {harmlessly} from '../../api/httpClient';

export const capExceededApi = {
  /** From then on the back end reports the category as acknowledged. */
  acknowledgeUserCapExceededModal: (categoryId: number) =>
    harmlessly().put(`/rewards/categories/${encodeURIComponent(categoryId)}/acknowledge-cap-exceeded`, {}),
};
