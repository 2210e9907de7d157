import {AccessibilityInfo} from 'react-native';

/** For what shows in another way than by words. What people read stands in an `Announced` view. */
export const announce = (message: string): void => AccessibilityInfo.announceForAccessibility(message);
