import { toPairList } from '#common/cells/pairs.ts';
import { type NamedValue, namedValues } from '#modules/equip/attributes/AttrVo.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { modelOfHeroes } from '../neighbours.ts';
import type { FetterRow } from '../rows.ts';

/** A bond at one of its levels. */
export class FetterVo implements FetterRow {
  readonly id: number;
  readonly fetterid: number;
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  readonly heroid: string;
  readonly level: number;
  readonly upgrade: number;
  readonly fetattrs: string;
  readonly upid: number | undefined;

  constructor(
    row: FetterRow,
    readonly isActivited = false,
  ) {
    ({ id: this.id, fetterid: this.fetterid, name: this.name, icon: this.icon, desc: this.desc } = row);
    ({ heroid: this.heroid, level: this.level, upgrade: this.upgrade, fetattrs: this.fetattrs, upid: this.upid } = row);
  }

  /** The bond in a row of `hero_fetter`. */
  static of(id: number | undefined): FetterVo | undefined {
    const row = id ? HeroConfig.getFetterById(id) : undefined;
    return row && new FetterVo(row);
  }

  getFetterAtts(): NamedValue[] {
    return namedValues(toPairList(this.fetattrs));
  }

  getNextLvFetter(): FetterVo | undefined {
    return FetterVo.of(this.upid);
  }

  /** The level that the next request would reach; nothing at the top. */
  getTarget(): FetterVo | undefined {
    return this.isActivited ? this.getNextLvFetter() : this;
  }

  /** Whether the player's heroes are ready for that level. */
  canReachTarget(): boolean {
    return modelOfHeroes()?.isCanAdvanceFetter(this.getTarget()) ?? false;
  }
}
