/*
 * Turns a sort number into a list of number keys and sorts the bag's pieces by them. A key counts
 * only where the ones before it are equal, and smaller numbers come first, so a descending order
 * negates its value.
 */
import { sortedBy } from '#common/records/sortedBy.ts';
import { PackEquipSort } from '#framework/ids/PackEquipSort.ts';
import type { EquipVo } from './EquipVo.ts';

type Key = (piece: EquipVo) => number;

const byKind: Key = ({ kind }) => kind;
/**
 * Quality 7 becomes -7 and so goes before quality 5, which becomes -5.
 */
const bestFirst: Key = ({ quality }) => -quality;

const orders: Readonly<Record<number, readonly Key[]>> = {
  [PackEquipSort.GET_DOWN]: [({ ct }) => -ct, byKind, bestFirst],
  [PackEquipSort.GET_UP]: [({ ct }) => ct, byKind, bestFirst],
  [PackEquipSort.QUALITY_DOWN]: [bestFirst, byKind],
  [PackEquipSort.QUALITY_UP]: [({ quality }) => quality, byKind],
  [PackEquipSort.STRENGTH_DOWN]: [({ sl }) => -sl, byKind, bestFirst],
  [PackEquipSort.STRENGTH_UP]: [({ sl }) => sl, byKind, bestFirst],
  // Suits have no rank: "down" begins with the first one.
  [PackEquipSort.SUIT_DOWN]: [({ suitid }) => suitid, byKind, bestFirst],
  [PackEquipSort.SUIT_UP]: [({ suitid }) => -suitid, byKind, bestFirst],
};
/**
 * Serves a sort number that has no entry in the table above.
 */
const usual: readonly Key[] = [byKind, bestFirst, ({ sl }) => -sl, ({ id }) => id];

/** Worn pieces come first in every order. */
export const equipsInBagOrder = (pieces: readonly EquipVo[], sort = 0): EquipVo[] =>
  sortedBy(pieces, ({ isEquiped }) => -isEquiped, ...(orders[sort] ?? usual));
