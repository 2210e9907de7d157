import {useEffect, useEffectEvent} from 'react';

const lists = new Set<() => void>();

/** For what changes the user's vouchers while their list is in front. */
export const reloadVouchers = (): void => lists.forEach(reload => reload());

export function useVoucherReload(reload: () => void): void {
  const reloadNow = useEffectEvent(reload);
  useEffect(() => {
    const list = () => reloadNow();
    lists.add(list);
    return () => void lists.delete(list);
  }, []);
}
