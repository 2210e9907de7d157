import {useEffect, useRef, useState} from 'react';
import {isDeepEqual} from '../core/equality';
import {AsyncStorageUtils} from '../core/storage';
import {useNewest} from '../core/useNewest';

interface CacheOptions<Value> {
  /** Where the phone keeps the value. */
  key: string;
  /** Checks the stored value: an older version of the app may have written it. */
  read: (stored: Value) => Value;
  /** Each time a fresh value has been stored. */
  onSuccess?: () => void;
  onError?: (error: unknown) => void;
}

/**
 * Yesterday's value at once, today's as soon as it has come and is stored, or can't be. Give it a request's
 * data: a request that is running or has failed leaves on the screen what is there.
 */
export function useLocalStorageCache<Value extends object>(
  value: Value | null,
  {key, read, ...handlers}: CacheOptions<Value>,
): Value | null {
  const [shown, setShown] = useState(value);
  const hasFresh = useRef(false);
  const newest = useNewest({read, ...handlers});

  useEffect(() => {
    void AsyncStorageUtils.getObject<Value>(key)
      .catch(() => null)
      .then(stored => {
        // A damaged copy comes back as a text.
        if (typeof stored === 'object' && stored && !hasFresh.current) setShown(newest.current.read(stored));
      });
  }, [key, newest]);

  useEffect(() => {
    if (!value) return;
    const show = () => {
      hasFresh.current = true;
      setShown(known => keepEqualParts(known, value));
    };
    AsyncStorageUtils.setObject(key, value).then(
      () => {
        show();
        newest.current.onSuccess?.();
      },
      error => {
        show();
        newest.current.onError?.(error);
      },
    );
  }, [key, newest, value]);

  return shown;
}

/** The new value with every part of the old one that says the same, so that only changes are drawn. */
function keepEqualParts<Value extends object>(old: Value | null, fresh: Value): Value {
  const known = (old ?? {}) as Record<string, unknown>;
  const parts = Object.entries(fresh).map(([name, part]) => [
    name,
    isDeepEqual(known[name], part) ? known[name] : part,
  ]);
  return (Array.isArray(fresh) ? parts.map(([, part]) => part) : Object.fromEntries(parts)) as Value;
}
