import { sum } from '#common/text/decimals.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackArtifactKind } from '#framework/ids/PackArtifactKind.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EquipConfig } from '../equip/EquipConfig.ts';
import { feedValue, gatheredExp, type Ladder } from '../strengthen/levelRules.ts';
import { rankOf } from '../strengthen/materials.ts';
import { type ArtifactRow, ArtifactTables } from './ArtifactTables.ts';
import type { ArtifactRecord } from './messages.ts';

/** An artifact. The model keeps the same record up to date, so screens may hold it. */
export class ArtifactVo {
  /** As in `ArtifactRecord`. */
  i = 0;
  u = '';
  w = 0;
  sl = 0;
  exp = 0;
  lock = 0;
  ct = 0;
  /** Its grade. */
  bt = 1;

  constructor(record: ArtifactRecord) {
    this.update(record);
  }

  update(record: ArtifactRecord): void {
    for (const key of ['i', 'w', 'sl', 'exp', 'lock', 'ct'] as const) this[key] = record[key] ?? this[key];
    this.u = record.u ?? this.u;
    this.bt = record.qua ?? this.bt;
  }

  get row(): ArtifactRow | undefined {
    return ArtifactTables.getBaseData(this.i);
  }

  get quality(): number {
    return ArtifactTables.getBaseQualityByID(this.i);
  }

  get rank(): number {
    return rankOf(this.quality, this.sl, this.bt);
  }

  get ladder(): Ladder {
    return ArtifactTables.getLadder(this.bt, Number(this.row?.levelparm ?? 1));
  }

  isFree(): boolean {
    return !this.w;
  }

  /** A number, for sorting. */
  get isEquiped(): number {
    return this.w ? 1 : 0;
  }

  getKind(): number {
    return this.row?.kind ?? PackArtifactKind.ALLCAN;
  }

  /** A hero who leads such troops may wear it. */
  fits(troops: number): boolean {
    return this.getKind() === PackArtifactKind.ALLCAN || this.getKind() === troops;
  }

  /** The experience that it gives as a material. */
  getSupExp(): number {
    const gathered = gatheredExp(this.sl, this.exp, this.ladder.need);
    return feedValue(Number(this.row?.strexp ?? 0), gathered, EquipConfig.getEquipStrprob());
  }

  isFullLv(): boolean {
    return this.sl >= ArtifactTables.getArtifactLvMax();
  }

  isQualityFullLv(): boolean {
    return this.sl >= ArtifactTables.getArtifactLvMaxByQua(this.bt);
  }

  /** The items in the bag alone bring it to the next level. */
  getIsCanLvUp(): boolean {
    if (this.isFullLv() || this.isQualityFullLv()) return false;
    return sum(this.ladder.need(this.sl + 1), -this.exp) <= (modelOf(ControllerConst.Pack)?.intensifyArtifactsExp ?? 0);
  }

  getIsCanQualityUp(): boolean {
    if (this.bt >= ArtifactTables.getArtifactQualityMax()) return false;
    const items = modelOf(ControllerConst.Pack)?.upArtifactsQualityNum ?? 0;
    return items + (modelOf(ControllerConst.Artifact)?.getIdleArtifactNum(this.i) ?? 0) > 0;
  }
}
