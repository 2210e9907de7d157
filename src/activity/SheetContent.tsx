import React, {type ReactNode, type Ref} from 'react';
import {StyleSheet, type ScrollView} from 'react-native';
import {SheetScroller} from '../ui/overlays/BottomModal';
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
    <SheetScroller ref={scrollRef} contentContainerStyle={styles.content}>
      {children}
    </SheetScroller>
    {button}
  </>
);

const styles = StyleSheet.create({
  content: {
    gap: defaultSpacing(SpacingType.Medium),
    paddingHorizontal: defaultSpacing(SpacingType.Medium),
    paddingBottom: defaultSpacing(SpacingType.Base),
  },
});
