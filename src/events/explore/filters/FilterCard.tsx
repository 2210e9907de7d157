/*
 * Draws one group of filters: an icon and a title, and below them the control that `controls`
 * holds for the group's `buttonType`. The controls keep no state of their own here; they show what
 * is in `filters` and report through `change`, so the owner's next draw is what makes a choice
 * visible. Days are the exception, as their card only opens the calendar sheet that the page owns.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {convert24HTo12H, dayjs} from '../../../core/dates';
import {joinWithDelimiter, removeSpaces} from '../../../core/text';
import {EVENT_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {Card} from '../../../ui/cards/Card';
import {CheckBoxWithTextOnLeft} from '../../../ui/inputs/checkBoxes';
import {Header3, ParaMed} from '../../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../../ui/theme/theme';
import {ButtonType, type EventFilterGroup} from '../../eventsService';
import type {EventFilters} from '../exploreRules';
import {FilterIcon} from './FilterIcon';
import {toggleOption} from './filterRules';
import {LocationAutoSuggest} from './LocationAutoSuggest';

/**
 * Handed whole to whichever control is drawn, so that they share one signature. A new kind needs
 * no more than a component with these props and an entry in `controls`.
 */
interface FilterCardProps {
  group: EventFilterGroup;
  filters: EventFilters;
  /** A choice without a value goes. */
  change: (choices: EventFilters) => void;
  openCalendarModal: () => void;
  screenName: string;
}

/** One group of filters under its heading. Kinds that this version doesn't know have the heading alone. */
export function FilterCard(props: FilterCardProps) {
  const {icon, title, buttonType} = props.group;
  // Undefined for a kind without an entry, hence the check before drawing. The capital letter
  // matters: JSX takes a lower-case tag for the name of a built-in element.
  const Control = controls[buttonType];
  return (
    <View style={[styles.group, buttonType === ButtonType.LOCATION_AUTO_SUGGEST && styles.above]}>
      <View style={styles.heading}>
        <FilterIcon name={icon} />
        <Header3 text={title} weight={FontWeight.ExtraBold} layout={styles.fill} />
      </View>
      {Control ? <Control {...props} /> : null}
    </View>
  );
}

/**
 * The group's `type` is also the key under which its values are kept. With ['a'] chosen, a tap on
 * "b" sends ['a', 'b']. A tap on "a" instead leaves nothing, so `toggleOption` drops the key, the
 * lookup gives undefined, and `change` removes the key from the draft as well.
 */
const CheckBoxes = ({group: {type, filters: options}, filters, change, screenName}: FilterCardProps) => (
  <Card appAnalyticsId={joinWithDelimiter([screenName, 'Checkbox'])} layout={styles.options}>
    {options.map(({filterLabel, filterValue}) => (
      <CheckBoxWithTextOnLeft
        key={filterValue}
        text={filterLabel}
        checked={filters[type]?.includes(filterValue)}
        onPress={() => change({[type]: toggleOption(filters, type, filterValue)[type]})}
        appAnalyticsId={joinWithDelimiter([screenName, 'FilterCard', removeSpaces(filterLabel)])}
      />
    ))}
  </Card>
);

/**
 * The group's options are the distances here; the places themselves come from a search inside the
 * control.
 */
const Place = ({group, filters, change, screenName}: FilterCardProps) => (
  <LocationAutoSuggest
    options={group.filters}
    filters={filters}
    onLocationChange={change}
    appAnalyticsId={joinWithDelimiter([screenName, 'LocationAutoSuggest'])}
  />
);

/**
 * Reads and writes in UTC, so that the day stays the same in any time zone of the phone.
 */
const shownDay = (day: string) => dayjs.utc(day).format('DD MMM');

function Days({filters: {eventDate, eventTime}, openCalendarModal, screenName}: FilterCardProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // The set folds a range of one day, which is stored as the same day twice: it reads "05 Mar" and
  // not "05 Mar - 05 Mar". A half without a value stays undefined, which brings up its hint in the
  // paler colour.
  const halves = [
    {
      text: eventDate && [...new Set(eventDate)].map(shownDay).join(' - '),
      missing: t('FilterEvents-InputText-EnterDate'),
    },
    {
      text: eventTime?.map(convert24HTo12H).join(' - '),
      missing: t('FilterEvents-InputText-EnterStartTime'),
    },
  ];
  return (
    <Card
      onPress={openCalendarModal}
      appAnalyticsId={joinWithDelimiter([screenName, 'Calendar'])}
      layout={styles.halves}
    >
      {halves.map(({text, missing}) => (
        <ParaMed
          key={missing}
          text={text ?? missing}
          weight={FontWeight.SemiBold}
          color={text ? undefined : ColorName.LinenDark}
          keepsWord
          layout={styles.fill}
        />
      ))}
    </Card>
  );
}

/**
 * Stands below the components because `CheckBoxes` and `Place` are constants and must exist when
 * this table is built. `FilterCard` can stand above it, since it reads the table only when it
 * draws.
 */
const controls: Partial<Record<string, (props: FilterCardProps) => React.JSX.Element>> = {
  [ButtonType.CHECKBOX]: CheckBoxes,
  [ButtonType.LOCATION_AUTO_SUGGEST]: Place,
  [ButtonType.CALENDAR]: Days,
};

const small = defaultSpacing(SpacingType.Small);

/**
 * `fill` serves twice: it gives the title the width beside the icon, and it splits the calendar
 * card evenly between days and time.
 */
const styles = StyleSheet.create({
  group: {gap: small},
  // Its suggestions lie over the group that follows.
  above: {zIndex: 1},
  heading: {flexDirection: 'row', alignItems: 'center', gap: small},
  fill: {flex: 1},
  options: {gap: small},
  halves: {flexDirection: 'row', gap: small},
});
