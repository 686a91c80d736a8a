import { sumListItem } from '#common/cells/pairs.ts';
import type { Drop } from '#common/items/drops.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemVo } from '#common/items/ItemVo.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';

/** One thing that a piece can be fed with: a unit of an item, or another piece. It is also the entry of its cell. */
export interface Material {
  /** In the item space. */
  readonly id: number;
  /** Uid of a piece. */
  readonly uid?: string;
  /** Rank of a piece, by `rankOf`. */
  readonly rank?: number;
  readonly itemVo?: Drop;
  readonly addExp: number;
  selected?: boolean;
  /** Above 0 it is grey. */
  grayType?: number;
  /** The material would raise the piece's grade. */
  isShowBt?: boolean;
  guideType?: readonly Finger[];
}

export const mostMaterials = 5;

/** Pieces are compared by their quality, among equals by grade and level. */
export const rankOf = (quality: number, level: number, grade = 0): number => (quality * 100 + grade) * 1000 + level;

const firstEpic = rankOf(4, 0);

/**
 * Whether a piece of that rank may be fed with a material that the player hasn't tapped. A piece that the tables lack, as
 * after a release, would count as the weakest, and may be the best.
 */
export const goesUnasked = ({ id, rank = 0 }: Material, fed: number): boolean =>
  rank < firstEpic && rank <= fed && ItemConfig.getItemData(id) !== undefined;

/**
 * What the select button takes next: the first item that brings no more than is needed. Where all bring more, it is the
 * smallest one or the weakest piece, whichever is less.
 */
export function nextFood<Entry extends Material>(food: readonly Entry[], needed: number): Entry | undefined {
  const items = food.filter(({ itemVo }) => itemVo);
  const pieces = food.filter(({ itemVo }) => !itemVo);
  const [smallest] = sortedBy(items, ({ addExp }) => addExp);
  const [weakest] = sortedBy(pieces, ({ rank = 0 }) => rank);
  return (
    items.find(({ addExp }) => addExp <= needed) ??
    (smallest && weakest && weakest.addExp > smallest.addExp ? smallest : (weakest ?? smallest))
  );
}

/** A material for each single unit of the items. */
export function unitsOf(items: readonly Drop[], expOf = (id: number) => Number(paramOf(id)) || 0): Material[] {
  const units: Material[] = [];
  for (const { id, c } of items) {
    const [itemVo, addExp] = [new ItemVo(id, 1), expOf(id)];
    for (let unit = 0; unit < c; unit++) units.push({ id, itemVo, addExp });
  }
  return units;
}

export const paramOf = (item: number): string => String(ItemConfig.base[item]?.param ?? '');

/** The items among the materials as "id:count", by ascending id. */
export const itemCounts = (materials: readonly Material[]): string[] =>
  sumListItem(materials.flatMap(({ id, itemVo }) => (itemVo ? { k: id, v: 1 } : []))).map(({ k, v }) => `${k}:${v}`);

export const uidsOf = (materials: readonly Material[]): string[] => materials.flatMap(({ uid }) => uid ?? []);

/** Each entry with the separator behind it, the last one too. */
export const terminated = (entries: readonly string[], separator: string): string =>
  entries.map((entry) => entry + separator).join('');

/** The same choice in a list that was made anew, without the pieces that are gone and the items of which some were used. */
export function stillChosen<Entry extends Material>(
  chosen: readonly Entry[],
  before: readonly Entry[],
  now: readonly Entry[],
): Entry[] {
  return chosen.flatMap((material) => {
    const isAlike = ({ id, uid }: Entry) => id === material.id && uid === material.uid;
    const [then, left] = [before.filter(isAlike), now.filter(isAlike)];
    return left.length < then.length ? [] : (left[then.indexOf(material)] ?? []);
  });
}
