/** English in every app language, for controls whose meaning is otherwise only visual. */
export const AccessibilityLabels = {
  SETTING_ICON: 'Setting icon',
  AGREE_TO_TERMS_AND_CONDITIONS_CHECKBOX: 'Checkbox for i agree to the terms and conditions',
  MODAL_CANCEL_ICON: 'Cancel Icon',
  QR_SCAN_CANCEL_ICON: 'Close QR Scan Camera',
  MEAL_SEARCH_CLEAR_ICON: 'Clear Meal Search',
  OTP_INPUT_BOX: 'O T P input box ',
  TRACKER_ID_EXAMPLE: 'Tracker ID example',
  PHOTO_SEARCH: 'Photo Search',
} as const;
