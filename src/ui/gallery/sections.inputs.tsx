/*
 * Builds the samples of text fields, searches, a dropdown and code inputs. Most of these inputs
 * are controlled: they show the value they are given and report changes, so small components here
 * hold that value in state and feed it back. State is per instance, so typing in one sample leaves
 * the others alone.
 */
import React, {useState, type ComponentProps} from 'react';
import {StyleSheet, View} from 'react-native';
import {Autocomplete} from '../inputs/Autocomplete';
import {Dropdown} from '../inputs/Dropdown';
import {OTPInputView} from '../inputs/OTPInputView';
import {SearchField} from '../inputs/SearchField';
import {UserInput} from '../inputs/UserInput';
import {ParaMed} from '../text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import type {GalleryItem} from './Gallery';

type UserInputProps = ComponentProps<typeof UserInput>;

/**
 * A UserInput that keeps its own value. The value prop is renamed to initial and read at the first
 * render only; onChange is omitted from the type because the field supplies it. The order of the
 * props matters: label can be overridden by a sample, while value and onChange come last and
 * cannot.
 */
function Field({value: initial = '', ...props}: Omit<Partial<UserInputProps>, 'onChange'>) {
  const [value, setValue] = useState(initial);
  return <UserInput label="Mobile number" {...props} value={value} onChange={setValue} />;
}

const places = ['Ang Mo Kio', 'Bedok', 'Bishan', 'Boon Lay', 'Bukit Batok', 'Bukit Merah', 'Bukit Panjang'];

/**
 * Filters the places by what is typed, ignoring case, with a match anywhere in the name: "bu"
 * leaves the three Bukit entries. Empty text is part of every string, so at the start all places
 * pass. Choosing an item stores it as the typed text, which narrows the list to that name. The
 * place is its own key, so names must not repeat.
 */
function PlaceSearch({inErrorState}: {inErrorState?: boolean}) {
  const [typed, setTyped] = useState('');
  return (
    <Autocomplete
      data={places.filter(place => place.toLowerCase().includes(typed.toLowerCase()))}
      value={typed}
      onChangeText={setTyped}
      placeholder="Search a place"
      aria-label="Place"
      accessibilityText="Place"
      inErrorState={inErrorState}
      keyExtractor={place => place}
      renderItem={place => <ParaMed text={place} weight={FontWeight.SemiBold} layout={styles.suggestion} />}
      onSelectDropdownItem={setTyped}
      appAnalyticsId="Gallery"
    />
  );
}

/**
 * Starts with a text, so there is something to clear from the beginning.
 */
function Search() {
  const [text, setText] = useState('Yoga');
  return (
    <SearchField
      isActive
      value={text}
      onChangeText={setText}
      placeholder="Search an event"
      clearLabel="Clear"
      clearAnalyticsId="Gallery"
    />
  );
}

/**
 * The value is undefined until something is chosen. React's setter accepts a plain value or an
 * updater function, so either can be passed on by Dropdown.
 */
function Choice() {
  const [value, setValue] = useState<string>();
  return (
    <Dropdown
      header="Occupation"
      placeholder="Please choose"
      items={places.map(place => ({label: place, value: place}))}
      value={value}
      setValue={choose => setValue(choose)}
      testID="gallery-dropdown"
    />
  );
}

const digits = {inputAutoFocus: false, onInputCompletion: () => undefined};

export const inputs: GalleryItem[] = [
  {title: 'UserInput, empty', draw: () => <Field placeholder="8123 4567" />},
  {
    title: 'UserInput, a number in groups',
    // The nine digits fill maxLength exactly.
    draw: () => <Field value="812345678" keyboardType="numeric" maxLength={9} />,
  },
  {
    title: 'UserInput with errors',
    // The errors are fixed props, not computed from the value, so they stay while the text is
    // edited.
    draw: () => <Field value="123" errors={['Please enter 8 digits', 'Start with 8 or 9']} />,
  },
  {
    title: 'UserInput, not editable',
    draw: () => (
      <Field
        value="S1234567D"
        label="NRIC"
        editable={false}
        disabledInput
        disabledInputStyle={styles.faded}
      />
    ),
  },
  {title: 'Autocomplete, refused', draw: () => <PlaceSearch inErrorState />},
  {title: 'SearchField', draw: () => <Search />},
  {title: 'Dropdown', draw: () => <Choice />},
  {title: 'OTPInputView', draw: () => <OTPInputView {...digits} />},
  {
    title: 'OTPInputView, six digits, refused',
    draw: () => <OTPInputView {...digits} digitalCount={6} isError />,
  },
  {
    title: 'Autocomplete',
    // PlaceSearch again, without the error state, inside a fixed height of 220 that reserves room
    // for the suggestions.
    draw: () => (
      <View style={styles.roomForList}>
        <PlaceSearch />
      </View>
    ),
  },
];

const styles = StyleSheet.create({
  suggestion: {padding: defaultSpacing(SpacingType.Small)},
  roomForList: {height: 220},
  faded: {opacity: 0.5},
});
