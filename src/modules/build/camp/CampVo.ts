import { PushUtils } from '#common/notifications/PushUtils.ts';
import { isValue } from '#common/records/copyTab.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import type { BuildActionType } from '../build/BuildActionType.ts';
import { BuildConfig } from '../build/BuildConfig.ts';
import type { BuildingRecord } from '../build/messages.ts';
import { BuildVo } from '../build/records/BuildVo.ts';
import { type InfoRow, type LevelCells, levelTable } from '../build/records/details.ts';
import { CampRecruitTeamVo } from './CampRecruitTeamVo.ts';
import { CampUtil } from './CampUtil.ts';
import { campActions } from './campActions.ts';
import { e_camp_item } from './e_camp_item.ts';
import type { TrainingTeam } from './messages.ts';
import { freeTeams, moreTeams, sorted } from './places.ts';

const descriptions: Readonly<Record<number, number>> = {
  [BuildId.ARCHER]: 5814,
  [BuildId.INFANTRY]: 5813,
  [BuildId.SCHEMER]: 5815,
  [BuildId.SOWAR]: 5816,
};

/** A barracks with its training teams. */
export class CampVo extends BuildVo {
  /** Troops of its kind for which there is room. */
  cpy = 0;
  cn = 0;
  private tqs: readonly TrainingTeam[] = [];
  private ftqs: readonly TrainingTeam[] = [];
  /** Absent until the server has told of its teams. */
  recruitTeams: CampRecruitTeamVo[] | undefined;
  isProducing = false;

  override refreshDatasByService(record: Partial<BuildingRecord>): void {
    super.refreshDatasByService(record);
    const { lv, cn, tqs, ftqs, tqvo } = record;
    if (lv) this.getTotalCpy();
    if (isValue(cn)) this.cn = cn;
    if (tqs) this.tqs = tqs;
    if (ftqs) this.ftqs = ftqs;
    if (tqs || ftqs) this.rebuildTeams();
    if (!tqvo?.uuid) return;
    // The training may be over by now. That the barracks no longer train, only the next lists say: until then the
    // server is asked.
    this.recruitTeams?.find(({ id }) => id === tqvo.uuid)?.refreshDatasByService(tqvo);
    this.updateRecruitTipsPush();
  }

  private rebuildTeams(): void {
    this.recruitTeams = [...this.tqs, ...this.ftqs].map((entry) => {
      const team = new CampRecruitTeamVo();
      team.refreshDatasByService(entry);
      return team;
    });
    this.isProducing = this.getRecruitingQue() !== undefined;
    this.updateRecruitTipsPush();
  }

  /** A team was dismissed. */
  removeById(uuid: number): void {
    this.tqs = this.tqs.filter((team) => team.uuid !== uuid);
    this.rebuildTeams();
  }

  // ---- teams ----

  getRecruitTeams(): readonly CampRecruitTeamVo[] {
    return this.recruitTeams ?? [];
  }

  getRecruitingQue(): CampRecruitTeamVo | undefined {
    return this.recruitTeams?.find(({ type }) => type === e_camp_item.ing);
  }

  getRecruitedQue(): CampRecruitTeamVo[] {
    return this.recruitTeams?.filter(({ type }) => type === e_camp_item.finish) ?? [];
  }

  /** Seconds until the team that trains is ready. */
  getWordCd(): number {
    return this.recruitTeams?.findLast(({ type }) => type === e_camp_item.ing)?.getRecruitLeftTime() ?? 0;
  }

  /** Places without a team. With mode 2 there are none to speak of (no list) in a barracks that is full. */
  getFreeTeams(mode: 1 | 2 = 1): CampRecruitTeamVo[] | undefined {
    return freeTeams(this, mode);
  }

  /** The next place that a higher VIP level opens. */
  getMoreTeam(): CampRecruitTeamVo[] {
    return moreTeams();
  }

  getAllTeams(): CampRecruitTeamVo[] {
    return sorted([...this.getRecruitTeams(), ...(this.getFreeTeams() ?? []), ...this.getMoreTeam()]);
  }

  // ---- room ----

  private get roomier(): number {
    return 1 + Number(BuildConfig.getReformData(this.type, this.rl)?.[3] ?? 0);
  }

  getTotalCpy(): number {
    this.cpy = BuildConfig.getCrpByLv(this.level) * this.roomier;
    return this.cpy;
  }

  getIsFull(): boolean {
    return CampUtil.getBingNumByBuildId(this.id) >= this.cpy;
  }

  // ---- screens ----

  override getBuildActionBtns(): BuildActionType[] {
    return campActions(this);
  }

  getBingDes(): string {
    const text = descriptions[this.id];
    return text ? App.tr(text) : '';
  }

  override getBuildInfoByIntroduction(level: number): InfoRow[] {
    return (this.introduction ?? []).map((key, at) => {
      if (at === 0) return { key, value: Math.round(BuildConfig.getCrpByLv(level) * this.roomier) };
      return at === 1 ? { key, value: BuildConfig.getTrainLimitByLv(level, CampUtil.getEffById(this.id)) } : { key };
    });
  }

  protected override makeMoreInfo(): LevelCells[] {
    return levelTable(this, ({ barracks, trainlimit }) => [
      formatCount(Math.round(barracks * this.roomier)),
      formatCount(trainlimit),
    ]);
  }

  /** The device tells the player when the team is ready. */
  updateRecruitTipsPush(): void {
    const left = !this.isLock && this.isProducing ? this.getWordCd() : 0;
    if (left > 0) PushUtils.setRecruitAlarmNotif(this.id, left);
    else PushUtils.delRecruitAlarmNotif(this.id);
  }
}
