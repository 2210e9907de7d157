import fs from 'node:fs';
import path from 'node:path';
import {reactNative} from './installed';

const folder = path.join(reactNative, 'ReactCommon/react/featureflags');

type Flags = Record<string, () => boolean | number>;

function flagsIn(file: string): Flags {
  const text = fs.readFileSync(path.join(folder, file), 'utf8');
  const all = text.matchAll(/(?:bool|double) (\w+)\(\) override\s*\{\s*return ([\w.]+);/g);
  return Object.fromEntries([...all].map(([, name, value]) => [name, () => JSON.parse(value ?? '0')]));
}

let known: Flags | undefined;

/** React Native's switches, as apps on phones have them. */
export const featureFlags = (): Flags =>
  (known ??= {
    ...flagsIn('ReactNativeFeatureFlagsDefaults.h'),
    ...flagsIn('ReactNativeFeatureFlagsOverridesOSSStable.h'),
  });
