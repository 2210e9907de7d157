// What a screen, a section or a card shows when there is nothing to show.
import React, {type ReactElement, type ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {LinkDefaultButton} from '../buttons/buttons';
import {Card} from '../cards/Card';
import {Header3, ParaMed, ParaSmall, type ParaProps} from '../text/text';
import {Announced} from './Announced';
import {ColorType, defaultColor, defaultSpacing, FontWeight, Radius, SpacingType} from '../theme/theme';
import {Touchable} from '../buttons/Touchable';

export enum EmptyViewType {
  FULL_SCREEN = 0,
  SECTION = 1,
  CARD = 2,
}

/**
 * The text itself isn't among these, so an override changes how a line looks but not the words
 * that Announced is given.
 */
type TextOverrides = Partial<Pick<ParaProps, 'color' | 'weight' | 'layout' | 'textAlign'>>;

export interface EmptyViewDetails {
  /** The list has come back empty: show this instead. */
  show?: boolean;
  type?: EmptyViewType;
  icon?: ReactNode;
  /**
   * Doubles as the message for Announced. Without a title an iPhone announces nothing, even if
   * there is a description.
   */
  title?: string;
  description?: string;
  /** The action is drawn only when it has both its text and what it runs. */
  actionText?: string;
  action?: () => void;
  layout?: StyleProp<ViewStyle>;
  /** A section that has failed says so aloud; one that is empty stays quiet beside its neighbours. */
  hasFailed?: boolean;
  /** These two are for the section view. */
  titleLayout?: TextOverrides;
  descLayout?: TextOverrides;
  /** The first part of the action's analytics identifier. */
  screenName?: string;
}

/**
 * Doesn't look at `show`: drawn directly, the view appears even when that is false or missing.
 * Only getEmptyView checks it.
 */
export function EmptyView({type, ...details}: EmptyViewDetails) {
  switch (type) {
    case EmptyViewType.SECTION:
      return <SectionEmptyView {...details} />;
    case EmptyViewType.CARD:
      return <CardEmptyView {...details} />;
    // Takes FULL_SCREEN and a missing type alike, so a caller that names no type gets the
    // full-screen view.
    default:
      return <FullScreenEmptyView {...details} />;
  }
}

/** Nothing unless the details ask to be shown. */
export const getEmptyView = (details?: EmptyViewDetails): ReactElement | null =>
  details?.show ? <EmptyView {...details} /> : null;

/**
 * The label is part of the identifier, so rewording or translating an action can change what
 * analytics receives. Both parts may be undefined, because SectionEmptyView asks for the
 * identifier before it is settled whether the link is drawn.
 */
const analyticsIdOf = ({screenName, actionText}: EmptyViewDetails) =>
  joinWithDelimiter([screenName, pascalCase(actionText)]);

/**
 * Counts as news in every case, so its title is told although it mounts together with its region.
 * Where the platform isn't iOS, Announced first mounts the empty region and adds these children
 * about 50 ms later. The fields hasFailed, titleLayout and descLayout have no effect here.
 */
export function FullScreenEmptyView(details: EmptyViewDetails) {
  const {icon, title, description, actionText, action, layout} = details;
  return (
    <Announced isNews message={title} testID="emptyView" style={[styles.fullScreen, layout]}>
      {icon ? <View style={styles.largeIcon}>{icon}</View> : null}
      {title ? (
        <Header3 text={title} weight={FontWeight.ExtraBold} textAlign="center" layout={styles.belowMedium} />
      ) : null}
      {description ? (
        <ParaMed
          text={description}
          weight={FontWeight.SemiBold}
          textAlign="center"
          layout={styles.belowMedium}
        />
      ) : null}
      {action && actionText ? (
        <Touchable
          testID="actionButton"
          accessibilityText={actionText}
          appAnalyticsId={analyticsIdOf(details)}
          onPress={action}
          reach={{vertical: 12, horizontal: 12}}
        >
          <ParaMed
            text={actionText}
            weight={FontWeight.SemiBold}
            textAlign="center"
            color={defaultColor(ColorType.Primary, 0)}
          />
        </Touchable>
      ) : null}
    </Announced>
  );
}

/**
 * The link is created up front, but SectionFrame places it only when there are both an action and
 * a text. The fallback '' therefore never shows up as a button without words.
 */
export const SectionEmptyView = (details: EmptyViewDetails) => (
  <SectionFrame
    {...details}
    link={
      <LinkDefaultButton
        testID="actionButton"
        text={details.actionText ?? ''}
        appAnalyticsId={analyticsIdOf(details)}
        onPress={details.action}
      />
    }
  />
);

/**
 * The layout is taken out for the outer view, so that SectionFrame doesn't apply it again: a
 * margin of 16 around the card would otherwise come back as another 16 inside it. The press
 * belongs to the card, which is why the action goes there and the identifier is the screen name
 * alone.
 */
export const CardEmptyView = ({layout, ...details}: EmptyViewDetails) => (
  <View style={layout}>
    <Card borderRadius={Radius.Medium} onPress={details.action} appAnalyticsId={details.screenName ?? ''}>
      <SectionFrame
        {...details}
        // The whole card is the button, and a button can't hold another.
        link={
          <ParaSmall
            testID="actionButton"
            text={details.actionText}
            weight={FontWeight.SemiBold}
            color={defaultColor(ColorType.Primary, 0)}
          />
        }
      />
    </Card>
  </View>
);

/**
 * The common inside of the section and card views, which differ in the link they hand over. The
 * overrides are spread after the defaults and replace them whole: a titleLayout with a `layout` of
 * its own loses the small bottom margin unless it sets one again.
 */
function SectionFrame(details: EmptyViewDetails & {link: ReactNode}) {
  const {icon, title, description, actionText, action, layout, titleLayout, descLayout, hasFailed, link} =
    details;
  // Announced reads isNews when it mounts. A section that is mounted as failed is told as news,
  // while one that fails later is told because its title changes.
  return (
    <Announced isNews={hasFailed} message={title} testID="emptyView" style={[styles.section, layout]}>
      {icon ? <View style={styles.smallIcon}>{icon}</View> : null}
      {title ? (
        <ParaMed
          text={title}
          weight={FontWeight.ExtraBold}
          textAlign="center"
          layout={styles.belowSmall}
          {...titleLayout}
        />
      ) : null}
      {description ? (
        <ParaMed
          text={description}
          weight={FontWeight.SemiBold}
          color={defaultColor(ColorType.Base, 2)}
          textAlign="center"
          layout={styles.belowSmall}
          {...descLayout}
        />
      ) : null}
      {action && actionText ? link : null}
    </Announced>
  );
}

/**
 * The icon boxes need fixed sizes, because an icon may be styled to fill its parent, as
 * ErrorView's image is with 100% by 100%.
 */
const styles = StyleSheet.create({
  fullScreen: {alignItems: 'center', padding: defaultSpacing(SpacingType.Large)},
  section: {alignItems: 'center', paddingVertical: defaultSpacing(SpacingType.Medium)},
  largeIcon: {
    width: 160,
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: defaultSpacing(SpacingType.Large),
  },
  smallIcon: {
    width: 120,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: defaultSpacing(SpacingType.Small),
  },
  belowMedium: {marginBottom: defaultSpacing(SpacingType.Medium)},
  belowSmall: {marginBottom: defaultSpacing(SpacingType.Small)},
});
