// Every control in each of its states, to look at a change and to take pictures of. The page's address
// chooses what is shown: ?gallery=states&scale=1.5&background=dark. To add controls, export a list of
// `GalleryItem`s from a file named sections.<family>.tsx; it appears by itself.
import {NavigationContainer} from '@react-navigation/native';
import React, {useEffect, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {coreFontFiles} from '../../assets/fontFiles';
import {loadFonts} from '../../native/fonts';
import {SystemHost} from '../../native/systemHost';
import {AppNotification} from '../overlays/AppNotification';
import {BottomModalBox, BottomModalBoxComponent} from '../overlays/BottomModalBox';
import {SmallDefaultButton} from '../buttons/buttons';
import {FullScreenHolder, FullScreenHolderComponent} from '../overlays/FullScreenHolder';
import {FullScreenLoader, FullScreenLoaderComponent} from '../overlays/FullScreenLoader';
import {Header1, ParaSmall} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import {enlargeTexts} from './fontScale';
import type {GalleryItem} from './Gallery';

/**
 * What `require.context` gives: called with one of its keys, it returns that module's exports,
 * here lists of items by their names.
 */
interface FilesOfFolder {
  (file: string): Record<string, GalleryItem[]>;
  keys(): string[];
}
/**
 * The bundler resolves this call while it builds, so the arguments have to be literals. Subfolders
 * are left out, and the filter keeps the folder's other modules away.
 */
const files = (
  require as unknown as {context(folder: string, isDeep: boolean, filter: RegExp): FilesOfFolder}
).context('./', false, /^\.\/sections\.\w+\.tsx$/);
/**
 * `./sections.buttons.tsx` splits at its dots into an empty text, `/sections`, `buttons` and
 * `tsx`, so the third part names the section. All exports of a file are joined into one list, so
 * it may export nothing but lists of items.
 */
const sections: Record<string, GalleryItem[]> = Object.fromEntries(
  files.keys().map(file => [file.split('.')[2], Object.values(files(file)).flat()]),
);

export function Gallery() {
  // Read once, for the first state. The choices on the page change the state but not the address.
  const [query] = useState(() => new URLSearchParams(globalThis.location?.search));
  // Without a name the first section is shown. An unknown name gives a heading with no items below
  // it.
  const [section, setSection] = useState(query.get('gallery') || Object.keys(sections)[0]!);
  // A missing scale, a zero and a text that is no number all become 1.
  const [scale, setScale] = useState(Number(query.get('scale')) || 1);
  const [isDark, setIsDark] = useState(query.get('background') === 'dark');

  // Nothing is drawn until the fonts are there, so that no picture shows texts in a substitute
  // font.
  const [hasFonts, setHasFonts] = useState(false);
  // `void` keeps the promise from being returned, as React takes an effect's result for its
  // cleanup.
  useEffect(() => void loadFonts(coreFontFiles).then(() => setHasFonts(true)), []);
  // The result of `enlargeTexts` is the cleanup: an old scale is removed before the next is set,
  // and when the gallery goes. A scale of 1.5 makes the root's font size 150%.
  useEffect(() => enlargeTexts(scale), [scale, hasFonts]);

  // Has to stay below the hooks, which must all run in each render.
  if (!hasFonts) return null;
  return (
    <SafeAreaProvider>
      <NavigationContainer documentTitle={{enabled: false}}>
        <ScrollView
          testID="gallery"
          style={isDark ? styles.dark : styles.light}
          contentContainerStyle={styles.page}
        >
          <View style={styles.choices}>
            {Object.keys(sections).map(name => (
              <Choice key={name} text={name} onPress={() => setSection(name)} />
            ))}
            <Choice text={`font scale ${scale}`} onPress={() => setScale(scale === 1 ? 1.5 : 1)} />
            <Choice text={isDark ? 'dark' : 'light'} onPress={() => setIsDark(!isDark)} />
          </View>
          <Header1 text={section} weight={FontWeight.ExtraBold} color={captionColor(isDark)} />
          {sections[section]?.map(({title, draw}) => (
            <View key={title} testID={`gallery-${title}`} style={styles.item}>
              <ParaSmall text={title} weight={FontWeight.Regular} color={captionColor(isDark)} />
              {draw()}
            </View>
          ))}
        </ScrollView>
        <AppNotification />
        <BottomModalBoxComponent ref={BottomModalBox.setRef} />
        <FullScreenLoaderComponent ref={FullScreenLoader.setRef} />
        <FullScreenHolderComponent ref={FullScreenHolder.setRef} />
        <SystemHost />
      </NavigationContainer>
    </SafeAreaProvider>
  );
}

/**
 * A button under the gallery's own analytics id, for the row of choices at the top.
 */
const Choice = (props: {text: string; onPress: () => void}) => (
  <SmallDefaultButton {...props} appAnalyticsId="Gallery" />
);

/**
 * Takes a shade away from the background's: 5 on the dark page, which has shade 1, and 1 on the
 * light page, which has shade 4.
 */
const captionColor = (isDark: boolean) => defaultColor(ColorType.Base, isDark ? 5 : 1);

const styles = StyleSheet.create({
  light: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 4)},
  dark: {flex: 1, backgroundColor: defaultColor(ColorType.Base, 1)},
  page: {padding: defaultSpacing(SpacingType.Medium), gap: defaultSpacing(SpacingType.Medium)},
  choices: {flexDirection: 'row', flexWrap: 'wrap', gap: defaultSpacing(SpacingType.Base)},
  item: {gap: defaultSpacing(SpacingType.Small)},
});
