/*
 * Lays a checkbox beside the consent sentence, whose middle part is a link. The checkbox comes
 * from the caller as a finished element, so its state and its press handling stay there, and the
 * row holds no state of its own. A press on the link opens the terms screen.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkInMiddleText} from '../../ui/text/LinkInMiddleText';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';

interface ConsentRowProps {
  checkBox: ReactNode;
  color?: string;
  /** In place of the translated ones. */
  texts?: {firstHalfText: string; linkText: string; secondHalfText: string};
}

/** The parent's consent, whose middle leads to the terms. */
export function ConsentRow({checkBox, color, texts}: ConsentRowProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  // The texts prop replaces this object as a whole, not piece by piece, so whoever passes it gives
  // all three parts of the sentence.
  const translated = {
    firstHalfText: t('AddProfile-Checkbox-TermsConditionsFirstHalf'),
    linkText: t('AddProfile-Link-TermsConditions'),
    secondHalfText: t('AddProfile-Checkbox-TermsConditionsSecondHalf'),
  };
  return (
    <View style={styles.row}>
      {checkBox}
      <View style={styles.text}>
        <LinkInMiddleText
          {...(texts ?? translated)}
          color={color}
          onPress={() => navigate(Navigation.SignUpTermsScreen)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: defaultSpacing(SpacingType.Small)},
  text: {flex: 1},
});
