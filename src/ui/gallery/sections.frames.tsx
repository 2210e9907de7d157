/*
 * Builds the samples of a page's frame: navigation bars, headers, detail blocks, a whole page and
 * list rows. The bars share one set of props and differ in what stands at their right, from
 * nothing to a text, two icons or an element. Back and action presses go to a handler that does
 * nothing. The styles and the picture are assigned after the list, which works because the draw
 * functions read them when they run.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {
  ActionSection,
  ContentSection,
  HeaderSection,
  HeaderTextSection,
  ImageOnDetailScreen,
} from '../page/detailBlocks';
import {LargePrimaryButton} from '../buttons/buttons';
import {CalendarIcon, PhoneIcon, WebsiteIcon} from '../icons/detailIcons';
import {ListSectionHeader, ListRow} from '../cards/ListRow';
import {NavigationBar} from '../page/NavigationBar';
import {Page} from '../page/Page';
import {PageHeader} from '../page/PageHeader';
import {ColorType, defaultColor, defaultSpacing, SpacingType} from '../theme/theme';
import type {GalleryItem} from './Gallery';

const {icons} = AppAssets.images;
const press = () => undefined;
/**
 * Spread into the five bar samples. The default back action is turned off, so that a press on the
 * back button should not navigate away from the gallery.
 */
const bar = {screenName: 'Gallery', showBackButton: true, disableDefaultBackButtonAction: true};
/**
 * These two describe bar actions in two forms, one by icon and one by text. The icon has no words,
 * so it carries an accessibilityText; the text action does without.
 */
const search = {icon: icons.search, onPress: press, accessibilityText: 'Search', actionName: 'search'};
const clear = {text: 'Clear all', onPress: press, actionName: 'clear'};

export const frames: GalleryItem[] = [
  {title: 'NavigationBar', draw: () => <NavigationBar {...bar} title="Messages" />},
  {
    title: 'NavigationBar with a text action',
    draw: () => <NavigationBar {...bar} title="Personal information and settings" actionButton={clear} />,
  },
  {
    title: 'NavigationBar with two actions',
    // actionButton takes a single action, as in the sample above, or an array. The same action
    // object is used twice here, so both icons are alike.
    draw: () => <NavigationBar {...bar} title="Events" actionButton={[search, search]} />,
  },
  {
    title: 'NavigationBar with an element of its own',
    draw: () => <NavigationBar {...bar} title="Rewards" customNavBarIcon={<CalendarIcon />} />,
  },
  {
    title: 'PageHeader',
    draw: () => (
      <PageHeader
        title="Challenges for you"
        subtitle="Chosen by what you like to do"
        button="See all"
        action={press}
        appAnalyticsId="Gallery"
      />
    ),
  },
  {
    title: 'Blocks of a detail page',
    // The second action leaves out the separator that the first one has, being the last block.
    draw: () => (
      <View style={styles.page}>
        <HeaderSection title="WHEN" text="14 May to 20 June 2026" icon={<CalendarIcon />} />
        <HeaderTextSection title="WHO CAN JOIN" />
        <ContentSection title="About" text="Walk together, every Saturday, at your own pace." />
        <ActionSection
          text="Official website"
          icon={<WebsiteIcon />}
          separator
          onPress={press}
          screenName="Gallery"
        />
        <ActionSection
          text="6123 4567"
          icon={<PhoneIcon width={16} height={16} />}
          onPress={press}
          screenName="Gallery"
        />
      </View>
    ),
  },
  {
    title: 'ImageOnDetailScreen',
    // The negative margin of wholeWidth widens the image by one medium spacing on both sides,
    // which cancels a parent's padding of that size.
    draw: () => (
      <View style={styles.wholeWidth}>
        <ImageOnDetailScreen fullImageUrl={{uri: heroPicture, width: 1200, height: 800}} />
      </View>
    ),
  },
  {
    title: 'Page with a picture and a bottom button',
    // The fixed height of 600 with hidden overflow gives Page a bounded frame, as a phone screen
    // would. The repeated sentence comes to 8 × 49 = 392 characters, to give the body some length.
    draw: () => (
      <View style={styles.phone}>
        <Page
          title="Saturday walk"
          screenName="Gallery"
          onBack={press}
          picture={{uri: heroPicture, width: 1200, height: 800}}
          bottom={<LargePrimaryButton text="Join" appAnalyticsId="Gallery" onPress={press} />}
        >
          <HeaderSection title="WHEN" text="14 May to 20 June 2026" icon={<CalendarIcon />} />
          <ContentSection
            title="About"
            text={'Walk together, every Saturday, at your own pace. '.repeat(8)}
          />
        </Page>
      </View>
    ),
  },
  {
    title: 'Rows of a list',
    draw: () => (
      <View>
        <ListSectionHeader text="Account" />
        <ListRow text="Language" description="English" onPress={press} appAnalyticsId="Gallery" />
        <ListRow text="Notifications" onPress={press} appAnalyticsId="Gallery" />
      </View>
    ),
  },
];

/**
 * Must be assigned before styles, since StyleSheet.create reads it at load.
 */
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  page: {padding: medium, backgroundColor: defaultColor(ColorType.Base, 5)},
  phone: {height: 600, overflow: 'hidden'},
  wholeWidth: {marginHorizontal: -medium},
});

/**
 * An inline SVG, so the samples need no network. The encoding is necessary: a bare # in the fill
 * colours would start the fragment of the URI and cut the picture off. The viewBox of 12 by 8 has
 * the same 3:2 ratio as the 1200 by 800 passed with it.
 */
const heroPicture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 12 8"><path fill="#45BE93" d="M0 0h12v8H0z"/><circle cx="6" cy="4" r="3" fill="#FFCE49"/></svg>',
)}`;
