/*
 * Looks up portraits, frames and titles by id in the player's tables, with the empty text or 0
 * where a row is missing. Each lookup reads `player` afresh, so it follows `takeTables` at once.
 * The two groupings are kept by `derived` and built again only after the tables have been
 * replaced.
 */
import { Gender } from '#framework/ids/Gender.ts';
import type { BoxRow, IconRow, TitleRow } from './rows.ts';
import { derived, grouped, player } from './tables.ts';

export const getIconData = (id: number): IconRow | undefined => player.icon[id];
export const getBoxData = (id: number): BoxRow | undefined => player.box[id];
export const getTitleData = (id: number): TitleRow | undefined => player.title[id];
export const getIconStr = (id: number): string => player.icon[id]?.icon ?? '';
export const getBoxStr = (id: number): string => player.box[id]?.icon ?? '';
export const getTitleStr = (id: number): string => player.title[id]?.icon ?? '';
export const getBoxUiY = (id: number): number => Number(player.box[id]?.uiy ?? 0);

/** The full figure of a lord. */
export const getRoleImg = (icon: number, gender?: number): string =>
  (player.icon[icon] ?? player.icon[gender === Gender.FEMALE ? 2 : 1])?.img ?? '';

/**
 * The key is made a number because a Map tells 1 from "1".
 */
const groupOf = ({ showgroup }: IconRow | BoxRow) => Number(showgroup);

/** Portraits by their groups on the screen. */
export const getAvatarIconGroup = derived(() => grouped(Object.values(player.icon), groupOf));
export const getAvatarBoxGroup = derived(() => grouped(Object.values(player.box), groupOf));
