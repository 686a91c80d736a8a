/** For a name in a sentence: lines don't break within it. */
export const unbroken = (text: string): string => text.replaceAll(' ', '\u00a0');
