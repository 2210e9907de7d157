/** A phone has its decoder. */
export const prepareCodeDecoder = (): void => undefined;
