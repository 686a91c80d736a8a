import { toPairList } from '#common/cells/pairs.ts';
import { App } from '#framework/App.ts';
import { later } from '#framework/later.ts';
import type { Tables } from '#framework/start/content.ts';
import * as heads from './config/heads.ts';
import * as levels from './config/levels.ts';
import * as names from './config/names.ts';
import * as purchases from './config/purchases.ts';
import type { DetailRow } from './config/rows.ts';
import { derived, getInitValue, grouped, player, takeTables } from './config/tables.ts';
import * as talents from './config/talents.ts';
import * as unlocks from './config/unlocks.ts';
import * as vip from './config/vip.ts';

const { talentOpen, ...ofTalents } = talents;
const { getIsSysOpen: _, ...ofUnlocks } = unlocks;

const frontOpen = derived(() =>
  Object.fromEntries(toPairList(getInitValue('frontOpen'), true).map(({ k, v }) => [k, v] as const)),
);
const troopsOpen = derived(() => toPairList(getInitValue('troopsOpen'), true).map(({ v }) => v));

/** Texts of the player's tables. */
const texts = derived((): Readonly<Record<string, string>> => {
  const all: Record<string, string> = {};
  for (const id in player.texts) all[id] = String(player.texts[id]?.content ?? '');
  return all;
});

/** The player's tables, and all texts of the game. */
export const AvatarConfig = {
  initConfig(tables: Tables): void {
    takeTables(tables);
    App.localStrings = texts();
  },

  /** By their ids; `App.tr` fills in what a text leaves open. */
  get localStrings(): Readonly<Record<string, string>> {
    return App.localStrings;
  },

  getInitValue,
  ...levels,
  ...vip,
  ...heads,
  ...names,
  ...purchases,
  ...ofTalents,
  ...ofUnlocks,

  /** Levels of the lord that open the places of a formation. */
  get frontOpenDict(): Readonly<Record<number, number>> {
    return frontOpen();
  },
  /** VIP levels that open the troops of a formation, in their order. */
  get troopsOpenList(): readonly number[] {
    return troopsOpen();
  },
  /** Levels of the lord that open the pages of talents, in their order. */
  get talentOpen(): readonly number[] {
    return talentOpen();
  },

  get vip() {
    return player.vip;
  },
  get free() {
    return player.free;
  },
  get wxSubscribe() {
    return player.wxSubscribe;
  },

  getDetail: (id: number): DetailRow | undefined => player.details[id],
  /** The lines of the lord's details by their section (`AvatarDetailKind`). */
  getAvatarDetailsDic: derived(() => grouped(Object.values(player.details), ({ type }) => Number(type))),
};

later.AvatarConfig = AvatarConfig;
