import { type Pair, toPairList } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ArmorConfig } from '#modules/equip/armor/ArmorConfig.ts';
import { ArtifactConfig } from '#modules/equip/artifact/ArtifactConfig.ts';
import { BookConfig } from '#modules/equip/book/BookConfig.ts';
import { EquipConfig } from '#modules/equip/equip/EquipConfig.ts';

/**
 * What is to be taken apart, in the order in which it was chosen: amounts of items by their ids, and 1 for each piece of
 * gear by its uid. Uids begin with a letter.
 */
export type Selection = ReadonlyMap<string, number>;

export const isItemKey = (key: string): boolean => Number(key) > 0;

type Pairs = readonly Readonly<Pair>[];

/** A drop, or pairs such as "34:5;32201:1". */
function refundIn(cell: string | number | undefined): Pairs {
  if (cell === undefined || cell === '' || Number(cell) === -1) return [];
  if (String(cell).includes(':')) return toPairList(String(cell));
  return ItemConfig.getDropById(cell).map(({ id, c }) => ({ k: id, v: c }));
}

/** What one item gives. */
export const refundOfItem = (id: number): Pairs =>
  refundIn(ItemConfig.getItemData<{ readonly id: number; readonly name: string; splitdrop?: string }>(id)?.splitdrop);

/** What each kind of gear gives, by the uid of the piece. Nothing for a piece that is gone. */
const ofPiece: Readonly<Record<ProResolveCategroy, (uid: string) => Pairs>> = {
  [ProResolveCategroy.item]: () => [],
  [ProResolveCategroy.equip](uid) {
    const piece = modelOf(ControllerConst.Equip)?.getEquipByUuid(uid);
    if (!piece) return [];
    return [...refundOfItem(piece.id), ...(EquipConfig.getStrengCost(piece.quality, piece.sl, piece.exp) ?? [])];
  },
  [ProResolveCategroy.book](uid) {
    const book = modelOf(ControllerConst.Book)?.getBookDataByUid(uid);
    if (!book) return [];
    return [
      ...refundOfItem(book.tid),
      ...(BookConfig.getStrengCost(book.quality, book.lv) ?? []),
      ...(BookConfig.getReformCost(book.quality, book.re) ?? []),
    ];
  },
  [ProResolveCategroy.artifact](uid) {
    const relic = modelOf(ControllerConst.Artifact)?.getArtifactVo(uid);
    return relic ? refundIn(ArtifactConfig.getSplitDrop(relic.bt, ArtifactConfig.getBaseStar(relic.i))) : [];
  },
  [ProResolveCategroy.armor](uid) {
    const chart = modelOf(ControllerConst.Armor)?.getArmorByUid(uid);
    return chart ? refundIn(ArmorConfig.getSplitDrop(chart.i)) : [];
  },
  [ProResolveCategroy.feather]: (uid) => refundIn(modelOf(ControllerConst.Feather)?.getFeatherVoByUid(uid)?.splitDrop),
  [ProResolveCategroy.godsuit]: (uid) => refundIn(modelOf(ControllerConst.Godsuit)?.updateGodsuitVo(uid)?.conf.drop),
  [ProResolveCategroy.devices]: (uid) => refundIn(modelOf(ControllerConst.Devices)?.updateVo(uid)?.conf.splitdrop),
};

/** What things give back, not summed up. */
export const refundsOf =
  (category: ProResolveCategroy) =>
  (selection: Selection): Pair[] =>
    [...selection].flatMap(([key, amount]) =>
      isItemKey(key)
        ? refundOfItem(Number(key)).flatMap(({ k, v }) => {
            const count = Math.floor(v * amount);
            return count > 0 ? [{ k, v: count }] : [];
          })
        : ofPiece[category](key).map((pair) => ({ ...pair })),
    );
