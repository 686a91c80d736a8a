/** Each argument takes the place of the first "{0}", "{1}" ... that has its number. */
export const fillText = (text: string, args: readonly unknown[]): string =>
  // A function, because a text with "$&" in it would mean something to `replace`.
  args.reduce<string>((filled, value, at) => filled.replace(`{${at}}`, () => String(value)), text);
