import { Buffs } from '#resource/tables/src/ids/buffs.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { once } from '../../core/once.ts';
import type { Tables } from '../../core/Tables.ts';

interface Running {
  /** When each ends, in seconds; -1 for ever. */
  readonly ends: Map<number, number>;
  /** Buffs that hold as long as modules say so (`lasting`). */
  lasting: ReadonlySet<number>;
}

/** Seconds. */
const day = 86_400;

export const buff: GameModule<Running> = {
  /** Newcomers are left in peace for three days. */
  state({ situation, now }) {
    const shield: [number, number] = [Buffs.shield8Hours, now + 3 * day];
    return { ends: new Map(situation === 'new' ? [shield] : []), lasting: new Set() };
  },

  requests: handlers({
    BUFF_LOAD_REQ: (lord) => ({ bs: [...lord.of(buff).ends].map(([i, end]) => ({ i, t: secondsLeft(lord, end) })) }),
  }),

  /** A buff lasts as long as its row says, and longer when he has it already. */
  holds: [
    {
      ids: [50_001, 59_998],
      gain(lord, id, amount) {
        const { ends } = lord.of(buff);
        const family = Number(lord.tables.text('buff_base', id, 'overid').split(',')[1]) || id;
        const time = lord.tables.number('buff_base', id, 'time') * amount;
        const end = time ? Math.max(ends.get(family) ?? 0, lord.now) + time : -1;
        ends.set(family, end);
        lord.change('ub', [{ i: family, t: secondsLeft(lord, end) }]);
      },
    },
  ],

  ends: (lord) => lord.of(buff).ends.values(),

  settle(lord) {
    const { ends } = lord.of(buff);
    for (const [id, end] of ends) if (end !== -1 && end <= lord.now) ends.delete(id);
    renewLasting(lord);
  },
};

const secondsLeft = (lord: Lord, end: number) => (end === -1 ? -1 : Math.max(0, end - lord.now));

/** Gives what modules bring from now on, and takes what none of them brings any more. */
function renewLasting(lord: Lord): void {
  const state = lord.of(buff);
  const { ends, lasting: before } = state;
  const now = new Set(lord.realm.lasting(lord));
  const gone = [...before].filter((id) => !now.has(id));
  const added = [...now].filter((id) => !before.has(id));
  state.lasting = now;
  for (const id of gone) ends.delete(id);
  for (const id of added) ends.set(id, -1);
  if (gone.length > 0) lord.change('rb', gone);
  if (added.length > 0)
    lord.change(
      'ub',
      added.map((i) => ({ i, t: -1 })),
    );
}

/** Ends a buff before its time. Tells when it would have ended. */
export function endBuff(lord: Lord, id: number): number {
  const { ends } = lord.of(buff);
  const end = ends.get(id) ?? 0;
  if (ends.delete(id)) lord.change('rb', [id]);
  return end;
}

/** What has been ended too early holds again, until its old end. */
export function resumeBuff(lord: Lord, id: number, until: number): void {
  const { ends } = lord.of(buff);
  const end = Math.max(ends.get(id) ?? 0, until);
  ends.set(id, end);
  lord.change('ub', [{ i: id, t: secondsLeft(lord, end) }]);
}

type Effect = readonly [type: number, of: number, value: number];
/** Reading them from the tables each time would cost half of every minute's work. */
const effectsByTables = once((_tables: Tables) => new Map<number, Effect[]>());

export function effectsOf(tables: Tables, buffId: number): readonly Effect[] {
  const known = effectsByTables(tables);
  const effects = known.get(buffId) ?? readEffects(tables, buffId);
  known.set(buffId, effects);
  return effects;
}

const readEffects = (tables: Tables, buffId: number): Effect[] =>
  tables
    .text('buff_base', buffId, 'effectid')
    .split(';')
    .map((id) => [
      tables.number('buff_effect', id, 'effecttype'),
      tables.number('buff_effect', id, 'effect'),
      tables.number('buff_effect', id, 'value'),
    ]);

/** What has run out counts for what happened before, while that is made up for. */
const holdsAt = (now: number, end: number): boolean => end === -1 || end > now;

/** Sum of an effect over all buffs; `of` asks for one kind of troops or one attribute. */
export function bonus(lord: Lord, effect: number, of = 0): number {
  let sum = 0;
  for (const [id, end] of lord.of(buff).ends) {
    if (!holdsAt(lord.now, end)) continue;
    for (const [type, what, value] of effectsOf(lord.tables, id)) {
      if (type === effect && (!of || what === of)) sum += value;
    }
  }
  return sum;
}

/** The same for each attribute or kind of troops, of which a hero has dozens. */
export function bonusesOf(lord: Lord, effect: number): ReadonlyMap<number, number> {
  const sums = new Map<number, number>();
  for (const [id, end] of lord.of(buff).ends) {
    if (!holdsAt(lord.now, end)) continue;
    for (const [type, of, value] of effectsOf(lord.tables, id)) {
      if (type === effect) sums.set(of, (sums.get(of) ?? 0) + value);
    }
  }
  return sums;
}
