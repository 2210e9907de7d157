/**
 * Gives the fallback when the read throws or rejects; the await keeps a rejection inside the try.
 */
export async function getDefaultIfFails<Value>(read: () => Promise<Value>, fallback: Value): Promise<Value> {
  try {
    return await read();
  } catch {
    return fallback;
  }
}
