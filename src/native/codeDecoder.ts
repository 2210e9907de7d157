/** A phone has its decoder. */
export const prepareCodeDecoder = async (): Promise<void> => undefined;
