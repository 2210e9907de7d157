import React, {useMemo, useState} from 'react';
import {debounce} from '../../core/debounce';
import type {ApiResult} from '../../api/httpClient';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {FontWeight} from '../../ui/theme/theme';
import {ParaLarge} from '../../ui/text/text';
import type {Organization} from './organizationsApi';
import {UserAutocomplete} from './UserAutocomplete';

const PAUSE_MS = 500;

interface OrganisationInputProps {
  label: string;
  placeholder: string;
  search: (text: string) => Promise<ApiResult<Organization[]>>;
  value: string;
  errors?: string[];
  onChange: (text: string) => void;
  onFound: (names: string[]) => void;
  onInputBlurred: () => void;
  appAnalyticsId: string;
}

/** A field whose text has to be one of the names that the back end knows; it is asked while the user types. */
export function OrganisationInput({search, onChange, onFound, ...field}: OrganisationInputProps) {
  const [options, setOptions] = useState<Organization[]>([]);
  const [startSearch] = useGetApiRequestEffect(search, {
    didReceiveDataHandler(found) {
      setOptions(found);
      onFound(found.map(({name}) => name));
    },
  });
  const searchLater = useMemo(
    () => debounce((text: string) => void (text && startSearch(text)), PAUSE_MS),
    [startSearch],
  );
  return (
    <UserAutocomplete
      {...field}
      data={options}
      keyExtractor={({id}) => String(id)}
      renderItem={({name}) => <ParaLarge weight={FontWeight.SemiBold} text={name} />}
      maxLength={255}
      onChangeText={text => {
        onChange(text);
        // Also for an emptied field: it calls off the search that is due.
        searchLater(text);
      }}
      onSelectDropdownItem={({name}) => {
        onFound([name]);
        onChange(name);
      }}
    />
  );
}
