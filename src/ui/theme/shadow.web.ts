/** As Android draws an elevation of 1. */
export const defaultShadow = {boxShadow: '0px 1px 2px #2625222e'};
