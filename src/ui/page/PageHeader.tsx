import React from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {LinkDefaultButton} from '../buttons/buttons';
import {openAppLink} from './linkOpener';
import {Header2, ParaMed} from '../text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

interface PageHeaderProps {
  title: string;
  subtitle?: string;
  /** The text of a link beside the title. */
  button?: string;
  action?: () => void;
  /** A link path with an optional query, opened when there is no `action`. */
  link?: string;
  appAnalyticsId: string;
  layout?: StyleProp<ViewStyle>;
}

export function PageHeader({title, subtitle, button, action, link, appAnalyticsId, layout}: PageHeaderProps) {
  const open = action ?? (link ? () => openAppLink(link) : undefined);
  return (
    <View style={layout}>
      <View style={styles.row}>
        <Header2 weight={FontWeight.ExtraBold} text={title} textAlign="left" layout={styles.title} />
        {button && open ? (
          <LinkDefaultButton
            text={button}
            onPress={open}
            layout={styles.link}
            testID="link-button"
            appAnalyticsId={joinWithDelimiter([appAnalyticsId, pascalCase(button)])}
          />
        ) : null}
      </View>
      {subtitle ? (
        <ParaMed
          weight={FontWeight.SemiBold}
          text={subtitle}
          color={ColorName.LinenDark}
          layout={styles.subtitle}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // A link that finds no room beside the title stands below it.
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center'},
  title: {flexShrink: 1},
  link: {flexGrow: 1, justifyContent: 'flex-end', paddingLeft: defaultSpacing(SpacingType.Small)},
  subtitle: {marginTop: defaultSpacing(SpacingType.Small)},
});
