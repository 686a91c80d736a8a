import type { BaseController } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { HeroTroops } from '#modules/fight/embattle/data/lineUps.ts';
import { LeagueUtil } from '../league/LeagueUtil.ts';
import { heroesOf, isSameArmy, positionsOf } from '../wars/war/armies.ts';
import { rewardTiers } from '../wars/war/tables.ts';
import { WarModel } from '../wars/war/WarModel.ts';
import { LeagueHConfig } from './LeagueHConfig.ts';
import { LeagueHReward, LeagueHState } from './LeagueHConst.ts';
import type { HegemonyState, LeagueHHeroVo } from './messages.ts';

export class LeagueHModel extends WarModel<HegemonyState> {
  hs: LeagueHHeroVo[] = [];
  readonly winReward = rewardTiers(LeagueHConfig.getInitValue, LeagueHReward.Win);
  readonly legReward = rewardTiers(LeagueHConfig.getInitValue, LeagueHReward.League);
  protected readonly forgetsBattlesIn = LeagueHState.SignEnd;
  protected readonly countsFromNewest = true;

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(
      ViewConst.LeagueHegemony,
      ViewConst.LeagueHegemonyJoin,
      ViewConst.LeagueHegemonySign,
      ViewConst.LeagueHegemonyBattle,
      ViewConst.LeagueHegemonySerRp,
      ViewConst.LeagueHegemonyLgRp,
      ViewConst.LeagueHegemonyPerRp,
      ViewConst.LeagueHegemonyReward,
      ViewConst.LeagueHegemonyWinReward,
      ViewConst.LeagueHegemonyLegReward,
      ViewConst.EmbattleSingle,
      ViewConst.WarHallView,
      ViewConst.HomeBase,
      ViewConst.HomeHead,
    );
    this.initData();
  }

  override initData(): void {
    super.initData();
    this.hs = [];
  }

  override takeOver(before: this): void {
    super.takeOver(before);
    this.hs = before.hs;
  }

  isSign = (): boolean => this.hs.length > 0;
  getMap = () => positionsOf(this.hs);
  getMapDict = () => heroesOf(this.hs);
  getIsSameHeroAndTroops = (formation: HeroTroops): boolean => isSameArmy(this.hs, formation);

  getRedNum(): number {
    const canSign = LeagueUtil.isHave() && this.s === LeagueHState.SignStart && !this.isSign();
    return Number(canSign) + this.getIsWinRwCanGet();
  }
}
