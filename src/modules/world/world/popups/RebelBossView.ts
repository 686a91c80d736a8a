import { toNumbers } from '#common/cells/pairs.ts';
import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { myLeagueId } from '../neighbours.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import type { FoeRow } from '../tables/rows.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { WorldUtils } from '../WorldUtils.ts';
import { callRally } from './callRally.ts';
import { DongZhuoViewSkin } from './DongZhuoViewSkin.ts';
import { dropCells } from './FoeCard.ts';

/** A chief of rebels, who stays for a while and takes a rally. The bosses of events extend it. */
export class RebelBossView extends viewOf(DongZhuoViewSkin) {
  protected readonly rowOf: (id: number) => FoeRow | undefined = WorldConfig.getHead;
  /** The boss's own name is the title of the window. */
  protected readonly isNamed: boolean = false;
  protected viewDotMsg: ViewDotMsg | undefined;
  /** Seconds of the way there. */
  protected moveTime = 0;

  protected override childrenCreated(): void {
    this.card.connect(this.shareMenu);
    this.atkBtn.on('tap', () => this.clickAtkBtn());
    this.detectBtn.on('tap', () => this.viewDotMsg && WorldUtils.showDetectAlert(this.viewDotMsg));
  }

  override open(dot: ViewDotMsg): void {
    super.open();
    this.viewDotMsg = dot;
    this.shareMenu.hide();
    this.initByViewDotMsg(dot);
  }

  override close(): void {
    super.close();
    this.viewDotMsg = undefined;
    this.card.clear();
  }

  override updateByModel(model: BaseModel): void {
    if (model === modelOf(ControllerConst.League)) this.updateAtkBtn();
  }

  protected closeSelf(): void {
    App.ViewManager.closeView(this);
  }

  protected initByViewDotMsg(dot: ViewDotMsg): void {
    const row = this.rowOf(dot.getTid());
    if (this.isNamed) this.commonDlg.title = dot.getDotName();
    if (!row) return;
    this.card.show(dot, row.group, formatCount(NpcConfig.getGroupScore(row.group, dot.ns)), this.isNamed);
    this.begin(dot, row.show);
  }

  /** Shows the way there and the drops, and starts the countdown. */
  protected begin(dot: ViewDotMsg, drops: string): void {
    this.card.dropTipLb.text = App.tr(3575);
    this.moveTime = WorldUtils.getMoveTime(dot.x, dot.y, [EffectTypeIds.MoveSpeed]);
    this.initItemList(drops);
    this.updateAtkBtn();
    App.TimerManager.doTimer(1000, 0, this.updateCd, this);
    this.updateCd();
  }

  /** Ids with ";". */
  protected initItemList(ids: string): void {
    this.card.showDrops(dropCells(toNumbers(ids, ';')));
  }

  protected updateAtkBtn(): void {
    this.atkBtn.label = App.tr(myLeagueId() ? 3588 : 3590);
  }

  protected updateCd(): void {
    const left = this.viewDotMsg?.getExtCd() ?? 0;
    this.moveTipLb.text = App.tr(myLeagueId() ? 3586 : 3584);
    const isTooFar = this.moveTime * 1000 >= left;
    this.moveTipLb.visible = !myLeagueId() || isTooFar;
    this.atkBtn.grey = !!myLeagueId() && isTooFar;
    this.showTimeLeft(left);
  }

  /** Milliseconds for which he stays. The popup goes with him. */
  protected showTimeLeft(left: number): void {
    const way = App.tr(this.moveTime * 1000 < left ? 3587 : 3585, DateUtils.formatByType(1000 * this.moveTime, 1));
    this.card.moveTimeLb.textFlow = StringUtils.formatTextFlow(way);
    this.leftCdLb.text = App.tr(3592, DateUtils.formatByType(left, 1));
    if (left <= 0) this.closeSelf();
  }

  protected clickAtkBtn(): void {
    if (this.viewDotMsg) callRally(this.viewDotMsg, this);
  }
}
