// Sets up what the phones' engine lacks, and the loader of screens that arrive on their first visit.
import 'expo';
import {AppRegistry, LogBox} from 'react-native';
import {Root} from './src/app/root';
import {startInBrowser} from './src/native/browserStart';

const registeredComponent = {name: 'TavrBrisko', displayName: 'TavrBrisko'};

LogBox.ignoreAllLogs();
AppRegistry.registerComponent(registeredComponent.name, () => Root);
startInBrowser(registeredComponent.name);
