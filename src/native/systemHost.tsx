/** Phones draw alerts themselves. */
export const SystemHost = () => null;
