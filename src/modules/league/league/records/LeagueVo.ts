import { NumberToChinese } from '#common/text/numerals.ts';
import { App } from '#framework/App.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueBuildType, LeaguePower } from '../LeagueEnums.ts';
import type { BartizanRow, FortRow } from '../tables/rows.ts';
import { buildingRowsOf } from '../territory/buildingRows.ts';
import { LeagueBuildVo } from './LeagueBuildVo.ts';
import { LeagueFields, now } from './LeagueFields.ts';
import type { BuildingRecord, TaskCount } from './wire.ts';

const moodImages: Readonly<Record<number, string>> = { 2: 'v1_img_h_huoyue_png', 3: 'v1_img_h_huore_png' };

/** An alliance: the player's own, which is kept and updated, or another one that a screen shows. */
export class LeagueVo extends LeagueFields {
  updateSendMailNum(count = this.dm): void {
    this.dm = count;
  }

  updateActive({ ac = this.ac, alv = this.alv, up = [] }: { ac?: number; alv?: number; up?: TaskCount[] }): void {
    this.ac = ac;
    this.alv = alv;
    for (const { id, ti } of up) {
      const known = this.ms.find((task) => task.id === id);
      if (known) known.ti = ti;
      else this.ms.push({ id, ti });
    }
  }

  updateRes({ rs = this.rs, gr = this.gr }: { rs?: readonly Reward[]; gr?: readonly Reward[] }): void {
    this.rs = rs;
    this.gr = gr;
  }

  /** How long a flag or totem stays: 0 while it is locked, -1 if it is unlocked for good, else the seconds that are left. */
  getUftTime(id: number): number {
    const unlock = this.uft.find(({ k }) => k === id);
    if (!unlock) return 0;
    return unlock.v === -1 ? -1 : unlock.end.left;
  }

  /** Milliseconds. */
  getImpeachCdLeft = (): number => this.impeachCd.millisecondsLeft;
  /** Seconds of membership. */
  getJoinLeagueCd = (): number => (this.jt ? now() - this.jtTimer + this.jt : 0);
  /** New members wait for their share of the resources. */
  getIsCanGetRes = (): boolean =>
    this.jt === undefined || now() - this.jtTimer + this.jt > LeagueConfig.getActiveResourcesCD();

  getSciStr = (): string => App.tr(5233, App.tr(NumberToChinese(this.science)));
  getHeImg = (): string => moodImages[this.he] ?? 'v1_img_h_lengdan_png';

  // ---- buildings ----

  getLeaguoBuilds = (): readonly LeagueBuildVo[] => this.builds;
  getLeaguoBuildVo = (type: number, tid: number): LeagueBuildVo | undefined =>
    this.builds.find((building) => building.type === type && building.tid === tid);
  getLeaguoBuildVoById = (id: number): LeagueBuildVo | undefined => this.builds.find((building) => building.id === id);
  getLeagueBuildNum = (type: number): number => this.builds.filter((building) => building.type === type).length;
  getIsHasLeaguoMine = (): boolean => this.getLeagueBuildNum(LeagueBuildType.mine) > 0;
  getIsHasLeaguoFort = (): boolean => this.getLeagueBuildNum(LeagueBuildType.fort) > 0;
  getIsHasCreatedLeaguoFort = (): boolean =>
    this.builds.some(({ type, complete }) => type === LeagueBuildType.fort && complete);
  /** The one that was placed first. */
  getLeagueFortEarly = (): LeagueBuildVo | undefined =>
    this.builds.filter(({ type }) => type === LeagueBuildType.fort).sort((a, b) => a.id - b.id)[0];

  /** Gives the kinds that have changed. */
  updateLeaguoBuilds(records: readonly BuildingRecord[]): Set<number> {
    for (const record of records) {
      const known = this.getLeaguoBuildVo(record.type, record.tid);
      if (known) known.update(record);
      else this.builds.push(new LeagueBuildVo(record));
    }
    return new Set(records.map(({ type }) => type));
  }

  /** Whether it has the people and the strength for a fort. */
  meetsNeedsOf = ({ people, strength }: FortRow) => [this.leaguerNum >= people, this.leagueScore >= strength] as const;

  /** Whether the player may place that building now. */
  getIsBuildCanPlace(type: LeagueBuildType, tid: number): boolean {
    const row = buildingRowsOf(type)[tid];
    if (!row || !LeagueConfig.isHavePower(LeaguePower.power13, this.mj) || this.getLeaguoBuildVo(type, tid))
      return false;
    if (type === LeagueBuildType.fort) return this.meetsNeedsOf(row as FortRow).every(Boolean);
    if (!this.getIsHasCreatedLeaguoFort()) return false;
    if (type === LeagueBuildType.bartizan) return this.science >= (row as BartizanRow).stage;
    return type !== LeagueBuildType.mine || !this.getIsHasLeaguoMine();
  }

  getIsBuildUnComplete(type: LeagueBuildType, tid: number): boolean {
    const building = this.getLeaguoBuildVo(type, tid);
    return !!building && !building.complete;
  }

  getIsBuildCanPlaceByType = (type: LeagueBuildType): boolean =>
    Object.values(buildingRowsOf(type)).some(({ id }) => this.getIsBuildCanPlace(type, id));
  getIsBuildUnCompleteByType = (type: LeagueBuildType): boolean =>
    this.builds.some((building) => building.type === type && !building.complete);
}
