import { splitMuilt, toNumbers, toPair } from '#common/cells/pairs.ts';
import { App } from '#framework/App.ts';
import type { SkillKind } from '#framework/ids/SkillKind.ts';
import { SkillType } from '#framework/ids/SkillType.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { holds, type Need } from '../rules/needs.ts';
import { described, valuesOf, valueText } from '../skills/descriptions.ts';
import type { SkillRow } from '../skills/rows.ts';
import { SkillConfig } from '../skills/SkillConfig.ts';

/** A skill of a hero at its level. */
export class SkillVo {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  /** The description in a few words, without numbers. */
  readonly descget: string;
  readonly skilltype: SkillType;
  readonly kind: SkillKind;
  lv = 1;
  unLocked: boolean;
  private costDic: ReadonlyMap<number, Need> | undefined;

  constructor(private readonly row: SkillRow) {
    ({ id: this.id, name: this.name, icon: this.icon, desc: this.desc, descget: this.descget } = row);
    this.skilltype = Number(row.skilltype) as SkillType;
    this.kind = SkillConfig.getSkillKind(row.id);
    this.unLocked = this.skilltype === SkillType.NORMAL;
  }

  /** A skill by its id; nothing for one that the table lacks. */
  static of(id: number): SkillVo | undefined {
    const row = SkillConfig.getBase(id);
    return row && new SkillVo(row);
  }

  get level(): number {
    return this.lv;
  }

  updateLevel(level: number): void {
    this.lv = level;
    if (level) this.unLocked = true;
  }

  /** Markup. */
  getDescByLv(level: number): string {
    const values = valuesOf(this.row)[level - 1];
    const pieces = values ? toNumbers(this.row.form, ';').map((form, at) => valueText(values[at] ?? 0, form)) : [];
    return described(this.desc ?? '', pieces);
  }

  /** One line of markup for what each level from 2 on brings. */
  getDescLv(): string[] {
    return this.row.desclv ? this.row.desclv.split('|').map((text, at) => App.tr(10166, at + 1, text)) : [];
  }

  getLvUpCost(): Need | undefined {
    this.costDic ??= new Map(
      splitMuilt(this.row.cost ?? '', '|', ',').map(([level, cost = '']) => {
        const { k: id, v: num } = toPair(cost);
        return [Number(level), { id, num }];
      }),
    );
    return this.costDic.get(this.lv);
  }

  getIsLvMax(): boolean {
    return this.lv >= HeroConfig.getSkillLvMax();
  }

  getIsCanLvUp(): boolean {
    const cost = this.unLocked && !this.getIsLvMax() && this.getLvUpCost();
    return !!cost && holds(cost);
  }
}
