type NamesOf<Ids, Id> = { [Name in keyof Ids]: Ids[Name] extends Id ? Name : never }[keyof Ids] & string;

/**
 * Has the compiler name what a list lacks, in the list's own file. `Forgotten` are the ids without a line:
 *
 *     true satisfies Complete<typeof ControllerConst, Forgotten>;
 */
export type Complete<Ids, Forgotten> = [Forgotten] extends [never]
  ? true
  : `${NamesOf<Ids, Forgotten>} has no line in this list`;
