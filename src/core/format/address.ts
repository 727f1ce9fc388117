/** An address as the browser reads it, or undefined where it can't. Phones in use have no `URL.canParse` yet. */
export function addressOf(text: string, base?: string): URL | undefined {
  try {
    return new URL(text, base);
  } catch {
    return undefined;
  }
}
