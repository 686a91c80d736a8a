/** Which key of the server's record fills each field. */
export type Keys<Into, Wire> = { readonly [Field in keyof Into]?: keyof Wire };

/** Takes over each key that the record has, 0 and empty values too. */
export function fillPresent<Into extends object, Wire extends object>(
  into: Into,
  record: Wire,
  keys: Keys<Into, Wire>,
) {
  fill(into, record, keys, (value) => value !== undefined && value !== null);
}

/** Keeps what it has where the record has nothing, 0 or an empty text. */
export function fillNonEmpty<Into extends object, Wire extends object>(
  into: Into,
  record: Wire,
  keys: Keys<Into, Wire>,
) {
  fill(into, record, keys, Boolean);
}

function fill<Wire extends object>(into: object, record: Wire, keys: object, counts: (value: unknown) => boolean) {
  for (const [field, key] of Object.entries(keys)) {
    const value = record[key as keyof Wire];
    if (counts(value)) Reflect.set(into, field, value);
  }
}
