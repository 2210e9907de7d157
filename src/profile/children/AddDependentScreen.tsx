/*
 * Draws the form for adding a child: name, identifier, year of birth, gender and a parent's
 * consent. All values, setters and the submit handler come from one hook, so the screen only binds
 * them to inputs. The hook also decides when the button may be pressed.
 */
import React from 'react';
import {AccessibilityLabels} from '../../ui/icons/accessibilityLabels';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {BlackCheckBox} from '../../ui/inputs/checkBoxes';
import {RadioBox} from '../../ui/inputs/radioButtons';
import {UserInput} from '../../ui/inputs/UserInput';
import {Header2} from '../../ui/text/text';
import {ColorName, FontWeight} from '../../ui/theme/theme';
import {Page} from '../../ui/page/Page';
import {ConsentRow} from './ConsentRow';
import {useAddDependentEffect} from './useAddDependentEffect';

/**
 * Part of the gender and consent analytics ids as well as the page's name, so changing it renames
 * those too. The submit button's id is written out separately.
 */
const SCREEN_NAME = 'AddDependentScreen';
/**
 * The text is what the user reads and the value is what the form keeps: choosing 'Female' stores
 * 'F'.
 */
const genders = [
  {text: 'Male', value: 'M'},
  {text: 'Female', value: 'F'},
];

/** Reached by its address only, like a developer's page; its texts are English in every language. */
export function AddDependentScreen() {
  const form = useAddDependentEffect();
  // The field props from the hook are spread last, so one with the same name as a prop written
  // here, such as label or maxLength, would win. The consent box has no state of its own: a press
  // sends the opposite of the current parentConsent back to the form.
  return (
    <Page title="Add Child" screenName={SCREEN_NAME}>
      <Header2 weight={FontWeight.ExtraBold} text="Child information" />
      <UserInput label="Name" {...form.name} />
      <UserInput label="Birth cert no. or FIN" maxLength={9} {...form.identifier} />
      <UserInput
        label="Year of birth"
        keyboardType="numeric"
        formatUserInput={false}
        maxLength={4}
        {...form.yearOfBirth}
      />
      <RadioBox
        title="Gender"
        radioButtons={genders.map(({text, value}) => ({
          text,
          checked: form.gender === value,
          // Each button is checked by comparing its value with the one stored gender, so choosing
          // one clears the other, and a gender matching neither leaves both unchecked.
          onPress: () => form.setGender(value),
          appAnalyticsId: `${SCREEN_NAME}-Gender`,
        }))}
      />
      <ConsentRow
        color={ColorName.Black}
        texts={{
          firstHalfText: 'I agree with the ',
          linkText: 'Terms & Conditions',
          secondHalfText: ' and hereby consent for my child to participate in parent-child events with me.',
        }}
        checkBox={
          <BlackCheckBox
            checked={form.parentConsent}
            onPress={() => form.setParentConsent(!form.parentConsent)}
            accessibilityText={AccessibilityLabels.AGREE_TO_TERMS_AND_CONDITIONS_CHECKBOX}
            appAnalyticsId={`${SCREEN_NAME}-ParentConsentCheck`}
          />
        }
      />
      <NormalPrimaryButton
        text="Add child profile"
        disabled={!form.addChildBtnEnable}
        appAnalyticsId="Users-AddDependentScreen-AddChildProfile"
        onPress={form.addChildBtnHandler}
      />
    </Page>
  );
}
