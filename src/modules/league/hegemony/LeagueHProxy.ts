import { say } from '#common/tips/say.ts';
import { WarProxy } from '../wars/war/WarProxy.ts';
import type { LeagueHReward, LeagueHWar } from './LeagueHConst.ts';
import type { LeagueHController } from './LeagueHController.ts';
import type { BattlePage, HegemonyState } from './messages.ts';

export class LeagueHProxy extends WarProxy<HegemonyState, LeagueHController> {
  protected readonly outcomes = [5481, 5482] as const;

  constructor(controller: LeagueHController) {
    super(controller);
    this.listen('HEGEMONY_UPDATE_PUSH', this.update);
    this.listen('HEGEMONY_MATCH_PUSH', this.merge);
    this.listenInAnyState('HEGEMONY_FIGHT_PUSH', this.addBattle);
  }

  load = () => {
    this.model.isUpToDate = false;
    this.requestAlways('HEGEMONY_LOAD_REQ', {}, this.loaded);
  };
  setArmy = (hids: string, param: string) =>
    void this.request('HEGEMONY_SET_ARMY_REQ', { hids, param }, (state, key) => {
      this.merge(state, key);
      say(5451);
    });
  cancelArmy = () => void this.request('HEGEMONY_CANCEL_ARMY_REQ', {}, this.merge);
  takeAward = (type: LeagueHReward) => void this.request('HEGEMONY_TAKE_AWARD_REQ', { type }, this.claimed);
  loadReports = (type: LeagueHWar, count: number, size = 10, isRepeated = false): void => {
    const page = { type, count, size };
    if (isRepeated) this.requestSilently('HEGEMONY_REPORT_REQ', page, this.addPage);
    else this.requestOnce('HEGEMONY_REPORT_REQ', page, this.addPage);
  };
  loadRoster = (lid: number) => void this.requestAlways('HEGEMONY_LOADLEG_REQ', { lid }, this.keepRoster(lid));
  /** The reply may bring battles. Its state means nothing: the player did not ask for anything. */
  watch = (st: 0 | 1) => {
    const take = (page: BattlePage) => this.model.leagueHReportLoadRes(page);
    this.requestAlways('HEGEMONY_WINDOW_REQ', { st }, take, (_state, reply) => take((reply.body ?? {}) as BattlePage));
  };
  watchReports = (t: LeagueHWar) => this.send('HEGEMONY_RPTWINDOW_REQ', { t });
  share = (rid: number, c: 1 | 2) => void this.request('HEGEMONY_RPTSHARE_REQ', { rid, c }, this.shared(c));
}
