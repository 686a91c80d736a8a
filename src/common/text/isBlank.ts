/** Whether a text shows nothing. Besides blanks there are signs that only change how others look, such as the second one of ❤️. */
export const isBlank = (text: string): boolean =>
  /^[\s\p{Control}\p{Default_Ignorable_Code_Point}\u2800]*$/u.test(text);

/** What a field holds: nothing if only blanks stand in it. */
export const writtenIn = ({ text }: { readonly text: string }): string => (isBlank(text) ? '' : text);
