/*
 * Reads what VIP levels allow, either for a given level or for the lord's own. The searches for a
 * first level take the rows in the order of `Object.values`, which is ascending for whole-number
 * keys, so the lowest matching level wins.
 */
import type { VipRow } from './rows.ts';
import { lord, player } from './tables.ts';

type Column = keyof VipRow;

const rows = (): VipRow[] => Object.values(player.vip);

export const getVipInfo = (level: number): VipRow | undefined => player.vip[level];
/**
 * Without a lord, the row of level 0 is used.
 */
export const getVipInfoByVipLevel = (): VipRow | undefined => player.vip[lord()?.v ?? 0];
/**
 * The 0 keeps an empty table from giving -Infinity.
 */
export const getMaxVip = (): number => Math.max(0, ...rows().map(({ lv }) => lv));
/**
 * `rows` makes a new array on each call, so sorting it leaves the table as it is.
 */
export const getVipPrivilegeDatas = (): VipRow[] => rows().sort((a, b) => a.lv - b.lv);

/** The first level that allows something. */
export const getVipLvByKey = (column: Column): number | undefined => rows().find((row) => row[column] === 1)?.lv;

/** The first level with more of something. */
export const getNextUnlockInfo = (column: Column, value: number): VipRow | null =>
  rows().find((row) => Number(row[column]) > value) ?? null;

export const getVipLvOpenSecondQueue = (): number | undefined => rows().find(({ queuenum }) => queuenum === 2)?.lv;
export const getVipScienceSpeed = (): number => getVipInfoByVipLevel()?.sciencespeed ?? 0;
export const getVipArenaFightTime = (level: number): number => player.vip[level]?.buyarena ?? 0;
export const getVipPrestigeProb = (level: number): number => Number(player.vip[level]?.prestigeprob ?? 0);
export const getVipIcon = (level: number): string => player.vip[level]?.icon ?? '';
/** For a line of text: small, without the crown. */
export const getVipSign = (level: number): string => `badge/vip-sign-${level}`;
