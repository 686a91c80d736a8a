import { claimState } from '#common/rewards/rows/claimState.ts';
import { ActState } from '#framework/ids/ActState.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { type RankBand, rankBandsOf } from '#modules/world/world/tables/rankBands.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import { tierHolds } from '../ranks/tiers.ts';
import { CampConfig, type CampTaskRow } from './CampConfig.ts';
import type { CampBattleBody, CampBoss } from './messages.ts';

/** All other goals count fights against generals. */
export const countsVanguards = ({ type }: CampTaskRow): boolean => type === 1;

const numbers = ['camp', 'kn', 'kcn', 'cigl', 'bigl', 'eigl', 'pt'] as const;

export class CampBattleVo extends ActivityVo {
  /** The goals whose rewards were claimed. */
  aw: readonly number[] = [];
  /** The lord's camp, 1 to 3; 0 for none. */
  camp = 0;
  /** Vanguards that he has beaten, and fights against generals. */
  kn = 0;
  kcn = 0;
  /** The three parts of his score. */
  cigl = 0;
  bigl = 0;
  eigl = 0;
  /** Not 0: the reward for his place was claimed. */
  pt = 0;
  boss: readonly CampBoss[] = [];
  /** Generals who have lost troops since the lord heard of them first: others go on until they fall. */
  private readonly falling = new Set<number>();

  override updateData(body: CampBattleBody): void {
    super.updateData(body);
    for (const key of numbers) this[key] = body[key] ?? this[key];
    if (body.aw) this.aw = body.aw.map(Number);
    if (body.boss) this.boss = this.boss.length > 0 ? this.merged(body.boss) : body.boss;
  }

  override forget(): void {
    this.boss = [];
    this.falling.clear();
  }

  private merged(news: readonly CampBoss[]): CampBoss[] {
    const known = new Map(this.boss.map((boss) => [boss.id, boss]));
    for (const boss of news) {
      if (boss.trp < (known.get(boss.id)?.trp ?? 0)) this.falling.add(boss.id);
      if (boss.trp <= 0 && known.has(boss.id)) known.delete(boss.id);
      else known.set(boss.id, boss);
    }
    return [...known.values()];
  }

  /** All goals: those whose rewards were claimed come last. */
  get stageReward(): CampTaskRow[] {
    const isClaimed = ({ id }: CampTaskRow) => Number(this.getTaskReceiveFlag(id));
    return Object.values(CampConfig.mission).sort((a, b) => isClaimed(a) - isClaimed(b) || a.id - b.id);
  }

  getTaskReceiveFlag(goal: number): boolean {
    return this.aw.includes(goal);
  }

  progressOf(goal: CampTaskRow): number {
    return countsVanguards(goal) ? this.kn : this.kcn;
  }

  stateOf(goal: CampTaskRow): AwardState {
    return claimState(this.getTaskReceiveFlag(goal.id), this.progressOf(goal) >= goal.num, AwardState.GO_TO);
  }

  /** The generals whom he may attack: those of the other camps. */
  getBoss(): CampBoss[] {
    return this.boss.filter(({ rTid }) => !this.camp || CampConfig.getBossDataById(rTid)?.type !== this.camp);
  }

  isFalling = ({ id }: CampBoss): boolean => this.falling.has(id);

  /** What the places of a camp's alliances get, and those of all lords. */
  get lAwards(): RankBand[] {
    return rankBandsOf(CampConfig.getInitValue('pointRankAwards'));
  }
  get pAwards(): RankBand[] {
    return rankBandsOf(CampConfig.getInitValue('persRankAwards'));
  }

  /** State of a reward for lords: only the tier that holds the own place can be claimed, once the event is over. */
  getPersonalState(tier: RankBand, place: number): AwardState {
    if (this.actState !== ActState.over || !tierHolds(tier, place)) return AwardState.NO_SHOW;
    return claimState(this.pt !== 0, true);
  }
}
