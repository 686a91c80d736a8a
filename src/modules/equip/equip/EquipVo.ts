import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { feedValue, gatheredExp } from '../strengthen/levelRules.ts';
import { rankOf } from '../strengthen/materials.ts';
import { EquipConfig, type EquipRow } from './EquipConfig.ts';
import type { EquipRecord, RolledAttr } from './messages.ts';

/** A piece of equipment: its row, and what the server says of this very piece. `EquipUtils.createEquipVo` makes it. */
export class EquipVo {
  id = 0;
  name = '';
  icon = '';
  desc = '';
  strexp = 0;
  show = 0;
  type = 4;
  splitdrop: number | string = 0;
  kind = 0;
  quality = 1;
  /** What pieces of its row can roll. */
  bSuitId: string | undefined;
  weight: string | undefined;
  attrWeight: string | undefined;
  numberWeight: number | string | undefined;

  /** As in `EquipRecord`. */
  u = '';
  w = 0;
  sl = 0;
  exp = 0;
  lock = 0;
  bav: RolledAttr | undefined;
  aav: RolledAttr[] = [];
  suitid = 0;
  ct = 0;
  /** Set on a piece that is shown as a gain, not as one that the player owns. */
  evo: object | boolean | undefined;

  constructor(row: EquipRow) {
    this.initDataByDB(row);
  }

  initDataByDB(row: EquipRow): void {
    this.id = row.id;
    this.name = row.name || this.name;
    this.icon = row.icon || this.icon;
    this.desc = row.desc || this.desc;
    this.strexp = Number(row.strexp) || this.strexp;
    this.show = row.show || this.show;
    this.type = row.type || this.type;
    this.splitdrop = row.splitdrop || this.splitdrop;
    this.kind = row.kind || this.kind;
    this.quality = row.quality || this.quality;
    this.bSuitId = row.suitid || undefined;
    this.weight = row.weight || undefined;
    this.attrWeight = row.attrweight || undefined;
    this.numberWeight = row.numberweight || undefined;
  }

  updateByServer(record: EquipRecord): void {
    this.u = record.u || this.u;
    for (const key of ['w', 'sl', 'exp', 'lock', 'ct'] as const) this[key] = record[key] ?? this[key];
    this.suitid = record.suit ?? this.suitid;
    this.bav = record.bav ?? this.bav;
    for (const attribute of record.aav ?? []) {
      const at = this.aav.findIndex(({ id }) => id === attribute.id);
      this.aav[at < 0 ? this.aav.length : at] = { ...attribute };
    }
  }

  get rank(): number {
    return rankOf(this.quality, this.sl);
  }

  get isFree(): boolean {
    return !this.w;
  }

  /** A number, for sorting. */
  get isEquiped(): number {
    return this.w ? 1 : 0;
  }

  get isProtected(): boolean {
    return this.lock === 1;
  }

  getCurLvExpMax(): number {
    return EquipConfig.getEquipLvUpExp(this.sl + 1, this.quality);
  }

  isFullLv(): boolean {
    return this.sl >= EquipConfig.getEquipLvMax();
  }

  /** The experience that it gives as a material. */
  getSupExp(): number {
    const gathered = gatheredExp(this.sl, this.exp, EquipConfig.getLadder(this.quality).need);
    return feedValue(this.strexp, gathered, EquipConfig.getEquipStrprob());
  }

  /** The items in the bag alone bring it to the next level. */
  getIsCanEquipLvUp(): boolean {
    const held = modelOf(ControllerConst.Pack)?.getIntensifyItemsExp(this.kind) ?? 0;
    return !this.isFullLv() && this.getCurLvExpMax() - this.exp <= held;
  }
}
