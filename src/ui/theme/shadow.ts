/** The control that uses it sets the shadow's colour. */
export const defaultShadow = {elevation: 1, shadowOffset: {width: 0.1, height: 0.1}, shadowOpacity: 0.08};
