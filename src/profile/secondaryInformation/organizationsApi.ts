import {AuthorizedHttpClient} from '../../api/httpClient';

export interface Organization {
  id: string | number;
  name: string;
}

const searchIn = (kind: string) => (search: string) =>
  new AuthorizedHttpClient().get<{items?: Organization[]}>(`/organizations/${kind}`, {search});

export const organizationsApi = {
  fetchWorkplaces: searchIn('workplaces'),
  fetchWorkplaceClusters: searchIn('workplace-clusters'),
  fetchEducationInstitutes: searchIn('education-institutes'),
};
