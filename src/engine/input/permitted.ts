interface TypingRules {
  /** Letters that may be typed, as in the brackets of a pattern: '0-9', 'a-zA-Z0-9_'. Absent: all. */
  readonly allow: string | undefined;
  readonly maxChars: number;
  readonly lines: boolean;
}

/** What of a typed or pasted text may stand in a field. */
export function permitted(text: string, { allow, maxChars, lines }: TypingRules): string {
  const allowed = allow === undefined ? undefined : new RegExp(`[${allow}]`, 'u');
  let kept = '';
  // Cut by letters, not by code units: half an emoji would reach the server as a broken character.
  for (const letter of text) {
    const fits = letter === '\n' ? lines : (allowed?.test(letter) ?? letter !== '\r');
    if (!fits) continue;
    if (kept.length + letter.length > maxChars) break;
    kept += letter;
  }
  return kept;
}
