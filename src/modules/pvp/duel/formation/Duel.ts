import { StringUtils } from '#common/text/StringUtils.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { TipContView } from '#common/tips/TipContView.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import type { Positions } from '#modules/fight/embattle/data/lineUps.ts';
import type { Enemy } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { unitsBy } from '#modules/fight/embattle/kinds/enemies.ts';
import type { EmbattleView } from '#modules/fight/embattle/screen/EmbattleView.ts';
import type { Lead } from '#modules/fight/embattle/screen/Lead.ts';
import { KingBattleConst } from '../KingBattleConst.ts';
import { KingBattleUtils } from '../KingBattleUtils.ts';

const model = () => modelOf(ControllerConst.KingBattle);

const rivalOf = (heroes: Positions): Enemy => ({
  units: unitsBy((position) => {
    const hero = heroes[position] ? KingBattleUtils.getBattleHero(heroes[position]) : undefined;
    return hero && { id: hero.id, level: hero.level, troops: hero.getTroopsMax(), isSilent: true };
  }),
  power: 0,
});

/** The king's duel on the versus screen: the player only orders the six heroes whom he has drawn, against the clock. */
export class Duel implements Lead {
  private tipCont: TipContView | undefined;

  constructor(private readonly screen: EmbattleView) {}

  start(): void {
    const { screen } = this;
    const { gainGroup, totalsGroup, bestBtn, quickBtn, sendBtn, fullDlg } = screen;
    for (const part of [gainGroup, totalsGroup, bestBtn, quickBtn, sendBtn, fullDlg.backBtn]) part.visible = false;
    screen.arrayBtn.visible = true;
    const tipCont = fullDlg.add(assign(new TipContView(), { centerX: 0, y: 150 }));
    const show = (seconds: number) => {
      tipCont.textFlow = StringUtils.formatTextFlow(App.tr(10743, seconds));
    };
    const left: number | undefined = model()?.getEmbattleLeftCD();
    new Ticker(tipCont, show, () => this.timeIsUp()).start(new Countdown(left));
    this.tipCont = tipCont;
    this.refresh();
    if (left !== undefined && left <= 0 && !model()?.isHadArray) this.timeIsUp();
  }

  stop(): void {
    this.tipCont?.destroy();
    this.tipCont = undefined;
  }

  updateByModel(notice?: Notice): void {
    const { KINGBATTLE_EMBATTLE_RES, KINGBATTLE_BATTLE_SHOW_PUSH } = ProtoType;
    if (notice === KINGBATTLE_EMBATTLE_RES || notice === KINGBATTLE_BATTLE_SHOW_PUSH) this.refresh();
  }

  /** Meanwhile the duel may have ended. */
  dataReloaded(): void {
    if (!model() || model()?.draft.isGone) App.ViewManager.closeView(this.screen);
  }

  /** The rival's line-up shows once both have sent theirs. */
  private refresh(): void {
    const { screen } = this;
    const isSent = !!model()?.isHadArray;
    const isRivalReady = !!model()?.isEnemyEmbattle();
    assign(screen.arrayBtn, { label: App.tr(isSent ? 3296 : 3295), enabled: !isSent });
    screen.midTipLb.text = App.tr(isRivalReady ? 10751 : 10710);
    screen.midTipGrp.visible = !(isSent && isRivalReady);
    if (isSent) this.stop();
    if (isSent && isRivalReady) screen.showEnemy(rivalOf(model()?.getEnemyEmbattle() ?? {}));
    screen.updateMyUI();
  }

  send(): void {
    const hids = this.screen.controller.model.getGoHeroStr();
    const { KINGBATTLE_EMBATTLE_REQ } = KingBattleConst;
    const request = App.ControllerManager.applyFunc(ControllerConst.KingBattle, KINGBATTLE_EMBATTLE_REQ, hids);
    // Whose order the server does not take may leave.
    void request?.done().then(() => {
      if (!model()?.isHadArray) this.screen.fullDlg.backBtn.visible = true;
    });
  }

  private timeIsUp(): void {
    this.stop();
    this.send();
  }
}
