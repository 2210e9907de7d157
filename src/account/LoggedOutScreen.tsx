import React from 'react';
import {Image, ScrollView, StyleSheet} from 'react-native';
import {Navigation} from '../core/routeNames';
import type {ScreenProps} from '../core/screenProps';
import {AppAssets} from '../assets/AppAssets';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {NormalPrimaryButton} from '../ui/buttons/buttons';
import {InfoType} from '../ui/cards/CardWrapper';
import {NudgeCard} from '../ui/cards/NudgeCard';
import {InfoCircleIcon} from '../ui/icons/marks';
import {ScreenContainer} from '../ui/page/ScreenContainer';
import {Header1, ParaMed} from '../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../ui/theme/theme';

export function LoggedOutScreen({navigation}: ScreenProps<'LoggedOutScreen'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  return (
    <ScreenContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <Header1 weight={FontWeight.ExtraBold} text={t('LoggedOut-Title')} textAlign="center" />
        <Image source={AppAssets.images.icons.locked} />
        <ParaMed weight={FontWeight.SemiBold} text={t('LoggedOut-Desc')} textAlign="center" />
        <NudgeCard
          behaviour={{status: InfoType.Default}}
          icon={<InfoCircleIcon />}
          title={t('LoggedOut-Why-This-Happen')}
          description={t('LoggedOut-Security-Desc')}
          appAnalyticsId="LoggedOutScreen-WhyThisHappen"
          accessibilityRole="text"
        />
        <NormalPrimaryButton
          text={t('LoggedOut-Login-Again')}
          layout={styles.button}
          appAnalyticsId="LoggedOutScreen-LoginAgain"
          onPress={() => navigation.navigate(Navigation.Login)}
        />
      </ScrollView>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: defaultSpacing(SpacingType.Base),
    padding: defaultSpacing(SpacingType.Base),
  },
  button: {alignSelf: 'stretch'},
});
