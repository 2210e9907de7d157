// The classes that Expo's native side gives to its modules and to the app.

type Listener = (...values: unknown[]) => void;

// As a plain property, because the app may look at a module through a proxy.
const LISTENERS = Symbol('listeners');

export function expoClasses() {
  let lastId = 0;

  class EventEmitter {
    private [LISTENERS]?: Map<string, Set<Listener>>;

    addListener(name: string, listener: Listener) {
      const all = (this[LISTENERS] ??= new Map<string, Set<Listener>>());
      const own = all.get(name) ?? new Set();
      all.set(name, own.add(listener));
      return {remove: () => void own.delete(listener)};
    }
    removeListener(name: string, listener: Listener) {
      this[LISTENERS]?.get(name)?.delete(listener);
    }
    removeAllListeners(name: string) {
      this[LISTENERS]?.delete(name);
    }
    emit(name: string, ...values: unknown[]) {
      for (const listener of [...(this[LISTENERS]?.get(name) ?? [])]) listener.apply(this, values);
    }
    listenerCount(name: string) {
      return this[LISTENERS]?.get(name)?.size ?? 0;
    }
  }

  class NativeModule extends EventEmitter {}

  class SharedObject extends EventEmitter {
    readonly __expo_shared_object_id__ = ++lastId;
    release() {}
  }

  class SharedRef extends SharedObject {
    nativeRefType = 'unknown';
  }

  return {EventEmitter, NativeModule, SharedObject, SharedRef};
}

export type ExpoClasses = ReturnType<typeof expoClasses>;
