/** What is wrong with a form, and what it says then. What has to be asked for is asked only when its turn comes. */
export type DossierCheck = [fails: boolean | (() => Promise<boolean>), text: string];

/** What the first check says that fails; nothing when none does. */
export async function firstProblem(checks: DossierCheck[]): Promise<string | undefined> {
  for (const [fails, text] of checks) {
    if (typeof fails === 'function' ? await fails() : fails) return text;
  }
  return undefined;
}
