/*
 * Searches the organisations of the back end by text, with one function for each kind.
 */
import {itemsWith} from '../../api/answers';
import {client} from '../../api/httpClient';

export interface Organization {
  id: string | number;
  name: string;
}

/**
 * The kind is fixed first, the text comes with each search. A null body reaches itemsWith as
 * undefined.
 */
const searchIn = (kind: string) => async (search: string) => {
  const {data} = await client().get<{items?: Organization[]} | null>(`/organizations/${kind}`, {search});
  return {data: itemsWith(data?.items, 'id', 'name')};
};

export const organizationsApi = {
  fetchWorkplaces: searchIn('workplaces'),
  fetchWorkplaceClusters: searchIn('workplace-clusters'),
  fetchEducationInstitutes: searchIn('education-institutes'),
};
