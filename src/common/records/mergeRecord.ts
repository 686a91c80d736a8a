/**
 * Takes over into a record what the server says has changed. 0, "" and an empty list are changes; what is absent or null
 * stays as it was. Records and lists within are replaced as a whole.
 */
export function mergeRecord<Into extends object>(record: Into, changes: Partial<Into> | null | undefined): Into {
  for (const [key, value] of Object.entries(changes ?? {})) {
    if (value !== undefined && value !== null) record[key as keyof Into] = value as Into[keyof Into];
  }
  return record;
}
