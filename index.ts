// Sets up what the phones' engine lacks, and the loader of screens that arrive on their first visit.
import 'expo';
import {AppRegistry, LogBox} from 'react-native';
import {Root} from './src/app/root';
import {startInBrowser} from './src/native/browserStart';

const registeredComponent = {name: 'TavrBrisko', displayName: 'TavrBrisko'};

LogBox.ignoreAllLogs();
// Expo's own native projects ask for "main".
for (const name of [registeredComponent.name, 'main']) AppRegistry.registerComponent(name, () => Root);
startInBrowser(registeredComponent.name);
