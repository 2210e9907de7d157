import {NativeModules} from 'react-native';

type BuildConfig = Readonly<Record<string, unknown>>;

// The bundler writes the text in. Only this way of naming it works.
const text = process.env.EXPO_PUBLIC_TAVRIN_BUILD;
const bundled = text ? (JSON.parse(text) as BuildConfig) : undefined;

/** The constants of the phone's build, looked up at every call: its own module's, or those that the bundle was given. */
export const RNTavrLibConfig = (): BuildConfig | undefined => NativeModules.RNTavrLibConfig ?? bundled;
