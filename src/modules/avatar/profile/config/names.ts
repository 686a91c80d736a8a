import { App } from '#framework/App.ts';
import type { NameRow } from './rows.ts';
import { derived, player } from './tables.ts';

const parts = derived(() => {
  const column = (part: keyof NameRow) => Object.values(player.names).flatMap((row) => row[part] || []);
  return { first: column('first'), mid: column('mid'), last: column('last') };
});

/** A name put together by chance; the empty text where the tables have no parts for it. */
export function getRandomName(): string {
  const { first, mid, last } = parts();
  if (first.length === 0 || last.length === 0) return '';
  return [first, mid, last].map((list) => App.MathUtils.randomArray(list) ?? '').join('');
}
