import {useEffect, useRef, useState} from 'react';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {AppConfig} from '../../core/appConfig';
import type {ApiFetchState} from '../../ui/states/fetchState';
import {foodApi, type FoodSearchResult} from '../foodApi';
import {MIN_SEARCH_TEXT_LENGTH} from '../limits';

/** Of a search that had nothing to ask. */
const idle: ApiFetchState = {
  showLoaderWithRetry: false,
  isLoading: false,
  isError: false,
  errorDetails: undefined,
  isNetworkAvailable: true,
  retry: () => undefined,
  retryCount: 0,
  refresh: () => undefined,
  isRefreshing: false,
  isRefreshingError: false,
};

/** The back end knows foods by plain letters. */
const cleanSearchText = (text: string): string => text.replace(/[^a-z\d\s-]/gi, '').trim();

/** Searches by itself while somebody types, and at once when the keyboard's search key says so. */
export function useFoodSearchEffect() {
  const [text, setText] = useState('');
  const [searchedText, setSearchedText] = useState<string>();
  const [search, request] = useGetApiRequestEffect(foodApi.searchMeals);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const start = (wanted: string) => {
    clearTimeout(timer.current);
    setSearchedText(wanted);
    const searchText = cleanSearchText(wanted);
    if (searchText) void search(searchText);
  };
  const cancel = () => {
    clearTimeout(timer.current);
    setText('');
    setSearchedText(undefined);
  };
  const changeText = (next: string) => {
    setText(next);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (next.length >= MIN_SEARCH_TEXT_LENGTH) start(next);
      else if (!next) cancel();
    }, AppConfig.vktAutoSearchMealDebounceTimeInMs);
  };
  /** A longer text is searched by the timer. */
  const submit = () => {
    if (text.length < MIN_SEARCH_TEXT_LENGTH) start(text);
  };

  const isSearching = searchedText !== undefined;
  const wasSent = isSearching && !!cleanSearchText(searchedText);
  const results: FoodSearchResult[] | null = wasSent ? request.data : isSearching ? [] : null;
  return {
    text,
    changeText,
    submit,
    cancel,
    isSearching,
    searchedText,
    results,
    request: wasSent ? request : idle,
  };
}

export type FoodSearch = ReturnType<typeof useFoodSearchEffect>;
