import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { showServerTip } from '#framework/net/showServerTip.ts';
import { type HeroPosType, KINGBATTLE_EXP } from './KingBattleConst.ts';
import type { KingBattleController } from './KingBattleController.ts';
import type { DuelState } from './messages.ts';

/** What the king's duel asks of the server, and what its answers do. */
export class KingBattleProxy extends BaseProxy<KingBattleController> {
  constructor(controller: KingBattleController) {
    super(controller);
    const tell = (_: unknown, key: WireNotice) => this.model.notify(key);
    this.listen(['KINGBATTLE_UPDATE_PUSH', 'KINGBATTLE_REPORT_PUSH'], (state, key) => this.merge(state, key));
    this.listen('KINGBATTLE_CHOICE_HERO_RES', tell);
    this.listen('KINGBATTLE_MATE_RES', tell, (_state, reply) => {
      showServerTip(reply);
      App.ViewManager.getOpenView(ViewConst.KingBattle)?.giveUp();
    });
    this.listen('KINGBATTLE_BATTLE_INFO_PUSH', (draft, key) => controller.kingBattleBattleInfoPush(draft, key));
    this.listen('KINGBATTLE_EMBATTLE_RES', (_, key) => {
      this.model.isHadArray = true;
      this.model.notify(key);
    });
    this.listen('KINGBATTLE_BATTLE_SHOW_PUSH', (state, key) => {
      this.model.updateByServer(state);
      // Who was too slow is held to the order in which he picked his heroes.
      if (this.model.getEmbattleLeftCD() === 0) this.model.isHadArray = true;
      this.model.notify(key);
    });
    this.listen('KINGBATTLE_FIGHT_REPORT_PUSH', (fight, key) => controller.kingBattleFightReportPush(fight, key));
    this.listen(
      ['KINGBATTLE_GETAWAED_RES', 'KINGBATTLE_TAKE_SEGMENT_AWARD_RES', 'KINGBATTLE_SHOP_BUY_RES'],
      (state: DuelState & { readonly ob?: Reward[] }, key) => {
        this.merge(state, key);
        if (state.ob) ItemUtils.showItems(state.ob);
      },
    );
    this.listen('KINGBATTLE_SHOP_REFRESH_RES', (state, key) => this.merge(state, key));
  }

  private merge(state: DuelState, notice: WireNotice): void {
    this.model.updateByServer(state);
    this.model.notify(notice);
  }

  load = () =>
    this.requestAlways('KINGBATTLE_LOAD_REQ', {}, (state, key) => {
      this.model.loadData(state);
      this.model.notify(key);
    }).done();

  // ---- the duel ----

  /** Searches for a rival, also when the player has given up a search that the server has not answered yet. */
  search = () => this.requestAlways('KINGBATTLE_MATE_REQ', {});
  choose = (hid: number, loc: HeroPosType) => this.request('KINGBATTLE_CHOICE_HERO_REQ', { hid, loc });
  lineUp = (hids: string) => this.request('KINGBATTLE_EMBATTLE_REQ', { hids });

  except(type: KINGBATTLE_EXP): ServerRequest {
    // Also when the server refuses: if the duel is still on, its next news opens the draft again.
    const leave = () => {
      if (type === KINGBATTLE_EXP.LEAAVE_SELECT_HERO) App.ViewManager.close(ViewConst.KingBattleHeroSelect);
    };
    return this.requestAlways(
      'KINGBATTLE_EXCEPTION_HANDLING_REQ',
      { type },
      (state, key) => {
        leave();
        this.merge(state, key);
      },
      (_state, reply) => {
        leave();
        showServerTip(reply);
      },
    );
  }

  // ---- rewards, shop, reports ----

  claimFights = (fn: number) => this.request('KINGBATTLE_GETAWAED_REQ', { fn });
  claimSegment = (segment: number) => this.request('KINGBATTLE_TAKE_SEGMENT_AWARD_REQ', { segment });
  buy = (buyId: number, num = 1) => this.requestInTurn('KINGBATTLE_SHOP_BUY_REQ', { buyId, num });
  refreshShop = () => this.request('KINGBATTLE_SHOP_REFRESH_REQ', {});

  loadReports = () =>
    this.requestAlways('KINGBATTLE_LOAD_REPORT_REQ', {}, (reports, key) => {
      this.model.updateGodReport(reports);
      this.model.notify(key);
    });

  share = (rid: number, channel: 1 | 2) =>
    this.request('KINGBATTLE_SHARE_REPORT_REQ', { rid, channel }, () => say(channel === 1 ? 7453 : 7454));
}
