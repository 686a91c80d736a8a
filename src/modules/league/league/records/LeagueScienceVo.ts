import type { ScienceRow } from '../tables/rows.ts';

interface Section {
  readonly exp: number;
  readonly buff: number;
}

/** Level, section, exp in the section, and 1 if the leader recommends it. */
interface ScienceState {
  readonly l?: number;
  readonly s?: number;
  readonly e?: number;
  readonly r?: number;
}

function sectionsOf(level: string): Section[] {
  return (level.split('-')[1]?.split(',') ?? []).map((section) => {
    const [, exp = 0, buff = 0] = section.split(':').map(Number);
    return { exp, buff };
  });
}

/** A science of the alliance, and how far it has come. Each level has several sections. */
export class LeagueScienceVo {
  id = 0;
  name = '';
  stage = 0;
  costType = 0;
  exps: readonly (readonly Section[])[] = [];
  lvlEffect = '';
  desc = '';
  icon = '';
  quality = 0;
  maxLevel = 0;
  level = 0;
  section = 0;
  exp = 0;
  recommend = 0;
  isRecommend = false;

  initData({ id, name = '', stage, costtype, exps, lvleffect, desc, icon, quality }: ScienceRow): this {
    this.id = id;
    this.name = name;
    this.stage = stage;
    this.costType = costtype;
    this.lvlEffect = lvleffect;
    this.desc = desc;
    this.quality = quality;
    this.icon = icon || 'linshitubiao_png';
    this.exps = exps.split('|').map(sectionsOf);
    this.maxLevel = this.exps.length - 1;
    return this;
  }

  refreshLeagueScienceVo({ l = this.level, s = this.section, e = this.exp, r = this.recommend }: ScienceState): void {
    this.level = l;
    this.section = s;
    this.exp = e;
    this.recommend = r;
    this.isRecommend = r === 1;
  }

  getNextLvNeedExp = (): number => this.exps[this.level]?.[this.section]?.exp ?? 0;
  /** The last section of the top level is never worked on. */
  getCurMaxSection = (): number => (this.exps[this.level]?.length ?? 0) - (this.level === this.maxLevel ? 1 : 0);
  getIsMaxLevel = (): boolean =>
    this.level >= this.maxLevel && this.section >= (this.exps[this.maxLevel]?.length ?? 0) - 1;
  /** A section beyond the level's last one is the first of the next level. */
  getBuffId = (level: number, section: number): number =>
    (this.exps[level]?.[section] ?? this.exps[level + 1]?.[0])?.buff ?? 0;
}
