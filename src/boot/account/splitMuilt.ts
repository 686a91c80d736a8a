/** Lists within lists: `'0:a;17:b'` on ";" and ":" gives `[['0', 'a'], ['17', 'b']]`. */
type Nested = string | Nested[];

export function splitMuilt(text: string, separator: string, ...inner: string[]): Nested[] {
  const pieces = text.split(separator);
  const [next, ...others] = inner;
  return next === undefined ? pieces : pieces.map((piece) => splitMuilt(piece, next, ...others));
}
