import { button } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackItemTab } from '#framework/ids/PackItemTab.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { toDailyQuests } from '../activity/toDailyQuests.ts';
import { dailyChest } from '../games/DailyChest.ts';
import { gameGround } from '../games/nodes.ts';
import { MorraConst, MorraType } from './MorraConst.ts';
import type { MorraBody } from './messages.ts';
import { getMorraImg } from './morraPictures.ts';

const hand = <const Name extends keyof typeof MorraType>(name: Name, x: number, y: number) =>
  button(name, { face: getMorraImg(MorraType[name]), at: [x, y, 168, 168] });

const MorraSkin = skin(
  { width: '100%', height: '100%' },
  gameGround(
    { top: 480 },
    group(
      { centerX: 0, centerY: 16, width: 564, height: 390 },
      hand('stone', 198, 0),
      hand('scissor', 344, 200),
      hand('paper', 52, 200),
    ),
    dailyChest('boxGrp', { at: [10, 10] }),
    label('callLb', { centerX: 0, width: 180, centerY: 24, height: 90, look: 'c lit b lines' }),
    label('lbClear', { left: 16, right: 16, bottom: 10, look: 'c lit s' }),
  ),
  footer(
    128,
    label('lbLeave', { at: [24, 22, 330, 36], look: 'night h' }),
    label('lbGet', { at: [24, 66, 330, 30], look: 'night s muted' }),
    button('missionBtn', { colour: 'gold', label: tr(7754), at: [362, 34, 190, 60] }),
  ),
);

const record = () => modelOf(ControllerConst.MorraAct)?.actData;

/** The lord shows a hand, and the other one answers. */
export class MorraView extends viewOf(MorraSkin) {
  private game: ServerRequest | undefined;

  protected override childrenCreated(): void {
    for (const name of ['stone', 'scissor', 'paper'] as const)
      this[name].on('tap', () => this.clickGo(MorraType[name])).on('tapDisabled', () => say(7759));
    this.boxGrp.on('tap', this.clickReward, this);
    this.missionBtn.on('tap', () => {
      if (AvatarUtil.getIsSysOpen(SystemId.dailyQuests)) toDailyQuests();
    });
  }

  override open(): void {
    super.open();
    this.updateView();
  }

  override updateByModel(_model: BaseModel, notice?: Notice, reply?: unknown): void {
    this.updateView();
    if (notice === ProtoType.MORRA_GAME_RES) this.openMorraAnimation(reply as MorraBody);
  }

  private updateView(): void {
    const event = record();
    if (!event) return;
    const { d, wp, fp, g, n } = event;
    this.boxGrp.show(!d, App.tr(d ? 7722 : 7755));
    this.lbClear.text = App.tr(7757, wp, fp, fp);
    this.lbLeave.text = App.tr(7756, g);
    this.lbGet.text = App.tr(7753, n);
    this.callLb.text = App.tr(g > 0 ? 7758 : 7759);
    for (const hand of [this.stone, this.scissor, this.paper]) hand.enabled = g > 0;
  }

  /** Plays a hand, one game at a time. */
  private clickGo(shape: MorraType): void {
    if (this.game?.waiting) return;
    this.game = App.ControllerManager.applyFunc(ControllerConst.MorraAct, MorraConst.MORRA_GAME_REQ, shape);
  }

  private openMorraAnimation({ w }: MorraBody): void {
    if (!w) return;
    // Each hand beats the next one, so the result tells the lord's own, even if he has left the tab meanwhile and come back.
    const own = ((w.v - w.k + 3) % 3) as MorraType;
    App.ViewManager.open(ViewConst.MorraAnimation, { pc: getMorraImg(w.v), me: getMorraImg(own), win: w.k });
  }

  private clickReward(): void {
    const event = record();
    if (!event) return;
    const list = event.daily
      .filter(({ k }) => k)
      .map(({ k: id, v: c }) => ({ item: { id, c }, tabType: PackItemTab.normal, showNum: true, color: true }));
    App.ViewManager.open(ViewConst.BloodWarFinishReward, {
      list,
      title: App.tr(7761),
      tips: App.tr(7762),
      hasGet: !!event.d,
      handler: () => {
        App.ControllerManager.applyFunc(ControllerConst.MorraAct, MorraConst.MORRA_DAILY_REQ);
        App.ViewManager.close(ViewConst.BloodWarFinishReward);
      },
    });
  }
}
