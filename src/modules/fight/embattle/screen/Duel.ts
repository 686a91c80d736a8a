import { StringUtils } from '#common/text/StringUtils.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { TipContView } from '#common/tips/TipContView.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { KingBattleConst } from '#modules/pvp/duel/KingBattleConst.ts';
import { duelRival } from '../kinds/enemies.ts';
import type { EmbattleView } from './EmbattleView.ts';

const model = () => modelOf(ControllerConst.KingBattle);

/** The king's duel on the versus screen: the player only orders the six heroes whom he has drawn, against the clock. */
export class Duel {
  private tipCont: TipContView | undefined;
  private readonly clock: Ticker;

  constructor(private readonly screen: EmbattleView) {
    const show = (left: number) => {
      if (this.tipCont) this.tipCont.textFlow = StringUtils.formatTextFlow(App.tr(10743, left));
    };
    this.clock = new Ticker(screen, show, () => this.timeIsUp());
  }

  start(): void {
    const { screen } = this;
    const { gainGroup, totalsGroup, bestBtn, quickBtn, sendBtn, fullDlg } = screen;
    for (const part of [gainGroup, totalsGroup, bestBtn, quickBtn, sendBtn, fullDlg.backBtn]) part.visible = false;
    screen.arrayBtn.visible = true;
    this.tipCont = fullDlg.add(assign(new TipContView(), { centerX: 0, y: 150 }));
    const left: number | undefined = model()?.getEmbattleLeftCD();
    this.clock.start(new Countdown(left));
    this.refresh();
    if (left !== undefined && left <= 0 && !model()?.isHadArray) this.timeIsUp();
  }

  stop(): void {
    this.clock.stop();
    this.tipCont?.destroy();
    this.tipCont = undefined;
  }

  /** The rival's line-up shows once both have sent theirs. */
  refresh(): void {
    const { screen } = this;
    const isSent = !!model()?.isHadArray;
    const isRivalReady = !!model()?.isEnemyEmbattle();
    assign(screen.arrayBtn, { label: App.tr(isSent ? 3296 : 3295), enabled: !isSent });
    screen.midTipLb.text = App.tr(isRivalReady ? 10751 : 10710);
    screen.midTipGrp.visible = !(isSent && isRivalReady);
    if (isSent) this.stop();
    if (isSent && isRivalReady) screen.showEnemy(duelRival(model()?.getEnemyEmbattle() ?? {}));
    screen.updateMyUI();
  }

  send(): void {
    const hids = this.screen.controller.model.getGoHeroStr();
    App.ControllerManager.applyFunc(ControllerConst.KingBattle, KingBattleConst.KINGBATTLE_EMBATTLE_REQ, hids);
  }

  private timeIsUp(): void {
    this.stop();
    this.send();
  }
}
