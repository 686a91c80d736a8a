/*
 * Keeps the data of one side and fills gaps in the name and icon of an NPC from `NpcConfig`. The
 * getters read the fields as `update` left them.
 */
import { assign } from '#engine/assign.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { SideRecord } from './wire.ts';

/** One side of a fight, or the lord of a scouted army. `SideRecord` explains the fields. */
export class AvaVo {
  id = 0;
  isNpc = 0;
  n = '';
  lv = 0;
  vipLv = 0;
  ic: number | string = '';
  wig = 0;
  lid = 0;
  ln = '';
  p = 0;
  pm = 0;
  pc = 0;
  pvo: Point | undefined = undefined;
  cn = '';
  sn = '';

  constructor(record: SideRecord | AvaVo = {}) {
    this.update(record);
  }

  update(record: SideRecord | AvaVo): void {
    // The keys come from the object itself, so a field takes part only if it has an initial value,
    // even undefined as `pvo` has. Other keys of the record are ignored, and a missing or null
    // value keeps the old one.
    for (const key of Object.keys(this) as (keyof SideRecord)[])
      assign<AvaVo>(this, { [key]: record[key] ?? this[key] });
    // This must follow the loop, which sets `isNpc` and `id`.
    const group = this.getIsNpc() ? NpcConfig.getGroup(this.id) : undefined;
    this.n ||= group?.name ?? '';
    this.ic ||= group?.icon ?? '';
  }

  getId(): number {
    return this.id;
  }

  getIsNpc(): boolean {
    return this.isNpc === 1;
  }

  getName(): string {
    return this.n;
  }

  getLv(): number {
    return this.lv;
  }

  getIcon(): number | string {
    return this.ic;
  }

  getWig(): number {
    return this.wig;
  }

  getLeagueId(): number {
    return this.lid;
  }

  getLeagueName(): string {
    return this.ln;
  }

  getCurPro(): number {
    return this.p;
  }

  getTopPro(): number {
    return this.pm;
  }

  getChagePro(): number {
    return this.pc;
  }

  getAvoPoint(): Point | undefined {
    return this.pvo;
  }

  getCityName(): string {
    return this.cn;
  }
}
