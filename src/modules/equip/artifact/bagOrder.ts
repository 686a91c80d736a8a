/*
 * Sorts artifacts for the bag by lists of numeric keys, one list for each sort order. The keys of
 * a list are applied in turn, so a later key only settles ties of those before it.
 */
import { sortedBy } from '#common/records/sortedBy.ts';
import { PackArtifactSort } from '#framework/ids/PackArtifactSort.ts';
import type { ArtifactVo } from './ArtifactVo.ts';

type Key = (artifact: ArtifactVo) => number;

/**
 * Smaller numbers come first, so a minus turns the order round: qualities 3 and 5 give -3 and -5,
 * and 5 leads.
 */
const bestFirst: Key = ({ quality }) => -quality;
const worstFirst: Key = ({ quality }) => quality;
const byGrade: Key = ({ bt }) => -bt;
const byLevel: Key = ({ sl }) => -sl;

const orders: Readonly<Record<PackArtifactSort, readonly Key[]>> = {
  [PackArtifactSort.GET_DOWN]: [({ ct }) => -ct, bestFirst, byGrade, byLevel],
  [PackArtifactSort.GET_UP]: [({ ct }) => ct, bestFirst, byGrade, byLevel],
  [PackArtifactSort.QUALITY_DOWN]: [bestFirst, byGrade, byLevel],
  [PackArtifactSort.QUALITY_UP]: [worstFirst, byGrade, byLevel],
  [PackArtifactSort.STRENGTH_DOWN]: [byLevel, worstFirst, byGrade],
  [PackArtifactSort.STRENGTH_UP]: [({ sl }) => sl, worstFirst, byGrade],
  [PackArtifactSort.BREACH_DOWN]: [byGrade, worstFirst, byLevel],
  [PackArtifactSort.BREACH_UP]: [({ bt }) => bt, worstFirst, byLevel],
};

/** Worn artifacts come first in every order. */
export const artifactsInBagOrder = (artifacts: readonly ArtifactVo[], sort: PackArtifactSort): ArtifactVo[] =>
  sortedBy(artifacts, ({ isEquiped }) => -isEquiped, ...orders[sort]);
