let asked = 0;

/** The system's question stands before the app. Phones then report that the app has been left. */
export const isPermissionAsked = (): boolean => asked > 0;

export async function whileAsking<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  asked++;
  try {
    return await ask();
  } finally {
    asked--;
  }
}
