import React, {useState} from 'react';
import {Keyboard, StyleSheet, View} from 'react-native';
import {useNewest} from '../../core/useNewest';
import {ChevronDownIcon} from '../icons/chevrons';
import {BottomModalBox} from '../overlays/BottomModalBox';
import {Header3, ParaLarge, ParaSmall} from '../text/text';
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
  /** Nothing goes on without a choice. */
  isMissing?: boolean;
  testID: string;
}

/** A labelled choice from a list, which opens in a sheet: in the form it could lie below what is in sight. */
export function Dropdown({
  header,
  items,
  value,
  setValue,
  placeholder,
  isMissing = false,
  testID,
}: DropdownProps) {
  const [isOpen, setIsOpen] = useState(false);
  const chosen = items.find(item => item.value === value);
  const warning = isMissing ? {borderBottomColor: defaultColor(ColorType.Accent, 0)} : undefined;
  // The sheet keeps what it was opened with, while the form goes on.
  const newest = useNewest(setValue);

  const open = () => {
    Keyboard.dismiss();
    setIsOpen(true);
    BottomModalBox.setupModal({
      showModal: true,
      closeOnBackPress: true,
      appAnalyticsId: testID,
      hideComplete: () => setIsOpen(false),
      children: (
        <View style={styles.list}>
          <Header3 weight={FontWeight.ExtraBold} text={header} layout={styles.heading} />
          {items.map(item => (
            <Touchable
              key={item.value}
              testID={`${testID}-${item.value}`}
              appAnalyticsId={`${testID}-${item.value}`}
              accessibilityState={{selected: item.value === value}}
              style={styles.item}
              onPress={() => {
                newest.current(() => item.value);
                BottomModalBox.hideModal();
              }}
            >
              <ParaLarge weight={FontWeight.SemiBold} text={item.label} />
            </Touchable>
          ))}
        </View>
      ),
    });
  };

  return (
    <View>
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
        style={[styles.field, warning, isOpen && {borderBottomColor: defaultColor(ColorType.Secondary, 1)}]}
        onPress={open}
      >
        <ParaLarge
          weight={FontWeight.ExtraBold}
          text={chosen?.label ?? placeholder}
          color={isMissing ? defaultColor(ColorType.Accent, 0) : defaultColor(ColorType.Base, chosen ? 1 : 3)}
          layout={styles.chosen}
        />
        <ChevronDownIcon style={isOpen && styles.turned} />
      </Touchable>
    </View>
  );
}

const smallest = defaultSpacing(SpacingType.Smallest);
const small = defaultSpacing(SpacingType.Small);
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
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
  chosen: {flexShrink: 1},
  turned: {transform: [{rotate: '180deg'}]},
  list: {paddingHorizontal: medium, paddingBottom: medium},
  heading: {marginBottom: small},
  item: {minHeight: 48, justifyContent: 'center'},
});
