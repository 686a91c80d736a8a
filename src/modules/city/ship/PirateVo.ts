import { assign } from '#engine/assign.ts';
import type { MosRecord, PirateRecord } from './messages.ts';

/** A monster of a crew, with whatever else the server says of it. */
class MosVo {
  pos = 0;
  bid = 0;

  constructor(record: MosRecord) {
    assign<MosVo>(this, record);
  }
}

/** A crew of pirates. */
export class PirateVo {
  id = 0;
  /** Its group of monsters. */
  mod = 0;
  /** 1: beaten. */
  bt = 0;
  /** 1 to 3: how strong it is for its group. */
  rk = 0;
  mst: readonly MosVo[] = [];
  /** The monsters' own ids, in the same order. */
  mstID: readonly number[] = [];
  /** Wings by position. */
  windMap: Readonly<Record<number, number>> = {};

  constructor(record: PirateRecord) {
    this.update(record);
  }

  update({ mst, addon, id = this.id, mod = this.mod, bt = this.bt, rk = this.rk }: PirateRecord): void {
    if (mst) {
      this.mst = mst.map((monster) => new MosVo(monster));
      this.mstID = mst.map(({ bid }) => bid);
    }
    if (addon) this.windMap = Object.fromEntries(addon.map(({ pos, fea }) => [pos, fea]));
    this.id = id;
    this.mod = mod;
    this.bt = bt;
    this.rk = rk;
  }
}
