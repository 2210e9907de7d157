import React from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {BackgroundType, ScreenContainer} from '../../ui/page/ScreenContainer';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {TermsPage} from './TermsPage';

export const TermsAndConditionsScreen = ({route}: ScreenProps<'TermsAndConditionsScreen'>) => (
  <ScreenContainer backgroundType={BackgroundType.light}>
    <NavigationBar title="Terms and Conditions" showBackButton screenName="TermsAndConditionsScreen" />
    <ScrollView contentContainerStyle={styles.content}>
      <TermsPage address={route.params?.fullTnCHtmlLink ?? ''} />
    </ScrollView>
  </ScreenContainer>
);

const styles = StyleSheet.create({
  content: {padding: defaultSpacing(SpacingType.Medium)},
});
