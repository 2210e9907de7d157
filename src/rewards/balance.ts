// The last known Zestcoin balance. Several pages show it, and each redemption changes it: all of them
// follow this one.
import {useEffect, useState} from 'react';
import {createNews} from '../core/news';
import {AsyncStorageUtils, remember, StorageKeys} from '../core/storage';

const {tell, useNews} = createNews<number>();

export async function keepBalance(balance: number): Promise<void> {
  tell(balance);
  await remember(StorageKeys.TOTAL_ZEST_COINS, balance);
}

/** 0 when none is known. */
export const readBalance = async (): Promise<number> =>
  Number(await AsyncStorageUtils.getText(StorageKeys.TOTAL_ZEST_COINS).catch(() => null)) || 0;

/** Null until it has been read. */
export function useZestcoinsBalance(): number | null {
  const [balance, setBalance] = useState<number | null>(null);
  useNews(setBalance);
  useEffect(() => {
    // What has been told meanwhile is newer.
    void readBalance().then(stored => setBalance(told => told ?? stored));
  }, []);
  return balance;
}
