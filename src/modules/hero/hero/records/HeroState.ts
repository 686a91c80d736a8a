import { type Pair, toNumbers } from '#common/cells/pairs.ts';
import { mergeRecord } from '#common/records/mergeRecord.ts';
import { type AttrVo, addAttr, attrsOf, findAttr } from '#modules/equip/attributes/AttrVo.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { HeroAttrType } from '../HeroConst.ts';
import type { HeroRecord } from '../messages.ts';
import { FetterVo } from './FetterVo.ts';
import { SkillVo } from './SkillVo.ts';
import { TableHero } from './TableHero.ts';

/** What the server says about a hero, and how that is taken over. `HeroRecord` explains the fields. */
export class HeroState extends TableHero {
  /** True once the server has told of him, even if he is another player's. */
  isOwn = false;
  level = 1;
  quality = Number(this.model.quality);
  star = this.rarity;
  exp = 0;
  sc = 0;
  soulStar = 0;
  leapTrp = 0;
  w = 0;
  c = 0;
  d = 0;
  meridiansNum = 0;
  exes: readonly number[] = [];
  fetter: readonly number[] = [];
  life: readonly number[] = [];

  attrBase: AttrVo[] = [];
  attrAttach: AttrVo[] = [];
  attrdetail: Partial<Record<HeroAttrType, AttrVo[]>> = {};
  skills = this.startingSkills();
  fetters: readonly FetterVo[] = toNumbers(this.fetterid, ';').flatMap((fetter) => {
    const row = HeroConfig.getFetterByFetterId(fetter);
    return row ? [new FetterVo(row)] : [];
  });

  initDataByServer(record: HeroRecord | undefined): void {
    if (!record) return;
    const { exp, exes, fetter, sc, soulStar, leapTrp, w, c, d, life, meridiansNum } = record;
    this.isOwn = true;
    // In these three, unlike in all others, 0 means that nothing has changed.
    for (const key of ['level', 'quality', 'star'] as const) this[key] = record[key] || this[key];
    // Before the skills, of which some come with a meridian.
    mergeRecord<HeroState>(this, { exp, exes, fetter, sc, soulStar, leapTrp, w, c, d, life, meridiansNum });
    if (record.attrBase) this.updateBaseAttr(record.attrBase);
    if (record.attrAttach?.atbs) this.updateAttachAttr(record.attrAttach.atbs);
    if (record.attrs) this.updateAttrDetail(record.attrs);
    if (record.skills) this.updateSkill(record.skills);
    if (fetter) this.updateFetter(fetter);
  }

  updateBaseAttr(pairs: readonly Pair[]): void {
    this.attrBase = attrsOf(pairs);
  }

  updateAttachAttr(pairs: readonly Pair[]): void {
    this.attrAttach = attrsOf(pairs);
  }

  /** A bonus on a main attribute raises that attribute itself. */
  addAttachAttr(pair: Pair): void {
    addAttr(findAttr(this.attrBase, pair.k) ? this.attrBase : this.attrAttach, pair);
  }

  private updateAttrDetail(sources: NonNullable<HeroRecord['attrs']>): void {
    const [own, added]: [AttrVo[], AttrVo[]] = [[], []];
    for (const { k, v } of sources) {
      for (const pair of v.atbs ?? []) addAttr(k === HeroAttrType.BASE ? own : added, pair);
    }
    this.attrdetail = { [HeroAttrType.BASE]: own, [HeroAttrType.EXTRA]: added };
  }

  private startingSkills(): Map<number, SkillVo> {
    return new Map(this.baseskill.flatMap((id) => SkillVo.of(id) ?? []).map((skill) => [skill.id, skill]));
  }

  private updateSkill(open: NonNullable<HeroRecord['skills']>): void {
    this.skills = this.startingSkills();
    for (const { id, level } of open) {
      if (!this.baseskill.includes(id)) this.awaken(id);
      this.skills.get(id)?.updateLevel(level);
    }
  }

  /** Puts a skill in the place of the one that it replaces, if its meridian is open. */
  private awaken(id: number): void {
    const meridian = HeroConfig.getMeridiansByHeroData(id, this.meridians);
    const skill = meridian && this.meridiansNum >= meridian.pos && SkillVo.of(id);
    if (!skill) return;
    this.skills.set(id, skill);
    this.skills.delete(Number(meridian.oldskill));
  }

  private updateFetter(reached: readonly number[]): void {
    const rows = reached.flatMap((id) => HeroConfig.getFetterById(id) ?? []);
    this.fetters = this.fetters.map((bond) => {
      const row = rows.findLast(({ fetterid }) => fetterid === bond.fetterid);
      return row ? new FetterVo(row, true) : bond;
    });
  }
}
