import { assign } from '#engine/assign.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import type { FighterRow, Figure } from '#modules/hero/hero/rows.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { RptUnit } from './RptUnit.ts';

/** The row with the looks of a hero or monster. */
export const fighterRow = (id: number, isMonster: boolean): FighterRow | undefined =>
  isMonster ? NpcConfig.getMonster(id) : HeroConfig.getInfo(id);

/** What the tables say of a unit. One that they don't know has no figure, but fights like a foot soldier. */
export class FightHeroInfo implements Figure {
  readonly hid: number;
  readonly npc: boolean;
  readonly lvl: number | undefined;
  readonly star: number | undefined;
  readonly qua: number | undefined;
  readonly merd: number;
  /** The wings that it wears. */
  readonly windId: number | undefined;
  readonly name: string;
  /** In pixels, and in pixels a frame. */
  readonly atkrange: number;
  readonly speed: number;
  readonly kind: number;
  readonly nature: number;
  readonly angerWorldId: number;
  /** From the feet to the wings. */
  readonly featherx: number;
  readonly feathery: number;
  readonly modelleft: string = '';
  readonly modelright: string = '';
  readonly standleft?: string;
  readonly standright?: string;
  readonly anchorx: number = 0;
  readonly anchory: number = 0;

  constructor(unit: RptUnit) {
    const hid = unit.getHid();
    const base = unit.npc ? NpcConfig.getMonster(hid) : HeroConfig.getBase(hid);
    const row = fighterRow(hid, unit.npc);
    this.hid = hid;
    this.npc = unit.npc;
    this.lvl = unit.lvl;
    this.star = unit.star;
    this.qua = unit.qua;
    this.merd = unit.merd ?? 0;
    this.windId = unit.getFeatId();
    this.name = base?.name ?? '';
    this.atkrange = base?.atkrange ?? 80;
    this.speed = base?.speed || 3;
    this.kind = row?.kind ?? HeroKind.Infantry;
    this.nature = row?.nature ?? 0;
    this.angerWorldId = row?.angerworld ?? 0;
    this.featherx = row?.featherx ?? 0;
    this.feathery = row?.feathery ?? 0;
    assign<FightHeroInfo>(this, unit.npc ? NpcConfig.getNpcAnim(hid) : HeroConfig.getHeroAnim(hid));
  }
}
