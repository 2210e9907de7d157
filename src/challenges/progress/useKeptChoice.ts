import {useState} from 'react';

/** What the user has chosen stays chosen for as long as it is offered, whatever is fetched meanwhile. */
export function useKeptChoice<Item extends {value: string}>(items: readonly Item[], first?: string) {
  const [chosen, choose] = useState<string>();
  const find = (value?: string) => items.find(item => item.value === value);
  return [find(chosen) ?? find(first) ?? items[0], choose] as const;
}
