import React, {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {ChevronDownIcon} from '../icons/chevrons';
import {ParaLarge, ParaSmall} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import {Touchable} from '../buttons/Touchable';

export interface DropdownItem {
  label: string;
  value: string;
}

interface DropdownProps {
  header: string;
  items: DropdownItem[];
  value: string | undefined;
  setValue: (choose: (current: string | undefined) => string) => void;
  placeholder: string;
  testID: string;
}

/** A labelled choice from a list that opens below it. */
export function Dropdown({header, items, value, setValue, placeholder, testID}: DropdownProps) {
  const [isOpen, setIsOpen] = useState(false);
  const chosen = items.find(item => item.value === value);
  return (
    <View style={isOpen && styles.above}>
      <ParaSmall
        weight={FontWeight.SemiBold}
        text={header}
        color={defaultColor(ColorType.Base, 2)}
        layout={styles.header}
      />
      <Touchable
        testID={testID}
        appAnalyticsId={testID}
        accessibilityText={`${header}: ${chosen?.label ?? placeholder}`}
        accessibilityState={{expanded: isOpen}}
        style={[styles.field, isOpen && {borderBottomColor: defaultColor(ColorType.Secondary, 1)}]}
        onPress={() => setIsOpen(!isOpen)}
      >
        <ParaLarge
          weight={FontWeight.ExtraBold}
          text={chosen?.label ?? placeholder}
          color={defaultColor(ColorType.Base, chosen ? 1 : 3)}
        />
        <ChevronDownIcon style={isOpen && styles.turned} />
      </Touchable>
      {isOpen ? (
        <ScrollView style={styles.list} nestedScrollEnabled>
          {items.map(item => (
            <Touchable
              key={item.value}
              testID={`${testID}-${item.value}`}
              appAnalyticsId={`${testID}-${item.value}`}
              accessibilityState={{selected: item.value === value}}
              style={styles.item}
              onPress={() => {
                setValue(() => item.value);
                setIsOpen(false);
              }}
            >
              <ParaLarge weight={FontWeight.SemiBold} text={item.label} />
            </Touchable>
          ))}
        </ScrollView>
      ) : null}
    </View>
  );
}

const smallest = defaultSpacing(SpacingType.Smallest);
const small = defaultSpacing(SpacingType.Small);

const styles = StyleSheet.create({
  above: {zIndex: 10},
  header: {paddingVertical: small},
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: smallest,
    borderBottomWidth: 1,
    borderBottomColor: defaultColor(ColorType.Base, 2),
  },
  turned: {transform: [{rotate: '180deg'}]},
  list: {maxHeight: 200, backgroundColor: defaultColor(ColorType.Base, 5)},
  item: {minHeight: 44, justifyContent: 'center', paddingHorizontal: small},
});
