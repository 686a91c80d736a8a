import type { OwnedPart } from '#modules/avatar/profile/messages.ts';
import { Titles, titleItem } from '#resource/tables/src/ids/items.ts';
import { itemRanges } from '#resource/tables/src/ids/ranges.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { allHeroes } from '../hero/heroes.ts';
import { progressOf } from '../mission/progress.ts';

/** Portraits, titles and frames, under the names that messages give them. */
type Kind = 'is' | 'ts' | 'ws';
/** When each part runs out, in seconds; -1 for never. */
type Owned = Record<Kind, Map<number, number>>;
interface Heads extends Owned {
  /** Titles in the order in which he last chose them: when one runs out, the one before comes back. */
  borne: number[];
}

const week = 7 * 86_400;
/** Seconds that a title stays from when somebody gets it. All others stay for ever. */
const titleTerms: Readonly<Record<number, number>> = {
  [Titles.lordsOfTheServer]: week,
  [Titles.lordsOfTheRealm]: week,
};

export const heads: GameModule<Heads> = {
  state(lord) {
    const plain = lord.tables.rows('avatar_icon').filter(({ showgroup }) => showgroup === 1);
    const owned: Heads = { is: forEver(plain.map(({ id }) => id)), ts: new Map(), ws: forEver([1]), borne: [] };
    if (lord.situation === 'rich') {
      owned.ts = forEver(lord.tables.rows('avatar_title').map(({ id }) => id));
      owned.ws = forEver(lord.tables.rows('avatar_box').map(({ id }) => id));
    }
    if (lord.situation === 'mid') owned.ts = forEver([1]);
    for (const [kind, id] of earned(lord, owned)) owned[kind].set(id, -1);
    return owned;
  },

  holds: [
    {
      ids: itemRanges.titles,
      gain(lord, thing) {
        const title = thing - titleItem(0);
        ownPart(lord, 'ts', title, titleTerms[title]);
      },
    },
  ],

  ends: (lord) => lord.of(heads).ts.values(),

  /** What he has earned is his, and he bears no title any more that has run out. */
  settle(lord) {
    for (const [kind, id] of earned(lord, lord.of(heads))) ownPart(lord, kind, id);
    const { ts, borne } = lord.of(heads);
    const hasEnded = (title: number) => {
      const end = ts.get(title) ?? -1;
      return end !== -1 && end <= lord.now;
    };
    if (hasEnded(lord.record.title)) lord.record.title = borne.findLast((title) => !hasEnded(title)) ?? 0;
  },

  requests: handlers({
    AVATAR_ACTOR_LOAD_REQ: told,
    AVATAR_ICON_CHANGE_REQ(lord, { id }) {
      checkOwned(lord, 'is', id);
      lord.record.icon = id;
      return lord.tell('icon');
    },
    AVATAR_WIDGET_CHANGE_REQ(lord, { id }) {
      checkOwned(lord, 'ws', id);
      lord.record.wig = lord.record.wig === id ? 0 : id;
      return lord.tell('wig');
    },
    AVATAR_TITLE_CHANGE_REQ(lord, { id }) {
      checkOwned(lord, 'ts', id);
      lord.record.title = id;
      const state = lord.of(heads);
      state.borne = [...state.borne.filter((title) => title !== id), id];
      return lord.tell('title');
    },
  }),
};

const forEver = (ids: readonly number[]) => new Map(ids.map((id) => [id, -1]));

/** His heroes' portraits, and what his deeds bring, as far as he doesn't own it for ever. */
function earned(lord: Lord, owned: Owned): [Kind, number][] {
  const { tables } = lord;
  const portraits = allHeroes(lord).filter(({ id }) => !owned.is.has(id) && tables.row('avatar_icon', id));
  const won = (kind: Kind, table: 'avatar_title' | 'avatar_box') =>
    tables
      .rows(table)
      .filter(({ id }) => owned[kind].get(id) !== -1)
      .filter((row) => row.mode && progressOf(lord, row.mode, row) === row.num)
      .map(({ id }): [Kind, number] => [kind, id]);
  return [
    ...portraits.map(({ id }): [Kind, number] => ['is', id]),
    ...won('ts', 'avatar_title'),
    ...won('ws', 'avatar_box'),
  ];
}

function told(lord: Lord): Record<Kind, OwnedPart[]> {
  const parts = (owned: ReadonlyMap<number, number>) =>
    [...owned].map(([id, end]) => ({ id, ot: end === -1 ? -1 : Math.max(0, end - lord.now) }));
  const { is, ts, ws } = lord.of(heads);
  return { is: parts(is), ts: parts(ts), ws: parts(ws) };
}

function checkOwned(lord: Lord, kind: Kind, id: number): void {
  const end = lord.of(heads)[kind].get(id) ?? refuse(Reason.notOpen);
  if (end !== -1 && end <= lord.now) refuse(Reason.tooLate);
}

/** Gives a portrait, title or frame, for ever or for some seconds. What he owns for ever stays so. */
function ownPart(lord: Lord, kind: Kind, id: number, seconds = -1): void {
  if (lord.of(heads)[kind].get(id) === -1) return;
  lord.of(heads)[kind].set(id, seconds === -1 ? -1 : lord.now + seconds);
  // All of them: of several that come at once, each would take the place of the one before.
  lord.change('act', told(lord));
}
