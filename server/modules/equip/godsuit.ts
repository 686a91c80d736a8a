/*
 * Handles the regalia that the lord wears himself: putting on, raising, composing, refining and
 * sharing. `heroGear` gives every hero the same bonuses, so a change to a worn piece, its levels
 * or the saved lines must end in `refitAll`. Worn pieces, refined lines and open slots are kept by
 * position, not by piece, and so the lines and slots outlast a change of gear. Refining runs in
 * two steps: a roll that waits, then its saving or cancelling.
 */
import { toNumbers } from '#common/cells/pairs.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { GodsuitUpType, godsuitPositions } from '#modules/equip/godsuit/GodsuitConst.ts';
import { ingredientsFor } from '#modules/equip/godsuit/godsuitRules.ts';
import type { GodsuitRecord, GodsuitUpdate, RefineRecord } from '#modules/equip/godsuit/messages.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { share } from '../chat/board.ts';
import {
  godsuitBonuses,
  pieceScore,
  priceFor,
  type Regalia,
  rollLines,
  rowOfPiece,
  startingRegalia,
  type Wardrobe,
  wornScore,
} from './godsuitFigures.ts';
import { refitAll } from './wearing.ts';

/** The gear that the lord himself wears: it raises all his heroes. */
export const godsuit: GameModule<Wardrobe> = {
  state: startingRegalia,

  requests: handlers({
    GODSUIT_LOAD_REQ(lord) {
      const { stock, refined, rolls, bought } = lord.of(godsuit);
      return {
        ...wearing(lord),
        sts: Object.fromEntries(refined),
        sos: Object.fromEntries(rolls),
        num: bought,
        gs: stock.all.map(recordOf),
      };
    },

    GODSUIT_PUTON_REQ(lord, { guid, pos }) {
      const piece = lord.of(godsuit).stock.get(guid);
      if (rowOfPiece(lord.tables, piece.id).position !== pos) refuse(Reason.unknown);
      wear(lord, piece);
      refitAll(lord);
      return { po: { k: pos, v: guid }, nm: wearing(lord).nm };
    },

    // `some` stops at the first position that changes, and the loop starts again from the first
    // one until a whole round changes nothing. It ends because `wearBest` swaps a worn piece only
    // for a strictly higher score.
    GODSUIT_ONEPUTON_REQ(lord) {
      // A new piece may complete a set, and make another one better than what is worn beside it.
      while (godsuitPositions.some((position) => wearBest(lord, position)));
      refitAll(lord);
      return wearing(lord);
    },

    // `worn` leads from position to uid, so the position is searched by its value. Open slots and
    // refined lines stay for the next piece.
    GODSUIT_TAKEOFF_REQ(lord, { guid }) {
      const { worn } = lord.of(godsuit);
      const [position] = [...worn].find(([, uid]) => uid === guid) ?? refuse(Reason.alreadyDone);
      worn.delete(position);
      refitAll(lord);
      return wearing(lord);
    },

    GODSUIT_STRENG_REQ: (lord, { uid }) => grow(lord, uid, GodsuitUpType.Strength),
    GODSUIT_STAR_REQ: (lord, { uid }) => grow(lord, uid, GodsuitUpType.Star),

    GODSUIT_BUILD_REQ(lord, { uids, tid }) {
      const { stock } = lord.of(godsuit);
      const [main = refuse(Reason.items), ...others] = uids
        .split(',')
        .filter(Boolean)
        .map((uid) => stock.get(uid));
      return compose(lord, tid, main, others);
    },

    GODSUIT_ONEBUILD_REQ(lord, { tid }) {
      const { stock } = lord.of(godsuit);
      const { main, others } = recipeOf(lord, tid);
      const { grade } = rowOfPiece(lord.tables, main);
      // The copies carry `w` and `score` for the choice only; `stock.get` then brings back the
      // real pieces. A place that could not be filled is refused.
      const ofGrade = stock.all
        .filter(({ id }) => rowOfPiece(lord.tables, id).grade === grade)
        .map((piece) => ({ ...piece, w: isWorn(lord, piece), score: pieceScore(lord.tables, piece) }));
      const [raised, ...eaten] = ingredientsFor(ofGrade, main, others).map((piece) =>
        stock.get(piece?.u ?? refuse(Reason.items)),
      );
      return compose(lord, tid, raised ?? refuse(Reason.items), eaten);
    },

    GODSUIT_SUCC_REQ(lord, { pos, lock }) {
      const { refined, rolls, open, worn } = lord.of(godsuit);
      const slots = open.get(pos) ?? 0;
      const saved = refined.get(pos)?.polishs ?? [];
      const locked = new Set(toNumbers(lock));
      if (!worn.has(pos)) refuse(Reason.unknown);
      if (rolls.has(pos)) refuse(Reason.alreadyDone);
      // Slots count from 1, saved lines from 0. At least one slot must stay unlocked, and a locked
      // one needs a saved line. Without open slots the first test reads 0 >= 0 and refuses too.
      if (locked.size >= slots || [...locked].some((slot) => !saved[slot - 1])) refuse(Reason.unknown);
      lord.pay([...priceFor(lord.tables, 'expend', slots), ...priceFor(lord.tables, 'lock', locked.size)]);
      const fresh = rollLines(lord.tables, slots, lord.realm.chance);
      const os: RefineRecord = {
        pos,
        polishs: fresh.map((line, at) => (locked.has(at + 1) && saved[at]) || line),
      };
      // Waits here without effect on the bonuses; until it is saved or cancelled, the position
      // refuses another roll.
      rolls.set(pos, os);
      return { os };
    },

    GODSUIT_SAVE_REQ(lord, { pos }) {
      const { refined, rolls } = lord.of(godsuit);
      const st = rolls.get(pos) ?? refuse(Reason.alreadyDone);
      rolls.delete(pos);
      refined.set(pos, st);
      refitAll(lord);
      return { st };
    },

    GODSUIT_CANCEL_REQ(lord, { pos }) {
      if (!lord.of(godsuit).rolls.delete(pos)) refuse(Reason.alreadyDone);
      return {};
    },

    GODSUIT_CAPACIYT_REQ(lord) {
      const state = lord.of(godsuit);
      // `bought` is also the index of the next step, whose price follows the first comma. After
      // the last step there is none, and the request is refused.
      const step = lord.tables.text('godsuit_init', 'buy', 'value').split(';')[state.bought];
      lord.pay(step?.split(',')[1] ?? refuse(Reason.highestLevel));
      state.bought += 1;
      return { num: state.bought };
    },

    GODSUIT_SHARE_REQ(lord, { uid, channel }) {
      const gvo = recordOf(lord.of(godsuit).stock.get(uid));
      share(lord, channel, SharedKind.godsuit, [lord.tables.text('godsuit_base', gvo.id, 'name')], { gvo });
      return {};
    },
  }),

  holds: [
    {
      ids: [90_001, 99_998],
      gain(lord, id, amount) {
        if (!lord.tables.row('godsuit_base', id)) return;
        for (let made = 0; made < amount; made++) lord.change('ge', [newPiece(lord, id)]);
      },
    },
  ],

  heroGear: (lord) => ({ bonuses: godsuitBonuses(lord.tables, lord.of(godsuit)) }),
};

const recordOf = ({ u, ...piece }: Regalia): GodsuitRecord => ({ ...piece, uid: u });

/**
 * Adds the piece to the stock and returns only its record, so each call makes another piece. Both
 * levels begin at 0, for a composed one too.
 */
const newPiece = (lord: Lord, id: number): GodsuitRecord =>
  recordOf(lord.of(godsuit).stock.add({ id, strLv: 0, starLv: 0 }));

export const isWorn = (lord: Lord, { id, u }: Regalia): boolean =>
  lord.of(godsuit).worn.get(rowOfPiece(lord.tables, id).position) === u;

/** What is worn, and the slots that have opened for refining: one for each grade that a position has known. */
function wearing(lord: Lord): Required<Pick<GodsuitUpdate, 'ws' | 'nm'>> {
  const { worn, open } = lord.of(godsuit);
  return { ws: Object.fromEntries(worn), nm: Object.fromEntries(open) };
}

function wear(lord: Lord, { id, u }: Regalia): void {
  const { worn, open } = lord.of(godsuit);
  const { position, grade } = rowOfPiece(lord.tables, id);
  worn.set(position, u);
  // Slots never shrink: with a `max` of 4, a piece of grade 5 opens 4, and a later one of grade 2
  // leaves them at 4.
  open.set(position, Math.max(open.get(position) ?? 0, Math.min(grade, lord.tables.setting('godsuit_init', 'max'))));
}

/** What gives most with all the others; a piece that has grown may be worth more than a higher grade. Tells whether that is a new one. */
function wearBest(lord: Lord, position: number): boolean {
  const state = lord.of(godsuit);
  // Tries the piece on in a copy of `worn`, so that suits with the other positions count and the
  // state stays as it is.
  const scoreWith = ({ u }: Regalia) =>
    wornScore(lord.tables, { ...state, worn: new Map(state.worn).set(position, u) });
  // On equal scores the worn piece comes first; otherwise two equal pieces could replace each
  // other for ever in `GODSUIT_ONEPUTON_REQ`.
  const [best] = sortedBy(
    state.stock.all.filter(({ id }) => rowOfPiece(lord.tables, id).position === position),
    (piece) => -scoreWith(piece),
    (piece) => Number(!isWorn(lord, piece)),
  );
  if (!best || isWorn(lord, best)) return false;
  wear(lord, best);
  return true;
}

function grow(lord: Lord, uid: string, type: GodsuitUpType): GodsuitUpdate {
  const piece = lord.of(godsuit).stock.get(uid);
  const [table, key] =
    type === GodsuitUpType.Strength
      ? (['godsuit_strengthen', 'strLv'] as const)
      : (['godsuit_star', 'starLv'] as const);
  const { grade } = rowOfPiece(lord.tables, piece.id);
  // The row of the level to be reached holds the price: from `strLv` 3 it is the row with `lv` 4.
  // No such row means that the piece is at its top.
  const next = lord.tables.rows(table).find((row) => row.grade === grade && row.lv === piece[key] + 1);
  lord.pay(next?.item ?? refuse(Reason.highestLevel));
  piece[key] += 1;
  if (isWorn(lord, piece)) refitAll(lord);
  return { gs: [recordOf(piece)] };
}

/** The kind of piece that is raised to `target`, and how many others go in. */
function recipeOf(lord: Lord, target: number): { main: number; others: number } {
  const { compose1, compose2 = 0 } = rowOfPiece(lord.tables, target);
  return { main: Number((compose1 ?? refuse(Reason.unknown)).split(':')[0]), others: compose2 };
}

/** Only the piece that is raised may be worn: the new one takes its place. */
function compose(lord: Lord, target: number, raised: Regalia, eaten: readonly Regalia[]): GodsuitUpdate {
  const { stock } = lord.of(godsuit);
  const { main, others } = recipeOf(lord, target);
  const { grade } = rowOfPiece(lord.tables, main);
  const isFit = (piece: Regalia) => rowOfPiece(lord.tables, piece.id).grade === grade && !isWorn(lord, piece);
  if (eaten.length < others) refuse(Reason.items);
  if (raised.id !== main || eaten.length > others || !eaten.every(isFit)) refuse(Reason.unknown);
  // A piece sent twice shrinks the set: with 2 others, three different pieces give 3 and pass,
  // while a repeat gives 2 and is refused.
  if (new Set([raised, ...eaten]).size <= others) refuse(Reason.unknown);
  lord.pay(rowOfPiece(lord.tables, target).consume ?? '');
  const wasWorn = isWorn(lord, raised);
  const gone = [raised, ...eaten].map(({ u }) => u);
  for (const uid of gone) stock.remove(uid);
  lord.change('rge', gone);
  const made = newPiece(lord, target);
  const gained = { ns: [made], ob: [{ k: target, v: 1 }] };
  if (!wasWorn) return gained;
  // `worn` still holds the removed uid until `wear` overwrites it at that position. `refitAll`
  // must come after, or the bonuses would look up a piece that has left the stock.
  wear(lord, stock.get(made.uid));
  refitAll(lord);
  return { ...gained, ...wearing(lord) };
}
