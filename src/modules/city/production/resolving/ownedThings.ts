import { ItemConfig } from '#common/items/ItemConfig.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ArtifactConfig } from '#modules/equip/artifact/ArtifactConfig.ts';
import type { ItemCount } from '#modules/items/bag/messages.ts';
import { isItemKey, type Selection } from '../refunds.ts';

/** Something that can be taken apart: a stack of items, or a piece of gear. */
export interface OwnedThing {
  /** As in a `Selection`. */
  readonly uid: string;
  /** In the item space. */
  readonly id: number;
  readonly num: number;
}

const { item, equip, book, artifact, armor, feather, godsuit, devices } = ProResolveCategroy;

/** Items that belong to gear stand in the category of that gear. */
const effectsOfGear: readonly (number | undefined)[] = [
  PackEff.EQUIPINTENSIFY,
  PackEff.ARTIFACTEXP,
  PackEff.ARTIFACTUP,
  PackEff.ArmorEXP,
];
const isPieceOfGear = (id: number) => (id >= 36_000 && id <= 36_999) || (id >= 39_181 && id <= 39_280);

/** What the tables say of things of one kind. */
interface Kind {
  readonly quality: number;
  /** `PackEff` */
  readonly effect: number | undefined;
  readonly isSplittable: boolean;
}
/** Looked up once: there may be a thousand things, of few kinds. */
const kinds = new Map<number, Kind>();

function kindOf({ id }: { readonly id: number }): Kind {
  const known = kinds.get(id);
  if (known) return known;
  const drop = ItemConfig.getItemData<{ readonly id: number; readonly name: string; splitdrop?: string }>(
    id,
  )?.splitdrop;
  const kind = {
    quality: ItemConfig.getItemQuality(id) ?? 0,
    effect: ItemConfig.getItemEffecttype(id),
    isSplittable: drop !== undefined && drop !== '' && Number(drop) !== -1,
  };
  kinds.set(id, kind);
  return kind;
}
const qualityOf = (thing: { readonly id: number }): number => kindOf(thing).quality;
const isSplittable = (thing: { readonly id: number }): boolean => kindOf(thing).isSplittable;

const stacks = (items: readonly ItemCount[] = []): OwnedThing[] =>
  items.filter(({ c }) => c > 0).map(({ id, c }) => ({ uid: String(id), id, num: c }));
const piece = (uid: string, id: number): OwnedThing => ({ uid, id, num: 1 });

const byQuality = (things: readonly OwnedThing[]): OwnedThing[] => sortedBy(things.filter(isSplittable), qualityOf);

const bag = () => modelOf(ControllerConst.Pack);
const withEffect = (...effects: readonly number[]): OwnedThing[] =>
  stacks(bag()?.packData?.item).filter((thing) => effects.includes(kindOf(thing).effect ?? 0));

/** What the lord does not need, by category and in the order of the lists. */
const lists: Readonly<Record<ProResolveCategroy, () => OwnedThing[]>> = {
  [item]: () =>
    byQuality(
      stacks(bag()?.packData?.item).filter(
        (thing) => !isPieceOfGear(thing.id) && !effectsOfGear.includes(kindOf(thing).effect),
      ),
    ),
  [equip]() {
    const gear = modelOf(ControllerConst.Equip)?.getEquips() ?? [];
    const spare = gear.filter(({ isFree, isProtected }) => isFree && !isProtected);
    return [...byQuality(withEffect(PackEff.EQUIPINTENSIFY)), ...byQuality(spare.map(({ u, id }) => piece(u, id)))];
  },
  [book]() {
    const spare = modelOf(ControllerConst.Book)?.unEquipBook ?? [];
    return [
      ...byQuality(stacks(bag()?.getBookPieceList())),
      ...byQuality(spare.map(({ uid, tid }) => piece(uid, tid))),
    ];
  },
  [artifact]() {
    const items = withEffect(PackEff.ARTIFACTEXP, PackEff.ARTIFACTUP).filter(isSplittable);
    const relics = modelOf(ControllerConst.Artifact)?.getProductArtifact() ?? [];
    const spare = relics.filter(
      ({ i, bt, w, lock }) => !w && lock !== 1 && ArtifactConfig.getSplitDrop(bt, ArtifactConfig.getBaseStar(i)),
    );
    return [
      ...sortedBy(items, (thing) => kindOf(thing).effect ?? 0, qualityOf),
      ...sortedBy(
        spare,
        ({ quality }) => quality,
        ({ i }) => i,
        ({ sl }) => sl,
      ).map(({ u, i }) => piece(u, i)),
    ];
  },
  [armor]() {
    const charts = modelOf(ControllerConst.Armor)?.getAllArmor() ?? [];
    return [
      ...byQuality(stacks(bag()?.getArmorIntensifyItems())),
      ...byQuality(charts.filter(({ w }) => !w).map(({ u, i }) => piece(u, i))),
    ];
  },
  [feather]() {
    const wings = modelOf(ControllerConst.Feather)?.getFeatherVos(true) ?? [];
    return sortedBy(wings, ({ quality }) => quality).map(({ uid, id }) => piece(uid, id));
  },
  [godsuit]: () => (modelOf(ControllerConst.Godsuit)?.getPackList(true) ?? []).map(({ uid, id }) => piece(uid, id)),
  [devices]() {
    const spare = modelOf(ControllerConst.Devices)?.getPackList() ?? [];
    return [...stacks(bag()?.getDevicesPieceList()), ...spare.map(({ uuid, tid }) => piece(uuid, tid))];
  },
};

export const ownedThings = (category: ProResolveCategroy): OwnedThing[] => lists[category]();

/** The chosen things in the order in which they were chosen. Those that are gone by now are left out. */
export function chosenThings(selection: Selection, owned: readonly OwnedThing[]): OwnedThing[] {
  const chosen = new Map(owned.filter(({ uid }) => selection.has(uid)).map((thing) => [thing.uid, thing]));
  return [...selection.keys()].flatMap((key) => chosen.get(key) ?? []);
}

const written = (selection: Selection, isWanted: (key: string) => boolean): string =>
  [...selection]
    .filter(([key]) => isWanted(key))
    .map(([key, amount]) => (isItemKey(key) ? `${key}:${amount};` : `${key};`))
    .join('');

/** "30101:3;30105:1;" */
export const itemsIn = (selection: Selection): string => written(selection, isItemKey);
/** "e7;e9;" */
export const piecesIn = (selection: Selection): string => written(selection, (key) => !isItemKey(key));
