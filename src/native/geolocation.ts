import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  type LocationObject,
} from 'expo-location';

export interface Position {
  latitude: number;
  longitude: number;
  /** When it was taken, in milliseconds since 1970. */
  timestamp: number;
}

export interface PositionWish {
  isHighAccuracy: boolean;
  timeoutMs: number;
  /** The oldest known position that still counts. */
  maxAgeMs: number;
}

const positionOf = ({coords: {latitude, longitude}, timestamp}: LocationObject): Position => ({
  latitude,
  longitude,
  timestamp,
});

/** The library waits as long as the phone does, which may be for ever. */
const within = <Value>(timeoutMs: number, promise: Promise<Value>): Promise<Value> => {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`No position after ${timeoutMs} ms`)), timeoutMs);
  });
  return Promise.race([promise, late]).finally(() => clearTimeout(timer));
};

export const TavrGeolocation = {
  async getCurrentPosition({isHighAccuracy, timeoutMs, maxAgeMs}: PositionWish): Promise<Position> {
    const known = await getLastKnownPositionAsync({maxAge: maxAgeMs}).catch(() => null);
    if (known) return positionOf(known);
    const accuracy = isHighAccuracy ? Accuracy.High : Accuracy.Balanced;
    return positionOf(await within(timeoutMs, getCurrentPositionAsync({accuracy})));
  },
};
