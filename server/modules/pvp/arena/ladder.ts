import { AttrIds } from '#framework/ids/AttrIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { RankPage, RankVo } from '#modules/chat/rank/messages.ts';
import type { ArenaSide } from '#modules/pvp/arena/messages.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import type { Lord } from '../../../core/Lord.ts';
import { checkCount } from '../../../core/refuse.ts';
import { pairs } from '../../../core/Tables.ts';
import { rankTables } from '../../chat/rank.ts';
import type { Combatant } from '../../fight/battle/Army.ts';
import { heroOf, sheetOf } from '../../hero/heroes.ts';
import { usualLineUp } from '../../hero/usualLineUp.ts';
import { type Holder, holderOf, lastPlace } from './holders.ts';

interface Standing {
  /** The lord's place; 0 for none. */
  r: number;
  /** Who defends it, as `position:hero;…`, and their power as the client was told it last. */
  hids: string;
  tsc: number;
  /** Where places have changed: whose seat it was. */
  seats: Map<number, number>;
}

const startingPlaces = { new: 0, poor: 0, mid: 640, rich: 24 } as const;

/**
 * Power of those who defend his place, as it is by now: heroes grow. Rounded up: less than their scores would count as a
 * line-up that could be stronger.
 */
export const powerOfLineUp = (lord: Lord, hids = lord.of(standing).hids): number =>
  Math.ceil(pairs(hids).reduce((sum, [, hero]) => sum + sheetOf(lord, heroOf(lord, hero)).score, 0));

/** The lord's place in the arena, and who defends it. */
export const standing: GameModule<Standing> = {
  state(lord) {
    const r = startingPlaces[lord.situation];
    const hids = r ? usualLineUp(lord) : '';
    return { r, hids, tsc: 0, seats: new Map() };
  },
};

/** Who holds a place now: whoever the lord has beaten has moved to the lord's former one. */
export const holderAt = (lord: Lord, place: number): Holder =>
  holderOf(lord, lord.of(standing).seats.get(place) ?? place);

export const nameAt = (lord: Lord, place: number): string =>
  place === lord.of(standing).r ? lord.record.n : holderAt(lord, place).name;

/** The lord beats the holder of a place above him. */
export function takePlace(lord: Lord, place: number): void {
  const state = lord.of(standing);
  const seat = state.seats.get(place) ?? place;
  if (state.r > 0) state.seats.set(state.r, seat);
  state.r = place;
}

/** Somebody from below has beaten him. */
export function losePlace(lord: Lord, place: number): void {
  const state = lord.of(standing);
  state.seats.set(state.r, state.seats.get(place) ?? place);
  state.r = place;
}

const heroTold = ({ pos, hid, lvl = 1, star, qua, trp, addon }: Combatant) => ({
  k: pos,
  v: {
    id: hid,
    level: lvl,
    ...(star && { star }),
    ...(qua && { quality: qua }),
    attrAttach: { atbs: [{ k: AttrIds.TROOPS, v: trp }] },
    ...(addon && { addon: { fea: addon.fea } }),
  },
});

export function opponentAt(lord: Lord, rank: number) {
  const { name, level, army, power, person, group } = holderAt(lord, rank);
  const who = person
    ? { id: person.id, isnpc: 0, aid: person.id, icon: person.head, wid: person.frame, vipLv: person.vip }
    : { id: group ?? 0, isnpc: 1, aid: group ?? 0 };
  return { ...who, rank, name, level, score: power, ba: army.units.map(heroTold) };
}

export function sideAt(lord: Lord, place: number, after: number): ArenaSide {
  const { name, level, person, group = 0 } = holderAt(lord, place);
  const head = person
    ? { icon: person.head, wid: person.frame, vipLv: person.vip, ln: person.alliance?.name ?? '' }
    : { tarId: group };
  return { name, level, br: place, ar: after, ...head };
}

export function rankRow(lord: Lord, r: number): RankVo {
  const { record } = lord;
  if (r === lord.of(standing).r) {
    const { id, n, lv, icon, v } = record;
    return { r, i: id, n, l: lv, icon, vipLv: v, srv: lord.realm.sign, p: lord.of(standing).tsc };
  }
  const { name, level, power, person, group } = holderAt(lord, r);
  const who = person ? { i: person.id, icon: person.head, vipLv: person.vip } : { npc: group ?? 0 };
  return { r, n: name, l: level, srv: lord.realm.sign, p: power, ...who };
}

export function pageOfLadder(lord: Lord, currPage: number, size: number): RankPage {
  checkCount(currPage);
  checkCount(size);
  const [from, most] = [(currPage - 1) * size, lord.tables.setting('arena_init', 'rankNum')];
  const as = Array.from({ length: Math.max(0, Math.min(size, most - from)) }, (_, at) => rankRow(lord, from + at + 1));
  const me = rankRow(lord, lord.of(standing).r);
  return { as, me, tp: RankIds.ARENA, currPage, allPage: Math.ceil(most / size) };
}
rankTables[RankIds.ARENA] = pageOfLadder;

/**
 * Places above his own, first those that aren't in `seen`. Who stands near the top finds some below, too: those change, while
 * the few above him stay. At least one is held by somebody weaker than the lord's line-up, though it may lie below; who has put
 * up too weak a one for that still finds somebody weaker than the `strongest` that he can send.
 */
export function placesNear(lord: Lord, place: number, strongest: number, seen: readonly number[] = []): number[] {
  const { tables, realm } = lord;
  const from = place || lastPlace;
  const band = tables.rows('arena_region').find(({ startrk, endrk }) => from >= startrk && from <= endrk);
  const steps = (band?.steps ?? '95,90,85,80').split(',');
  const isNearTop = from <= steps.length + 1;
  const places = isNearTop ? Array.from({ length: Math.min(from, steps.length) - 1 }, (_, at) => at + 1) : [];
  const isFree = (at: number) => at > 0 && at !== from && !places.includes(at) && (isNearTop || at < from);
  const isFresh = (at: number) => isFree(at) && !seen.includes(at);
  const nearest = (wanted: number, isMeant: (at: number) => boolean): number | undefined => {
    for (let away = 0; away < lastPlace; away++) {
      const found = [wanted - away, wanted + away].find(isMeant);
      if (found) return found;
    }
    return undefined;
  };
  for (const step of steps.slice(places.length)) {
    const wanted = Math.max(1, Math.floor((from * (Number(step) - 4 * realm.chance())) / 100));
    places.push(nearest(wanted, isFresh) ?? nearest(wanted, isFree) ?? wanted);
  }
  for (const power of [powerOfLineUp(lord), strongest]) {
    const isWeaker = (at: number) => at > 0 && at <= lastPlace && at !== from && holderAt(lord, at).power < power;
    if (places.some(isWeaker)) break;
    // Nobody further above him is weaker than these: to raise the armies of all others would take too long.
    const isClose = (at: number) => at > from - 100;
    const weaker =
      nearest(from, (at) => at > from && isWeaker(at)) ?? nearest(from, (at) => isClose(at) && isWeaker(at));
    if (!weaker) continue;
    places.splice(-1, 1, weaker);
    break;
  }
  return places.sort((a, b) => a - b);
}
