// How a model of a module becomes what the app is handed.
import vm from 'node:vm';
import type {Device} from '../types';

/** By module, then by function or value. Each takes what the app gives it. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Answers = Record<string, Record<string, any>>;

/** One of the app's own classes: what it is handed must pass its `instanceof`. */
export function appClass<Class>(device: Device, name: string): Class {
  const {global} = device;
  return (vm.isContext(global) ? vm.runInContext(name, global) : global[name]) as Class;
}

/** An error as the app catches it from its phone. */
export function appError(device: Device, code: string, message: string): Error {
  return Object.assign(new (appClass<ErrorConstructor>(device, 'Error'))(message), {code});
}

function ownError(device: Device, error: unknown): unknown {
  if (error instanceof appClass<ErrorConstructor>(device, 'Error')) return error;
  const {message, code = 'ERR_UNEXPECTED'} = Object(error) as Error & {code?: string};
  return appError(device, code, message ?? String(error));
}

/** The app gets promises and errors of its own kind, so that it sees them, and whoever looks on, too. */
export function asApp<Inputs extends unknown[]>(device: Device, action: (...inputs: Inputs) => unknown) {
  return function (this: unknown, ...inputs: Inputs): unknown {
    try {
      const result = action.apply(this, inputs);
      if (!(result instanceof Promise)) return result;
      const OwnPromise = appClass<PromiseConstructor>(device, 'Promise');
      return new OwnPromise((resolve, reject) => {
        result.then(resolve, error => reject(ownError(device, error)));
      });
    } catch (error) {
      throw ownError(device, error);
    }
  };
}

export const appBytes = (device: Device, bytes: Uint8Array): Uint8Array =>
  new (appClass<Uint8ArrayConstructor>(device, 'Uint8Array'))(bytes);

/** The phone has the function, but no model does yet what it does. */
export const notModelled = (device: Device, name: string) => () => {
  device.missing(`a model of ${name}()`);
};

/** In the app's own time, which ends with the app. Gives what calls it off. */
export function later(device: Device, action: () => void, milliseconds = 0): () => void {
  const {setTimeout, clearTimeout} = device.global as unknown as typeof globalThis;
  const timer = setTimeout(action, milliseconds);
  return () => clearTimeout(timer);
}
