import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { BattleNews, BattlePage, LeagueHRoster, WarState } from '../../hegemony/messages.ts';
import type { WarModel } from './WarModel.ts';

/** What the replies and pushes of both wars do. */
export abstract class WarProxy<
  State extends WarState,
  Controller extends BaseController<WarModel<State>>,
> extends BaseProxy<Controller> {
  /** How the lord is told of his own battles, with the opponent's name. */
  protected abstract readonly outcomes: readonly [won: number, lost: number];

  protected readonly merge = (state: State, key: WireNotice): void => {
    this.model.refreshDatasByService(state);
    this.model.notify(key);
  };

  /** The whole state: that of a lord who doesn't look at the war may be out of date. */
  protected readonly loaded = (state: State, key: WireNotice): void => {
    this.model.isUpToDate = true;
    this.merge(state, key);
  };

  /** The server tells by itself. */
  protected readonly update = (state: State, key: WireNotice): void => {
    this.model.refreshDatasByService(state, true);
    this.model.notify(key);
  };

  protected readonly claimed = (state: State & { ob?: Reward[] }, key: WireNotice): void => {
    this.merge(state, key);
    if (state.ob) ItemUtils.showItems(state.ob);
  };

  protected readonly addPage = (page: BattlePage, key: WireNotice): void => {
    this.model.leagueHReportLoadRes(page);
    this.model.notify(key);
  };

  protected readonly addBattle = (news: BattleNews, key: WireNotice): void => {
    this.model.refreshNewRp(news);
    this.model.notify(key);
    const { n, w, lw = 1 } = news;
    const [won, lost] = this.outcomes;
    if (n && w === 1) say(won, n, lw);
    else if (n && w !== undefined) say(lost, n);
  };

  protected readonly keepRoster =
    (league: number) =>
    (roster: LeagueHRoster, key: WireNotice): void => {
      this.model.saveLegTeamInfo(roster, league);
      this.model.notify(key);
    };

  protected readonly shared = (channel: 1 | 2) => () => say(channel === 1 ? 7453 : 7454);
}
