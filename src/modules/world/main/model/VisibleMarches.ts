import { bringTo, put } from '#common/records/recordTables.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Messages } from '#framework/net/Messages.ts';
import { RedLinePush } from '../../world/records/RedLinePush.ts';
import { TaskMovePush } from '../../world/records/TaskMovePush.ts';
import type { MarchRecord } from '../../world/records/wire.ts';
import { MapObjects } from './MapObjects.ts';

/** Part of the world's model: everybody's marches in the loaded blocks, and the standing lines. */
export class VisibleMarches extends MapObjects {
  private readonly movePushs = new Map<number, TaskMovePush>();
  /** Marches that are still hidden. */
  private readonly movePushInSurs = new Set<number>();
  private prevLoadBlockStr: string | undefined;
  /** The blocks of the last load, and both ends of every march that was pushed since. */
  private prevLoadBlockDict = new Set<number>();
  /** Loaded marches by the blocks of their ends. */
  private readonly blockMoveIdDict = new Map<number, Set<number>>();
  /** The marches of the last load: some of them only pass through its blocks. */
  private lastListed = new Set<number>();
  private readonly redLinePushs = new Map<number, RedLinePush>();

  movePush(record: MarchRecord): void {
    // The date may still be wrong, and the map asks for all marches when it is opened.
    if (!modelOf(ControllerConst.Avatar)?.getAvatarInfo()) return;
    const march = this.takeMarch(record, false);
    if (march) this.prevLoadBlockDict.add(march.startBlockIndex).add(march.endBlockIndex);
    this.notify(ProtoType.MOVE_PUSH, record.id);
  }

  loadBlockMovePush(records: readonly MarchRecord[] = [], blocks = ''): void {
    const marches = records.flatMap((record) => this.takeMarch(record, true) ?? []);
    this.lastListed = new Set(marches.map(({ id }) => id));
    this.prevLoadBlockStr = blocks;
    this.prevLoadBlockDict = new Set(blocks.split(',').flatMap((block) => Number.parseInt(block, 10) || []));
    for (const block of this.prevLoadBlockDict)
      for (const id of this.blockMoveIdDict.get(block) ?? []) if (!this.lastListed.has(id)) this.dropMarch(id);
    for (const { id, startBlockIndex, endBlockIndex } of marches)
      for (const block of [startBlockIndex, endBlockIndex])
        this.blockMoveIdDict.set(block, (this.blockMoveIdDict.get(block) ?? new Set<number>()).add(id));
    this.notify(
      ProtoType.WORLD_LOADMARCHBLOCK_RES,
      records.map(({ id }) => id),
    );
  }

  /** A line has left the view: forgets its march, unless that concerns the loaded blocks. True if it is gone. */
  getIsDeleteMovePushByView(id: number): boolean {
    const [march, loaded] = [this.movePushs.get(id), this.prevLoadBlockDict];
    if (march && (this.lastListed.has(id) || loaded.has(march.startBlockIndex) || loaded.has(march.endBlockIndex)))
      return false;
    this.dropMarch(id);
    return true;
  }

  protected sweepMarches(): void {
    for (const march of this.movePushs.values()) {
      if (march.getCd() === 0) this.dropMarch(march.id);
      else if (this.movePushInSurs.has(march.id) && !march.getIsSur()) {
        this.movePushInSurs.delete(march.id);
        this.notify(ProtoType.MOVE_PUSH, march.id);
      }
    }
  }

  /** The one way in. A record without time left ends its march. */
  private takeMarch(record: MarchRecord, keepsCountdown: boolean): TaskMovePush | undefined {
    if ((record.cd ?? 0) <= 0) return void this.dropMarch(record.id);
    const known = this.movePushs.get(record.id);
    known?.update(record, keepsCountdown);
    const march = known ?? new TaskMovePush(record);
    this.movePushs.set(march.id, march);
    if (march.getIsSur()) this.movePushInSurs.add(march.id);
    else this.movePushInSurs.delete(march.id);
    return march;
  }

  /** The one way out. */
  private dropMarch(id: number): void {
    this.movePushs.delete(id);
    this.movePushInSurs.delete(id);
    this.lastListed.delete(id);
    for (const [block, ids] of this.blockMoveIdDict)
      if (ids.delete(id) && ids.size === 0) this.blockMoveIdDict.delete(block);
  }

  worldLoadRed({ rls = [] }: Messages['WORLD_LOADRED_RES']): void {
    bringTo(this.redLinePushs, rls, ({ id }) => id, RedLinePush);
  }

  worldRedPush({ rmad, ...line }: Messages['WORLD_RED_PUSH']): void {
    if (rmad === 1) put(this.redLinePushs, line.id, line, RedLinePush);
    else this.redLinePushs.delete(line.id);
  }

  getTaskMovePushs = (): ReadonlyMap<number, TaskMovePush> => this.movePushs;
  getTaskMovePush = (id: number): TaskMovePush | undefined => this.movePushs.get(id);
  /** The blocks as they were last asked for, "12,13". */
  getPrevLoadBlockStr = (): string | undefined => this.prevLoadBlockStr;
  getRedLinePushs = (): ReadonlyMap<number, RedLinePush> => this.redLinePushs;
  getRedLinePush = (id: number): RedLinePush | undefined => this.redLinePushs.get(id);
}
