/**
 * Gives each of many things an alarm of its own, as long as it has one. The device knows alarms by their numbers alone, so
 * one that rings for something is never given to something else.
 */
export class AlarmIds {
  private readonly first: Readonly<Record<string, number>>;
  private readonly next = new Map<string, number>();
  private readonly given = new Map<string, number>();

  /** Where the numbers of each kind begin. */
  constructor(first: Readonly<Record<string, number>>) {
    this.first = first;
  }

  /** The number that the thing has, or a fresh one. */
  of(kind: string, thing: string | number): number {
    const key = `${kind} ${thing}`;
    const known = this.given.get(key);
    if (known !== undefined) return known;
    const taken = new Set(this.given.values());
    let id = this.next.get(kind) ?? this.first[kind] ?? 0;
    // Many of one kind may reach into the numbers of the next.
    while (taken.has(id)) id++;
    this.next.set(kind, id + 1);
    this.given.set(key, id);
    return id;
  }

  /** Takes the number back, if there is one. */
  end(kind: string, thing: string | number): number | undefined {
    const key = `${kind} ${thing}`;
    const id = this.given.get(key);
    this.given.delete(key);
    return id;
  }
}
