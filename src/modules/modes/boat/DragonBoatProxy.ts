import { ItemUtils } from '#common/items/ItemUtils.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { DragonBoatController } from './DragonBoatController.ts';
import type { BoatUpdate, RaceEnd, Turn } from './messages.ts';

/** What the race asks of the server. Whatever comes back goes into the one model. */
export class DragonBoatProxy extends BaseProxy<DragonBoatController> {
  constructor(controller: DragonBoatController) {
    super(controller);
    this.listen('BOAT_LOAD_RES', this.merge);
    this.listen('BOAT_RAWARD_RES', (body, notice) => {
      this.merge(body, notice);
      ItemUtils.showItems(body.ob);
    });
    this.listen('BOAT_PUSH', this.boatPush);
  }

  private readonly merge = (body: BoatUpdate, notice: WireNotice): void => {
    this.model.updateData(body);
    this.model.notifyView(this.model, notice, body);
  };

  private readonly boatPush = (body: BoatUpdate & RaceEnd, notice: WireNotice): void => {
    const { ViewManager } = App;
    this.merge(body, notice);
    if (body.st === 1) ViewManager.open(ViewConst.BoatraceBannerView);
    const race = ViewManager.getOpenView(ViewConst.BoatraceView);
    if (typeof body.f !== 'boolean' || !race) return;
    if (body.f) race.addFinishEffect();
    ViewManager.close(ViewConst.CommonAlert);
    ViewManager.open(ViewConst.BoatraceResultView, body);
  };

  boatLoadReq = (t: 0 | 1 = 0) => void this.requestAlways('BOAT_LOAD_REQ', { t });

  // ---- the lobby ----

  boatLoadTeamReq = () => void this.requestSilently('BOAT_LOAD_TEAM_REQ', {}, this.merge);
  boatCreateTeamReq = () => void this.request('BOAT_CREATE_TEAM_REQ', {}, this.merge);
  boatJoinTeamReq = (t: number) => void this.request('BOAT_JOIN_TEAM_REQ', { t }, this.merge);
  boatQuitTeamReq = () => void this.request('BOAT_QUIT_TEAM_REQ', {}, this.merge);
  boatKickOutTeamReq = (t: number) => void this.request('BOAT_KICK_OUT_TEAM_REQ', { t }, this.merge);
  boatStartGameReq = () => void this.request('BOAT_START_GAME_REQ', {}, this.merge);
  boatQuitReq = () => void this.request('BOAT_QUIT_REQ', {}, this.merge);

  // ---- on the river ----

  boatTurnReq = (d: Turn) =>
    void this.request('BOAT_TURN_REQ', { d }, (body, notice) => {
      this.model.rest('turn');
      this.merge(body, notice);
    });
  boatRandomSkillReq = () => void this.request('BOAT_RANDOM_SKILL_REQ', {}, this.merge);
  boatUseSkillReq = (t: number) =>
    void this.request('BOAT_USE_SKILL_REQ', { t }, (body, notice) => {
      this.model.rest('skill');
      this.merge(body, notice);
    });
  /** Two dumplings may lie so close that the second is reached before the first has come. */
  boatRawardReq = () => void this.requestAlways('BOAT_RAWARD_REQ', {});

  // ---- places ----

  boatLoadServerRankReq = () => void this.requestAlways('BOAT_LOAD_SERVER_RANK_REQ', {}, this.merge);
  boatLoadPersonalRankReq = () => void this.requestAlways('BOAT_LOAD_PERSONAL_RANK_REQ', {}, this.merge);
}
