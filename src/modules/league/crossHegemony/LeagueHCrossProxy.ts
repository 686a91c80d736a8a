import type { LeagueHReward, LeagueHWar } from '../hegemony/LeagueHConst.ts';
import { WarProxy } from '../wars/war/WarProxy.ts';
import type { LeagueHCrossController } from './LeagueHCrossController.ts';
import type { CrossState } from './messages.ts';

export class LeagueHCrossProxy extends WarProxy<CrossState, LeagueHCrossController> {
  protected readonly outcomes = [4220, 4221] as const;

  constructor(controller: LeagueHCrossController) {
    super(controller);
    this.listen('COSSUPREMACY_UPDATE_PUSH', this.update);
    this.listen('COSSUPREMACY_MATCH_PUSH', this.merge);
    this.listen('COSSUPREMACY_FIGHT_PUSH', this.addBattle);
  }

  load = () => {
    this.model.isUpToDate = false;
    this.requestAlways('COSSUPREMACY_LOAD_REQ', {}, this.loaded);
  };
  setArmy = (hids: string, trps: string, mark: number) =>
    void this.request('COSSUPREMACY_SETARMY_REQ', { hids, trps, mark }, this.merge);
  cancelArmy = (mark: number) => void this.request('COSSUPREMACY_CANCELARMY_REQ', { mark }, this.merge);
  takeAward = (type: LeagueHReward) => void this.request('COSSUPREMACY_TAKEAWARD_REQ', { type }, this.claimed);
  loadReports = (type: LeagueHWar, count: number, size = 10, isRepeated = false): void => {
    const page = { type, count, size };
    if (isRepeated) this.requestSilently('COSSUPREMACY_REPORT_REQ', page, this.addPage);
    else this.requestOnce('COSSUPREMACY_REPORT_REQ', page, this.addPage);
  };
  loadRoster = (lid: number) => void this.requestAlways('COSSUPREMACY_LOADLEG_REQ', { lid }, this.keepRoster(lid));
  watch = (st: 0 | 1) => void this.requestAlways('COSSUPREMACY_WINDOW_REQ', { st });
  watchReports = (t: LeagueHWar) => this.send('COSSUPREMACY_RPTWINDOW_REQ', { t });
  share = (rid: number, c: 1 | 2) => void this.request('COSSUPREMACY_RPTSHARE_REQ', { rid, c }, this.shared(c));
}
