import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SnowmanConfig } from '#modules/activity/snowman/SnowmanConfig.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { RebelBossView } from './RebelBossView.ts';

const event = () => modelOf(ControllerConst.Snowman);
const boxLimit = () => Math.trunc(Number(SnowmanConfig.getInitValue('boxLimit')));

/** A snowman, who stays as long as his event and is attacked alone. */
export class SnowmanRebelView extends RebelBossView {
  protected override initByViewDotMsg(dot: ViewDotMsg): void {
    const row = SnowmanConfig.getCurrent(dot.getTid());
    if (!row) return;
    const kind: { readonly n: number; readonly a: number } | undefined = event()?.actData?.dots;
    const advice = kind && SnowmanConfig.getViewData(kind.n, kind.a);
    this.detectBtn.visible = false;
    this.atkBtn.left = 170;
    this.commonDlg.title = dot.getDotName();
    this.card.show(dot, Number(row.group), '');
    this.card.powerLb.text = advice ? App.tr(20877, formatCount(advice.recommend)) : '';
    this.updateBoxNum();
    this.begin(dot, row.show);
  }

  protected override updateAtkBtn(): void {
    this.atkBtn.label = App.tr(1753);
  }

  protected override updateBoxNum(): void {
    const taken: number = event()?.bn ?? 0;
    const isFull = taken >= boxLimit();
    const words = event()?.openState && event()?.actData ? App.tr(isFull ? 1755 : 1754, taken, boxLimit()) : '';
    this.moveTipLb.look = 'c b';
    this.moveTipLb.textFlow = StringUtils.formatTextFlow(words);
    this.atkBtn.enabled = !isFull;
  }

  /** Until the event is loaded, the snowman's own record tells how long he stays. */
  protected override updateCd(): void {
    const seconds: number | undefined = event()?.getEndTime();
    this.showTimeLeft(seconds === undefined ? (this.viewDotMsg?.getExtCd() ?? 0) : seconds * 1000);
  }

  protected override clickAtkBtn(): void {
    const record = { battleType: EmbattleType.Snowman, viewDotMsg: this.viewDotMsg };
    if ((event()?.bn ?? 0) >= boxLimit()) say(20880);
    else this.applyControllerFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, record);
  }
}
