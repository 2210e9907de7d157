import React, {type ReactNode, type Ref} from 'react';
import {
  Image,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {HEADER_HEIGHT, STATUS_BAR_HEIGHT} from '../theme/deviceMetrics';
import {BackChevronIcon} from '../icons/BackChevronIcon';
import {lineSize} from '../text/headingSize';
import {Para, ParaLarge} from '../text/text';
import {
  ColorType,
  defaultColor,
  defaultShadow,
  defaultSpacing,
  FontType,
  FontWeight,
  SpacingType,
} from '../theme/theme';
import {AnalyticsTouchableOpacity} from '../buttons/Touchable';

export interface NavigationBarAction {
  onPress: () => void;
  icon?: ImageSourcePropType;
  text?: string;
  testID?: string;
  /** English. */
  accessibilityText?: string;
  /** The action's part of the analytics identifier. */
  actionName?: string;
}

interface NavigationBarProps {
  title: string;
  titleColor?: string;
  titleTestID?: string;
  showBackButton?: boolean;
  /** Runs after the default step back. */
  backButtonAction?: () => void;
  disableDefaultBackButtonAction?: boolean;
  backButtonTestID?: string;
  backButtonAccessibilityText?: string;
  actionButton?: NavigationBarAction | NavigationBarAction[];
  /** Stands in place of the whole right area. */
  customNavBarIcon?: ReactNode;
  /** Without it, analytics identifiers follow the title and so the app's language. */
  screenName?: string;
  backgroundColor?: string;
  hideShadow?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/** A longer title takes two lines of small letters, and so does one whose letters would become as small. */
const LONGEST_LINE = 40;
const [LARGE, SMALL] = [16, 12];
const ITEM_WIDTH = 50;
const EDGE = defaultSpacing(SpacingType.Medium);

export function NavigationBar({
  title,
  titleColor = defaultColor(ColorType.Base, 0),
  titleTestID,
  showBackButton = false,
  actionButton,
  customNavBarIcon,
  screenName = title,
  backgroundColor = defaultColor(ColorType.Base, 4),
  hideShadow,
  style,
  ref,
  ...back
}: NavigationBarProps) {
  const window = useWindowDimensions();
  const isLong = title.length > LONGEST_LINE || lineSize(title, LARGE, 2 * ITEM_WIDTH, window) < SMALL;
  const actions = [actionButton ?? []].flat();
  // Both sides are equally wide, so that the title stays in the middle, unless an action's text needs more.
  const sideWidth = {minWidth: actions.length ? ITEM_WIDTH * actions.length + EDGE : ITEM_WIDTH};

  return (
    <View ref={ref} style={[styles.bar, !hideShadow && defaultShadow, {backgroundColor}, style]}>
      <View style={sideWidth}>
        {showBackButton ? <BackButton screenName={screenName} {...back} /> : null}
      </View>
      <Para
        type={isLong ? FontType.ParaSmall : FontType.ParaLarge}
        weight={FontWeight.SemiBold}
        text={title}
        color={titleColor}
        textAlign="center"
        numberOfLines={isLong ? 2 : 1}
        shrinksToFit
        layout={styles.title}
        testID={titleTestID}
        accessibilityRole={title ? 'heading' : undefined}
      />
      {customNavBarIcon ?? (
        <View style={[styles.actions, sideWidth]}>
          {actions.map((action, index) => (
            <ActionItem key={index} action={action} index={index} screenName={screenName} />
          ))}
        </View>
      )}
    </View>
  );
}

type BackButtonProps = {screenName: string} & Pick<
  NavigationBarProps,
  'backButtonAction' | 'disableDefaultBackButtonAction' | 'backButtonTestID' | 'backButtonAccessibilityText'
>;

function BackButton({
  screenName,
  backButtonAction,
  disableDefaultBackButtonAction,
  backButtonTestID = 'back-button',
  backButtonAccessibilityText = 'Back',
}: BackButtonProps) {
  const navigation = useScreenNavigation();
  return (
    <AnalyticsTouchableOpacity
      style={[styles.item, styles.back]}
      testID={backButtonTestID}
      accessibilityLabel={backButtonAccessibilityText}
      appAnalyticsId={joinWithDelimiter([screenName, 'BackButton'])}
      onPress={() => {
        if (!disableDefaultBackButtonAction) navigation.goBack();
        // Some screens hand on a route parameter, where a link can put a text.
        if (typeof backButtonAction === 'function') backButtonAction();
      }}
    >
      <BackChevronIcon />
    </AnalyticsTouchableOpacity>
  );
}

interface ActionItemProps {
  action: NavigationBarAction;
  index: number;
  screenName: string;
}

function ActionItem({action, index, screenName}: ActionItemProps) {
  const {actionName = '', text, icon} = action;
  const name = actionName.charAt(0).toUpperCase() + actionName.slice(1);
  return (
    <AnalyticsTouchableOpacity
      style={[styles.item, styles.action]}
      testID={action.testID ?? `action-btn-item-${index}`}
      accessibilityLabel={action.accessibilityText}
      appAnalyticsId={joinWithDelimiter([screenName, name, 'Button'])}
      onPress={action.onPress}
    >
      {text ? (
        <ParaLarge
          weight={FontWeight.SemiBold}
          text={text}
          color={defaultColor(ColorType.Primary, 0)}
          numberOfLines={1}
        />
      ) : null}
      {icon ? <Image source={icon} /> : null}
    </AnalyticsTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    zIndex: 1,
    height: STATUS_BAR_HEIGHT + HEADER_HEIGHT,
    paddingTop: STATUS_BAR_HEIGHT,
  },
  title: {flex: 1},
  actions: {flexDirection: 'row', paddingRight: EDGE},
  item: {height: HEADER_HEIGHT, justifyContent: 'center'},
  back: {width: ITEM_WIDTH, alignItems: 'center'},
  action: {minWidth: ITEM_WIDTH, alignItems: 'flex-end', paddingLeft: defaultSpacing(SpacingType.Smallest)},
});
