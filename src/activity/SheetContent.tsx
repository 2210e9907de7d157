import React, {type ReactNode, type Ref} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {defaultSpacing, SpacingType} from '../ui/theme/theme';

interface SheetContentProps {
  scrollRef?: Ref<ScrollView>;
  /** The way on. Stays in sight below whatever scrolls. */
  button: ReactNode;
  children: ReactNode;
}

/** What a sheet with `hasOwnScrolling` holds, when it may be higher than a small phone. */
export const SheetContent = ({scrollRef, button, children}: SheetContentProps) => (
  <>
    <ScrollView
      ref={scrollRef}
      style={styles.scroller}
      contentContainerStyle={styles.content}
      // So that the keyboard can scroll.
      tabIndex={0}
      alwaysBounceVertical={false}
    >
      {children}
    </ScrollView>
    {button}
  </>
);

const styles = StyleSheet.create({
  scroller: {flexGrow: 1, flexShrink: 1},
  content: {
    gap: defaultSpacing(SpacingType.Medium),
    paddingHorizontal: defaultSpacing(SpacingType.Medium),
    paddingBottom: defaultSpacing(SpacingType.Base),
  },
});
