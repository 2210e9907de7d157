// One screen with one button, made with the libraries that every start of Tavrin needs. What Tavrin
// costs beyond them is its own doing.
import 'expo';
import AsyncStorage from '@react-native-async-storage/async-storage';
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import axios from 'axios';
import dayjs from 'dayjs';
import {loadAsync} from 'expo-font';
import i18next from 'i18next';
import React from 'react';
import {AppRegistry, Button} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Svg} from 'react-native-svg';

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

const Screen = () => <Button title="Ready" onPress={() => {}} />;
const Home = () => (
  <Tabs.Navigator screenOptions={{headerShown: false}}>
    <Tabs.Screen name="Tab" component={Screen} />
  </Tabs.Navigator>
);

const App = () => (
  <SafeAreaProvider>
    <NavigationContainer>
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name="Home" component={Home} />
      </Stack.Navigator>
    </NavigationContainer>
  </SafeAreaProvider>
);

// Named once more, so that the bundler keeps them.
globalThis.libraries = [AsyncStorage, axios, dayjs, i18next, loadAsync, Svg];

AppRegistry.registerComponent('Empty', () => App);
// Phones start it by its name.
const rootTag = globalThis.document?.getElementById('root');
if (rootTag) AppRegistry.runApplication('Empty', {rootTag});
