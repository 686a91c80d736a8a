import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import type { AttrVo } from '../../attributes/AttrVo.ts';
import { typedAttr } from '../../attributes/typedAttr.ts';
import type { SoulRecord, WingRecord } from '../messages.ts';
import type { WingRow } from '../rows.ts';
import { featherTables } from './featherTables.ts';

/** A pair of wings. */
export class FeatherVo {
  id = 0;
  /** Empty for wings that are only a row of the table. */
  uid = '';
  /** The hero who wears it, or 0. */
  w = 0;
  star = 0;
  /** Uids; whole records where the wings are somebody else's. */
  souls: readonly (string | SoulRecord)[] = [];
  strength = 0;
  skill = 0;
  attrs: readonly AttrVo[] = [];

  readonly quality: number;
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  /** As in `WingRow`. */
  readonly slot: number;
  readonly splitDrop: number;
  readonly model: string;
  readonly show: string;
  readonly starConf: string;

  constructor(record: WingRecord) {
    const row: Partial<WingRow> = featherTables.base[record.i] ?? {};
    ({ quality: this.quality = 0, name: this.name = '', icon: this.icon = '', desc: this.desc = '' } = row);
    ({ slot: this.slot = 0, splitdrop: this.splitDrop = 0, model: this.model = '', show: this.show = '' } = row);
    this.starConf = String(row.star ?? '');
    this.update(record);
  }

  update({ i, u, w, star, sids, stre, sks, atbs }: WingRecord): void {
    this.id = i;
    this.uid = u ?? '';
    this.w = w ?? 0;
    this.star = star ?? this.star;
    this.souls = sids ?? this.souls;
    this.strength = stre ?? this.strength;
    this.skill = sks ?? this.skill;
    if (!atbs?.length) return;
    this.attrs = atbs.flatMap(({ k, v }) => {
      const row = featherTables.attr[k];
      return (row && typedAttr(row.attribute, v, row.type)) ?? [];
    });
  }

  getSkillDesc(): string | undefined {
    return this.skill ? SkillConfig.getArtifactSkillDesc(this.skill, 1) : undefined;
  }
}
