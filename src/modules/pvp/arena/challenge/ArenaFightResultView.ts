import { frame } from '#engine/layout/furniture/place.ts';
import { bare } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { resultButtons } from '#modules/modes/campaign/results/furniture.ts';
import { ArenaConfig } from '../ArenaConfig.ts';
import { ReportType } from '../ArenaConst.ts';
import type { ArenaController } from '../ArenaController.ts';
import type { ArenaFightReply } from '../messages.ts';

const ArenaFightResultSkin = skin(
  { width: '100%', height: '100%' },
  bare(
    620,
    0.8,
    image('raysImg', { at: [-80, -230, 800, 800] }),
    image('crestImg', { centerX: 0, top: 20, width: 480 }),
    image('bandImg', { at: [100, 176, 440, 84] }),
    image('titleImg', { centerX: 0, top: 190, height: 46 }),
    group(
      { at: [38, 290, 564, 200] },
      frame('ui/popup'),
      image('prizeImg', { centerX: 0, top: 22, height: 34 }),
      label('scoreLb', { at: [24, 74, 516, 40], look: 'c h night b gilt' }),
      label('rankLb', { at: [24, 124, 516, 34], look: 'c night' }),
    ),
    resultButtons(520),
  ),
);

const looks = {
  won: ['js_img_xsljy_png', 'js_img_longsljy_png', 'v1_bg_shenglidi_b_png', 'jjv_font_tzcg_png', 'jjc_font_tzsljl_png'],
  lost: ['js_img_xsbjy_png', 'js_img_longsbjy_png', 'v1_bg_shibaidi_b_png', 'jjv_font_tzsb_png', 'jjc_font_tzsbjl_png'],
} as const;

function rankLine({ br, ar }: NonNullable<ArenaFightReply['minfo']> = { br: 0, ar: 0 }): string {
  if (ar === br) return App.tr(10470);
  return App.tr(ar < br ? 10471 : 10472, Math.abs(ar - br));
}

/** How a challenge has ended, and what that means for the player's place. */
export class ArenaFightResultView extends viewOf(ArenaFightResultSkin)<ArenaController> {
  private result!: ArenaFightReply;

  protected override childrenCreated(): void {
    this.setCommGroups(['release_battlesuccess']);
    for (const part of [this.cover, this.window]) part.on('tap', this.leave, this);
    this.closeBtn.on('tap', this.leave, this);
    this.reportBtn.on('tap', this.showReport, this);
  }

  /** The type and whether it follows a fight make no difference. */
  override open(result: ArenaFightReply, _type?: number, _isAction?: boolean): void {
    super.open();
    this.result = result;
    const isWon = result.report.w === 1;
    const parts = [this.raysImg, this.crestImg, this.bandImg, this.titleImg, this.prizeImg];
    for (const [at, part] of parts.entries()) part.source = looks[isWon ? 'won' : 'lost'][at];
    this.scoreLb.text = App.tr(10469, isWon ? ArenaConfig.getAddItgWin() : ArenaConfig.getAddItgFail());
    this.rankLb.text = rankLine(result.minfo);
    this.reportBtn.visible = !!this.ownReport;
  }

  private get ownReport() {
    return this.result.rid ? this.controller.model.getMyReportByRId(this.result.rid) : undefined;
  }

  private leave(): void {
    const { result } = this;
    if (!this.isShow()) return;
    if (result.minfo && result.hob?.length) App.ViewManager.open(ViewConst.ArenaRankUpRewardView, result);
    App.ViewManager.closeView(this);
  }

  /** The report's way back leads here again. */
  private showReport(): void {
    const { ownReport: report } = this;
    if (!report) return;
    this.controller.model.setCurReportResult(this.result);
    const reportType = ReportType.MYREPORT;
    App.ViewManager.open(ViewConst.ArenaReportDetailView, { report, reportType, fromResult: true });
    App.ViewManager.closeView(this);
  }
}
