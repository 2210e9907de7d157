import React from 'react';
import {ScrollView} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ListRow, ListSectionHeader} from '../../ui/cards/ListRow';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {ScreenContainer} from '../../ui/page/ScreenContainer';

export function GetHelpScreen({navigation}: ScreenProps<'GetHelp'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  return (
    <ScreenContainer>
      <NavigationBar title={t('GetHelp-AppHeader')} showBackButton screenName="GetHelpScreen" />
      <ScrollView>
        <ListSectionHeader text={t('GetHelp-Heading-UnableToLogIn')} />
        <ListRow
          text={t('GetHelp-ListItem-ChangedMobile')}
          accessibilityText={t('GetHelp-ListItem-ChangedMobile', {lng: 'en'})}
          appAnalyticsId="GetHelpScreen-MobileNumberChanged"
          onPress={() =>
            navigation.navigate(Navigation.ChangeMobileNumberScreen, {userFlow: SingpassUserFlow.SIGNUP})
          }
        />
        <ListRow
          text={t('GetHelp-ListItem-ContactUs')}
          accessibilityText={t('GetHelp-ListItem-ContactUs', {lng: 'en'})}
          appAnalyticsId="GetHelpScreen-ContactUs"
          onPress={() => navigation.navigate(Navigation.ContactUsScreen)}
        />
      </ScrollView>
    </ScreenContainer>
  );
}
