/*
 * Lets the user pick the place to search around, and then how far from it. Typing starts a delayed
 * search whose results are listed below a fixed entry for the user's own location. A choice goes
 * through `choosePlace`, which sets the field's text and the filter together, so that the two
 * agree. Text that was typed but never chosen is taken away when the field loses focus. The
 * distances appear only once the filters hold a place.
 */
import React, {useMemo, useRef, useState} from 'react';
import {Keyboard, StyleSheet, View} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';
import {useGetApiRequestEffect} from '../../../api/useGetApiRequestEffect';
import {debounce} from '../../../core/debounce';
import {EVENT_MANAGEMENT} from '../../../i18n/namespaces';
import {useTranslation} from '../../../i18n/useTranslation';
import {Autocomplete} from '../../../ui/inputs/Autocomplete';
import {SearchField} from '../../../ui/inputs/SearchField';
import {InlineLoader} from '../../../ui/states/InlineLoader';
import {Capsule} from '../../../ui/tabs/Capsule';
import {ParaMed, ParaSmall} from '../../../ui/text/text';
import {ColorName, defaultShadow, defaultSpacing, FontWeight, SpacingType} from '../../../ui/theme/theme';
import type {EventFilterGroup} from '../../eventsService';
import {locationService, type PlaceSuggestion} from '../../locationService';
import type {EventFilters} from '../exploreRules';
import {useOwnPlace} from './useOwnPlace';

/**
 * A partial change: a choice that names only the distance leaves the place alone, because
 * `changeFilters` touches just the keys it is given.
 */
type LocationChoice = Pick<EventFilters, 'geoLocation' | 'geoLocationRange'>;

interface LocationAutoSuggestProps {
  /** How far away sessions may be. */
  options: EventFilterGroup['filters'];
  filters: EventFilters;
  onLocationChange: (choice: LocationChoice) => void;
  appAnalyticsId: string;
}

/**
 * Counts for both asking and showing: two letters send no request, and they also hide what an
 * earlier search found.
 */
const SHORTEST_SEARCH = 3;
const SEARCH_PAUSE_MS = 300;
/**
 * Stands in a suggestion where a building has no name. It must not reach the user, so `nameOf`
 * falls back to the address and `Suggestion` leaves the line out.
 */
const NO_NAME = 'NIL';

const nameOf = ({building, address}: PlaceSuggestion) => (building === NO_NAME ? address : building);
const silently = () => {};

/** From where to look: a place that the user searches for, or where they are. */
export function LocationAutoSuggest(props: LocationAutoSuggestProps) {
  const {options, filters, onLocationChange, appAnalyticsId} = props;
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // The stored place is latitude, longitude and name, in that order; only the name is needed here.
  const [, , chosenName = ''] = filters.geoLocation ?? [];
  // Takes the chosen name at the first draw only. When the page clears its filters, this field
  // empties because its card gets a new key, not because the prop changes.
  const [text, setText] = useState(chosenName);
  /** Typed since the last choice. A ref: choosing takes the focus away before the next draw. */
  const isTyped = useRef(false);
  const findOwnPlace = useOwnPlace();

  // What is offered without the network stays; a message at each letter would only be in the way.
  const [search, {data: found, isLoading}] = useGetApiRequestEffect(
    locationService.fetchLocationsBySearchValue,
    {
      didReceiveNetworkErrorHandler: silently,
      didReceiveBusinessErrorHandler: silently,
      didReceiveGenericErrorHandler: silently,
    },
  );
  // Kept between draws, because each debounced function has its own timer. A new one at every
  // letter would not hold back the one before, and each letter would send a request.
  const searchSoon = useMemo(
    () => debounce((typed: string) => void search(typed), SEARCH_PAUSE_MS),
    [search],
  );
  // An entry that looks like a suggestion but has no position. `choose` recognises it by identity
  // and not by its text, so it has to stay the same object between draws.
  const ownPlace: PlaceSuggestion = useMemo(
    () => ({building: t('FilterEvents-InputText-UseMyLocation'), address: ''}),
    [t],
  );
  const isSearch = text.length >= SHORTEST_SEARCH;
  const suggestions = useMemo(() => [ownPlace, ...((isSearch && found) || [])], [ownPlace, isSearch, found]);

  // Without a place it clears: `choosePlace('')` empties the field and removes both keys from the
  // filters.
  function choosePlace(name: string, place?: Pick<PlaceSuggestion, 'latitude' | 'longitude'>): void {
    isTyped.current = false;
    setText(name);
    const {latitude, longitude} = place ?? {};
    // A coordinate that is missing, empty or zero counts as no position; `geoLocation` is then
    // undefined, and its key goes.
    const hasPosition = !!latitude && !!longitude;
    // Another place, another distance.
    onLocationChange({
      geoLocation: hasPosition ? [String(latitude), String(longitude), name] : undefined,
      geoLocationRange: undefined,
    });
  }
  async function choose(suggestion: PlaceSuggestion): Promise<void> {
    Keyboard.dismiss();
    if (suggestion !== ownPlace) return choosePlace(nameOf(suggestion), suggestion);
    // Has to come before the wait. Looking up the position takes time, and the field loses focus
    // meanwhile; with the ref still true, `onInputBlurred` would clear the place chosen earlier.
    isTyped.current = false;
    // Undefined when no position could be had. The field and the filter are then both emptied, so
    // no half-typed text stays behind.
    const own = await findOwnPlace();
    if (own) choosePlace(t('FilterEvents-InputText-MyLocation'), own);
    else choosePlace('');
  }

  return (
    <View style={styles.control}>
      <Autocomplete
        data={suggestions}
        value={text}
        onChangeText={typed => {
          isTyped.current = true;
          setText(typed);
          // The text itself is kept at any length; only the request waits for enough letters.
          if (typed.length >= SHORTEST_SEARCH) searchSoon(typed);
        }}
        // A text that names no place must not look like one.
        onInputBlurred={() => {
          // With "Library" chosen, typing "Lib" and leaving empties the field and removes the
          // place. Typing back to "Library" before leaving keeps it, as the text then names the
          // chosen place again.
          if (isTyped.current && text !== chosenName) choosePlace('');
        }}
        onSelectDropdownItem={suggestion => void choose(suggestion)}
        keyExtractor={({building, address}, index) => `${index} ${building} ${address}`}
        renderItem={suggestion => <Suggestion {...suggestion} />}
        listProps={{ListFooterComponent: isSearch && isLoading ? InlineLoader : null}}
        listContainerStyle={styles.list}
        inputContainerStyle={styles.field}
        renderTextInput={field => (
          <SearchField
            {...field}
            icon={<CrosshairIcon />}
            isActive
            clearLabel="Clear location"
            clearAnalyticsId={`${appAnalyticsId}-Clear`}
            onClear={() => {
              Keyboard.dismiss();
              choosePlace('');
            }}
            layout={defaultShadow}
          />
        )}
        placeholder={t('FilterEvents-InputText-EnterAddress')}
        placeholderTextColor={ColorName.LinenDark}
        // The keyboard's own button must not take away a text before a place has been chosen.
        submitBehavior="submit"
        appAnalyticsId={`${appAnalyticsId}-Autocomplete`}
      />
      {options.length && filters.geoLocation ? (
        <Capsule
          items={options}
          selectedIndex={options.findIndex(({filterValue}) => filterValue === filters.geoLocationRange?.[0])}
          onSelected={index => {
            // An index outside the options gives undefined, which removes the distance. Otherwise
            // the single value is wrapped in a list, the form in which filters are kept, and
            // `selectedIndex` reads it back as the first item.
            const range = options[index]?.filterValue;
            onLocationChange({geoLocationRange: range === undefined ? undefined : [range]});
          }}
          customCapsuleViewStlye={styles.distances}
          appAnalyticsId={appAnalyticsId}
        />
      ) : null}
    </View>
  );
}

/**
 * Draws one or two lines: the entry for the user's own location has no address, and a place
 * without a building name shows its address alone.
 */
const Suggestion = ({building, address}: PlaceSuggestion) => (
  <View style={styles.suggestion}>
    {building === NO_NAME ? null : <ParaMed text={building} weight={FontWeight.SemiBold} />}
    {address ? <ParaSmall text={address} weight={FontWeight.Regular} /> : null}
  </View>
);

const CrosshairIcon = () => (
  <Svg width={13} height={13} viewBox="0 0 13 13" fill="none">
    <Circle cx={6.5} cy={6.5} r={4.5} stroke={ColorName.LinenDarkest} />
    <Circle cx={6.5} cy={6.5} r={1.5} fill={ColorName.LinenDarkest} />
    <Path d="M6.5 0v3M6.5 10v3M0 6.5h3M10 6.5h3" stroke={ColorName.LinenDarkest} />
  </Svg>
);

const small = defaultSpacing(SpacingType.Small);

/**
 * The list is capped in height and has its own background, so what lies beneath doesn't show
 * through. The distances wrap onto further rows where they don't fit on one.
 */
const styles = StyleSheet.create({
  control: {gap: small},
  field: {borderBottomWidth: 0},
  list: {maxHeight: 380, backgroundColor: ColorName.White},
  suggestion: {
    gap: 4,
    minHeight: 44,
    justifyContent: 'center',
    padding: defaultSpacing(SpacingType.Medium),
  },
  distances: {flexWrap: 'wrap', justifyContent: 'flex-start'},
});
