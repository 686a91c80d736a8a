/*
 * Holds the charts by uid in `asDict` and the server's list of worn ones in `onds`. Where a chart
 * is worn is decided by `onds` alone; each chart's `pos` is a copy of it, renewed by `addArmor`.
 * Lists of free charts, their order and the room they take all build on that copy, so `onds` has
 * to be set before the charts are gone through.
 */
import type { Drop } from '#common/items/drops.ts';
import { sortedBy } from '#common/records/sortedBy.ts';
import { assign } from '#engine/assign.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import { ArmorConfig } from './ArmorConfig.ts';
import { ArmorVo } from './ArmorVo.ts';
import type { AmrPosData, ArmorState } from './messages.ts';

/** Keeps the player's charts, and where they are worn. */
export class ArmorStock extends BaseModel {
  asDict = new Map<string, ArmorVo>();
  onds: readonly AmrPosData[] = [];
  /** How often more room was bought. */
  cap = 0;
  locs: number | undefined;
  str: number | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    const { ArmorBuildView, ArmorView, ArmorDepotView, ArmorEnhancedView, MyArmorView, HomeBase } = ViewConst;
    this.addListenerView(ArmorBuildView, ArmorView, ArmorDepotView, ArmorEnhancedView, MyArmorView, HomeBase);
  }

  // ---- what the server tells ----

  armorLoadRes({ as, onds, locs, cap, str }: ArmorState): void {
    this.onds = onds ?? this.onds;
    // `||` keeps the known number when the answer brings 0 or nothing.
    this.locs = locs || this.locs;
    this.cap = cap || this.cap;
    // Not kept like the others: an answer without it clears it.
    this.str = str;
    // A list of charts stands for the whole stock: those it lacks are gone, and the rest become
    // new objects.
    if (as) this.asDict = new Map();
    // Runs even without charts, because a changed `onds` alone already moves them.
    this.addArmor(as ?? []);
  }

  addArmor(records: NonNullable<ArmorState['as']>): void {
    for (const record of Object.values(records)) {
      const known = this.asDict.get(record.u);
      // A known chart is changed in place, so that whoever holds it sees the new values.
      if (known) known.update(record);
      else this.asDict.set(record.u, new ArmorVo(record));
    }
    // Goes through all charts, not just the given ones, since one put on may have pushed another
    // off. A chart in no set gets 0 and counts as free.
    for (const chart of this.asDict.values()) chart.pos = this.isFree(chart.u)?.pos ?? 0;
  }

  refreshEquipData(changes: MessageBody<'ARMOR_INTENSIFY_RES'>['as'] = []): void {
    // For an unknown uid the values land in a throwaway object, so nothing is added to the stock.
    for (const { u, sl, exp } of changes) assign(this.asDict.get(u) ?? {}, { sl, exp });
  }

  delVosByPack(uids: readonly string[]): void {
    for (const uid of Object.values(uids)) this.asDict.delete(uid);
  }

  // ---- charts ----

  getArmorByUid = (uid: number | string): ArmorVo | undefined => this.asDict.get(String(uid));

  /**
   * Knowing the uid isn't enough: a chart whose table row names another slot counts as absent.
   */
  getArmorVoByUid(slot: number, uid: string): ArmorVo | undefined {
    const chart = this.asDict.get(uid);
    return chart?.index === slot ? chart : undefined;
  }

  /** Against its name it tells where a chart is worn, and nothing for a free one. */
  isFree(uid: string): { readonly isTrue: true; readonly pos: number } | undefined {
    const set = this.onds.find(({ locs }) => locs.some(({ v }) => v === uid));
    return set && { isTrue: true, pos: set.pos };
  }

  protected unworn = (): ArmorVo[] => [...this.asDict.values()].filter(({ w }) => !w);

  /**
   * Best quality first, then free before worn, then the higher level. Within one quality, a free
   * chart of level 2 therefore stands before a worn one of level 9.
   */
  getAllArmor = (): ArmorVo[] =>
    sortedBy(
      [...this.asDict.values()],
      ({ qua }) => -qua,
      ({ w }) => w,
      ({ sl }) => -sl,
    );

  /** Worn or not. */
  getArmorListByPos = (slot: number): ArmorVo[] => this.getAllArmor().filter(({ index }) => index === slot);

  /** The charts of a position, by slot. */
  getArmorByPos = (position: number): AmrPosData['locs'] => this.onds.find(({ pos }) => pos === position)?.locs ?? [];

  /**
   * A uid without a chart in the stock is dropped, so the list can be shorter than the position's
   * slots.
   */
  getChartsAt = (position: number): ArmorVo[] =>
    this.getArmorByPos(position).flatMap(({ v }) => this.asDict.get(v) ?? []);

  // ---- the bag ----

  getPackArmor = (): { readonly armor: ArmorVo }[] =>
    sortedBy(
      this.unworn(),
      ({ qua }) => -qua,
      ({ index }) => index,
      ({ sl }) => -sl,
    ).map((armor) => ({ armor }));

  getExpItems = (): Drop[] => modelOf(ControllerConst.Pack)?.getArmorIntensifyItems() ?? [];

  /** Places of the bag that are taken: each unit of an item takes one. */
  getUsedRoom = (): number => this.getExpItems().reduce((total, { c }) => total + c, this.unworn().length);

  /**
   * Full as soon as the places are used up exactly. With `cap` 0 the limit is the starting room;
   * with 2 it is the second step of the table.
   */
  getArmorPackIsFull = (): boolean => this.getUsedRoom() >= ArmorConfig.getCapacity(this.cap);
}
