import { assign } from '#engine/assign.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { HeroTroops } from '#modules/fight/embattle/data/lineUps.ts';
import { LeagueHReward, LeagueHRewardState, LeagueHState } from '../hegemony/LeagueHConst.ts';
import type { LeagueHHeroVo } from '../hegemony/messages.ts';
import { getLeague } from '../league/myLeague.ts';
import { heroesOf, isSameArmy, positionsOf } from '../wars/war/armies.ts';
import { type LeagueHRewardVo, rewardTiers } from '../wars/war/tables.ts';
import { WarModel } from '../wars/war/WarModel.ts';
import { CrosslegCofnig } from './CrosslegCofnig.ts';
import type { CrossState } from './messages.ts';

/** Own fields of this war at its beginning. `CrossState` explains the keys. */
const atFirst = { as1: 0, as2: 0, sa: 0 as const, f1sn: '', l1sn: '' };

export class LeagueHCrossModel extends WarModel<CrossState> {
  sss: string[] = [];
  hs1: LeagueHHeroVo[] = [];
  hs2: LeagueHHeroVo[] = [];
  as1!: number;
  as2!: number;
  sa!: LeagueHRewardState | 0;
  f1sn!: string;
  l1sn!: string;
  ob: Reward[] = [];
  readonly winReward = rewardTiers(CrosslegCofnig.getInitValue, LeagueHReward.Win);
  readonly legReward = rewardTiers(CrosslegCofnig.getInitValue, LeagueHReward.League);
  protected readonly forgetsBattlesIn = LeagueHState.SignStart;
  protected readonly countsFromNewest = false;

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(
      ViewConst.LeagueHegemonyCross,
      ViewConst.LeagueHCrossArmySign,
      ViewConst.LeagueHegemonyCrossJoin,
      ViewConst.LeagueHegemonyCrossSign,
      ViewConst.LeagueHegemonyCrossBattle,
      ViewConst.LeagueHegemonyCrossSerRp,
      ViewConst.LeagueHegemonyCrossLgRp,
      ViewConst.LeagueHegemonyCrossPerRp,
      ViewConst.LeagueHegemonyCrossReward,
      ViewConst.LeagueHegemonyCrossWinReward,
      ViewConst.LeagueHegemonyCrossLegReward,
      ViewConst.WarHallView,
      ViewConst.HomeBase,
      ViewConst.HomeHead,
    );
    this.initData();
  }

  override initData(): void {
    super.initData();
    assign<LeagueHCrossModel>(this, atFirst, { sss: [], hs1: [], hs2: [], ob: [] });
  }

  override takeOver(before: this): void {
    super.takeOver(before);
    this.hs1 = before.hs1;
    this.hs2 = before.hs2;
  }

  override refreshDatasByService(state: CrossState, isUpdate = false): void {
    if (isUpdate && state.s === LeagueHState.BattleEnd) this.f1sn = '';
    super.refreshDatasByService(state, isUpdate);
  }

  private army = (mark: number): readonly LeagueHHeroVo[] => (mark === 1 ? this.hs1 : this.hs2);

  /** Whether an army has signed up: with 1 or 2 that one, else either. */
  isSign = (mark = 0): boolean =>
    mark === 1 || mark === 2 ? this.army(mark).length > 0 : this.hs1.length + this.hs2.length > 0;
  getMap = (mark: number) => positionsOf(mark === 1 || mark === 2 ? this.army(mark) : []);
  /** The heroes of the other army: they can't serve in this one. */
  getMapDict = (mark: number) => heroesOf(mark === 1 ? this.hs2 : this.hs1);
  getIsSameHeroAndTroops = (formation: HeroTroops, mark: number): boolean => isSameArmy(this.army(mark), formation);

  /** The tier that begins with place 0 is for taking part. */
  override stateOf(tier: LeagueHRewardVo): LeagueHRewardState | 0 {
    const isForAll = tier.type === LeagueHReward.League && tier.startRank === 0;
    return isForAll ? this.sa : super.stateOf(tier);
  }

  getIsPaRwCanGet = (): 0 | 1 => (this.sa === LeagueHRewardState.Can ? 1 : 0);

  getRedNum(): 0 | 1 {
    if (this.getIsWinRwCanGet() || this.getIsPaRwCanGet()) return 1;
    const league = getLeague();
    return this.s === LeagueHState.SignStart && !this.isSign() && league && CrosslegCofnig.canJoinCross(league) ? 1 : 0;
  }
}
