import React from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import type {ScreenProps} from '../../app/core/screenProps';
import {NavigationBar} from '../../ui/NavigationBar';
import {BackgroundType, ScreenContainer} from '../../ui/ScreenContainer';
import {defaultSpacing, SpacingType} from '../../ui/theme';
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
