import { expect, test } from 'vitest';
import { nextLord, ofLord } from './ofLord.ts';

class Notes {
  @ofLord static accessor last = 'none';
  @ofLord accessor count = 1;
  @ofLord accessor names: string[] = [];
  @ofLord accessor seen = new Set<number>();
}

test('another lord finds first values, and empty lists in the place of those that were filled', () => {
  const notes = new Notes();
  const now = () => [Notes.last, notes.count, [...notes.names], notes.seen.size];
  for (let lord = 0; lord < 2; lord++) {
    expect(now()).toEqual(['none', 1, [], 0]);
    Notes.last = 'Wei';
    notes.count = 5;
    notes.names.push('Wei');
    notes.seen.add(7);
    expect(now()).toEqual(['Wei', 5, ['Wei'], 1]);
    nextLord();
  }
});
