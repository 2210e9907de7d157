/** The device panel shows pushes to everybody, so there is nothing to ask. */
export async function requestNotificationPermission(): Promise<void> {}
