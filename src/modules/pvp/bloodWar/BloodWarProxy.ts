import { ItemUtils } from '#common/items/ItemUtils.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { Messages, Reward } from '#framework/net/Messages.ts';
import { showServerTip } from '#framework/net/showServerTip.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { HeroExpVo } from '#modules/modes/campaign/results/FightResult.ts';
import { holdPopupsFor, playHeld } from '#modules/modes/campaign/results/playFight.ts';
import type { BloodWarController } from './BloodWarController.ts';
import { ChallengeConfig } from './ChallengeConfig.ts';
import type { BloodWarState } from './messages.ts';
import { ChallengeFightRepotRes } from './records/ChallengeFightRepotRes.ts';

const oneReport = 1;

/** The heroes who have fought. The blood war teaches them nothing. */
const heroesOf = (hids: string): HeroExpVo[] =>
  hids.split(';').flatMap((placed) => {
    const hero = modelOf(ControllerConst.Hero)?.getHeroById(Number(placed.split(':')[1]));
    return hero ? [new HeroExpVo({ i: hero.id, e: 0, b: hero.exp, a: hero.exp, z: hero.level, y: hero.level })] : [];
  });

/** What the blood war asks of the server, and what its answers do. */
export class BloodWarProxy extends BaseProxy<BloodWarController> {
  private challenge: ServerRequest | undefined;

  constructor(controller: BloodWarController) {
    super(controller);
    this.listen('CHALLENGE_UPDATE_PUSH', (state, key) => this.merge(state, key));
  }

  private merge(state: BloodWarState | undefined, notice: WireNotice): void {
    if (state) this.model.loadBloodWarData(state);
    this.model.notify(notice);
  }

  load = () => this.requestAlways('CHALLENGE_LOAD_REQ', {}, (state, key) => this.merge(state, key)).done();
  choose = (chapter: number) =>
    this.request('CHALLENGE_CHOOSE_REQ', { chapter }, (state, key) => this.merge(state, key));

  buy = (itemId: number) =>
    this.requestInTurn('CHALLENGE_SHOP_BUY_REQ', { itemId }, (state, key) => {
      say(7867);
      this.merge(state, key);
    });

  sweep = () =>
    this.request('CHALLENGE_SWEEP_REQ', {}, (state, key) => {
      const stage = ChallengeConfig.getBaseDataByBigId(state.cp ?? 0)[state.cinfo?.id ?? 0];
      say(7861, (stage?.order ?? 1) - 1, state.ms ?? 0);
      if (state.ob) ItemUtils.showItems(state.ob);
      this.merge(state, key);
      // A formation opened since then is for a stage that is cleared by now.
      const formation = modelOf(ControllerConst.Embattle)?.data.getCurrentBattleType();
      if (formation === EmbattleType.BLOODWAR) App.ViewManager.close(ViewConst.Embattle);
    });

  // ---- fights ----

  fight = ({ type, hids }: { type: number; hids: string }): void => {
    if (this.challenge?.waiting) return;
    let isAccepted = false;
    this.challenge = this.request(
      'CHALLENGE_FIGHT_REQ',
      { type, hids },
      (reply) => {
        isAccepted = true;
        this.play(reply, hids);
      },
      (_state, reply) => showServerTip(reply),
    );
    void holdPopupsFor(this.challenge, () => isAccepted);
  };

  /** Screens hear of the new state only when the battle has been watched. */
  private play(reply: Messages['CHALLENGE_FIGHT_RES'], hids: string): void {
    this.model.loadBloodWarData(reply);
    const { rp, rs = 0, ob = [], ob1, close, reports } = reply;
    const heroExp = heroesOf(hids);
    playHeld(rp, () => {
      ItemUtils.showItems(ob);
      this.model.notify(ProtoType.CHALLENGE_FIGHT_RES);
      if (ob1 && !close) this.showRunRewards(ob1);
      const challenge = reports?.[0] && new ChallengeFightRepotRes(reports[0]);
      const w = rp.w ?? 0;
      SequeneceUtils.showFightResultView(
        w,
        { w, ps: ob, heroExp, s: rs, ...(challenge && { challenge }) },
        EmbattleType.BLOODWAR,
      );
    });
  }

  private showRunRewards(rewards: readonly Reward[]): void {
    const list = rewards.flatMap(({ k: id, v: c }) =>
      id ? [{ item: { id, c }, showNum: true, showName: true, showLeftIcon: true }] : [],
    );
    const handler = () => {
      ItemUtils.showItems(rewards);
      App.ViewManager.close(ViewConst.BloodWarFinishReward);
    };
    App.ViewManager.open(ViewConst.BloodWarFinishReward, {
      list,
      title: App.tr(7859),
      tips: App.tr(7860),
      get: true,
      handler,
      render: CommIconRender,
    });
  }

  // ---- reports ----

  read = ({ type, reportId }: { type: number; reportId: number }) =>
    this.requestAlways('CHALLENGE_READ_REPORT_REQ', { type, reportId }, (_, key) => {
      void this.load();
      this.model.notify(key);
    });

  /** Each unread report is marked by itself; the state is loaded once, after the last answer. */
  readAll = async (): Promise<void> => {
    let refused = 0;
    const unread = this.model.bloodWar.mrp.filter(({ read }) => !read);
    const requests = unread.map(({ rid }) =>
      this.requestAlways(
        'CHALLENGE_READ_REPORT_REQ',
        { type: oneReport, reportId: rid },
        () => {},
        (_state, reply) => {
          if (refused === 0) showServerTip(reply);
          refused += 1;
        },
      ),
    );
    await Promise.all(requests.map((request) => request.done()));
    if (unread.length > 0) await this.load();
    if (refused === 0) say(7452);
  };

  share = (rid: number, channel: 1 | 2) =>
    this.request('CHALLENGE_SHARE_REPORT_REQ', { rid, channel }, () => say(channel === 1 ? 7453 : 7454));
}
