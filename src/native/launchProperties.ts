/** On phones the native side hands them to the root component itself. */
export const launchProperties = (): Record<string, unknown> => ({});
