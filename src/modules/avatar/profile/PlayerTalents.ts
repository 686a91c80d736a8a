import { toPairList } from '#common/cells/pairs.ts';
import type { TalentShowRow } from './config/rows.ts';
import { getTalentById, getTalentData, getTalentGroup, getTalentShowById, getTalentSkills } from './config/talents.ts';
import type { TalentPage, TalentUpdate } from './messages.ts';
import { PlayerHeads } from './PlayerHeads.ts';
import { TalentCdVo } from './TalentCdVo.ts';

export interface TalentStatus {
  readonly level: number;
  readonly unlock: boolean;
  readonly fullLv: boolean;
}

const pairsOf = (unlock: string | undefined): [talent: number, level: number][] =>
  toPairList(unlock, true).map(({ k, v }) => [k, v]);

/** Knows besides the pages of talents, and how long talent skills rest. */
export class PlayerTalents extends PlayerHeads {
  pages: TalentPage[] = [];
  talentDict: Record<number, TalentCdVo> = {};

  initTalentData({ pages = [], cds }: TalentUpdate): void {
    this.pages = pages;
    this.talentDict = {};
    this.updateTalentDict(cds);
  }

  updateTalentDict(rests: TalentUpdate['cds'] = {}): void {
    for (const [key, rest] of Object.entries(rests)) {
      const talent = Number.parseInt(key, 10);
      const known = this.talentDict[talent];
      if (known) known.update(talent, rest);
      else this.talentDict[talent] = new TalentCdVo(talent, rest);
    }
  }

  updateTalentData({ pages = [] }: TalentUpdate): void {
    for (const page of pages) {
      const known = this.getTalentPageInfo(page.pIdx);
      if (known) merge(known, page);
      else this.pages.push(page);
    }
  }

  getTalentPageInfo(page: number): TalentPage | null {
    return this.pages.find(({ pIdx }) => pIdx === page) ?? null;
  }

  getCurTalentPage(): TalentPage | undefined {
    return this.pages.find(({ ia }) => ia === 1);
  }

  getIsPageActivitedByIdx(page: number): boolean {
    return this.getTalentPageInfo(page)?.ia === 1;
  }

  getTalentLv(talent: number, page: number): number {
    const learned = this.getTalentPageInfo(page)?.un?.find(({ c }) => c === talent);
    return (learned && getTalentById(learned.id)?.talentlv) ?? 0;
  }

  getIsTalentUnlocked(talent: number, page: number): boolean {
    const [first] = getTalentGroup(talent);
    if (!first) return false;
    return pairsOf(first.unlock).every(([needed, level]) => this.getTalentLv(needed, page) >= level);
  }

  getIsTalentFullLv(talent: number, page: number): boolean {
    return (getTalentShowById(talent)?.maxlv ?? 0) <= this.getTalentLv(talent, page);
  }

  getTalentStatus(talent: number, page: number): TalentStatus {
    const unlock = this.getIsTalentUnlocked(talent, page);
    const level = unlock ? this.getTalentLv(talent, page) : 0;
    return { level, unlock, fullLv: this.getIsTalentFullLv(talent, page) };
  }

  /** Whether the talent is a skill that is used. */
  getTalentIsActivityById(talent: number): boolean {
    return !!getTalentShowById(talent)?.parm;
  }

  /** Points in a page, or in one of its trees. */
  getTalentPoint(page: number, type?: number): number {
    let points = 0;
    for (const { c, id } of this.getTalentPageInfo(page)?.un ?? []) {
      const talent = getTalentShowById(c);
      const level = getTalentById(id)?.talentlv ?? 0;
      if (!talent || (type !== undefined && talent.type !== type)) continue;
      for (const { talentlv, numcost } of getTalentGroup(c)) if (talentlv <= level) points += numcost;
    }
    return points;
  }

  getTotalTalentPoint(): number {
    return this.avatarInfo?.t ?? 0;
  }

  getTotalLeftTalentPoint(): number {
    return this.pages.reduce((left, { pIdx }) => left - this.getTalentPoint(pIdx), this.getTotalTalentPoint());
  }

  getTalentSkills(
    page: number,
    selected?: number,
  ): (TalentStatus & { talent: TalentShowRow; talentCdVo: TalentCdVo | undefined; selected: boolean })[] {
    return getTalentSkills().map((talent) => ({
      talent,
      talentCdVo: this.getTalentCdVo(talent.talentid),
      ...this.getTalentStatus(talent.talentid, page),
      selected: selected === talent.talentid,
    }));
  }

  /** Talents and levels that a level needs. */
  getTalentSkillUnlockConditions(talent: number, level: number): [talent: number, level: number][] {
    return pairsOf(getTalentData(talent, level)?.unlock);
  }

  getIsTalentSkillInCd(talent: number): boolean {
    return (this.getTalentCdVo(talent)?.getRemainTime() ?? 0) > 0;
  }

  getTalentCdVo(talent: number): TalentCdVo | undefined {
    return this.talentDict[talent];
  }
}

/** An empty list means that the page was reset; without one its talents stay. */
function merge(page: TalentPage, { ia, un }: TalentPage): void {
  if (ia !== undefined) page.ia = ia;
  if (!un) return;
  if (!page.un || un.length === 0) {
    page.un = un;
    return;
  }
  for (const { c, id } of un) {
    const known = page.un.find((learned) => learned.c === c);
    if (known) known.id = id;
    else page.un.push({ c, id });
  }
}
