// What changes with each return to home. Only what reads it here is drawn for that, not the page around it.
import {createContext, useContext} from 'react';
import type {ApiFetchState} from '../ui/states/fetchState';
import type {HomeRecord} from './homeRecord';

export const HomeRecordContext = createContext<HomeRecord | null>(null);
/** The request behind the whole page. */
export const HomeFetchContext = createContext<ApiFetchState | null>(null);

export const useHomeRecord = (): HomeRecord => useContext(HomeRecordContext)!;
export const useHomeFetch = (): ApiFetchState => useContext(HomeFetchContext)!;
