import { isWide } from '#common/bars/isWide.ts';
import { assign } from '#engine/assign.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { Ease } from '#engine/tween/Ease.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ofLord } from '#framework/ofLord.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ReportMsg } from '../../records/ReportMsg.ts';
import { MailConst } from '../MailConst.ts';
import type { MailController } from '../MailController.ts';
import { openReport } from '../reports/openReport.ts';

const width = 346;
/** From the right edge of the screen: there stand the signs of the city and the world, in a wide window in two columns. */
const [besideOne, besideTwo] = [104, 224];

const ReportQuickSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'roomGp',
    { top: 250, width, height: 104, clip: true },
    group(
      'card',
      { x: width, y: 0, width, height: 104, touchEnabled: true },
      frame('ui/popup'),
      image('resultImg', { at: [8, 21, 98, 62] }),
      group(
        { at: [114, 6, 222, 92], flow: 'column', align: 'center' },
        label('resultLb', { width: 222, height: 32, look: 'night h gilt' }),
        label('captionLb', { width: 222, look: 'night s lines', mostLines: 2 }),
      ),
    ),
  ),
);

/** Milliseconds between two looks whether a page lies over the card. */
const look = 100;

/**
 * The card that slides in over the city or the world when a battle is over. Pages would hide it: its time goes on once they are
 * closed. The view stays open, out of sight, until the next one.
 */
export class ReportQuickView extends viewOf(ReportQuickSkin)<MailController> {
  protected override _resGroup = 'release_reportQuick';
  @ofLord private accessor report: ReportMsg | undefined;

  protected override childrenCreated(): void {
    this.card.on('tap', this.read, this);
  }

  override open(report: ReportMsg): void {
    super.open();
    this.report = report;
    const isWon = report.isBlo() === report.isSuc();
    this.resultImg.source = isWon ? 'yj_img_zdsl_png' : 'yj_img_zdsb_png';
    this.resultLb.text = isWon ? App.tr(10454) : defeatOf(report);
    this.captionLb.markup = captionOf(report);
    this.roomGp.right = isWide() ? besideTwo : besideOne;
    Tween.remove(this.card);
    assign(this.card, { x: width, alpha: 1, visible: true });
    Tween.get(this.card).to({ x: 0 }, 500, Ease.quadOut).wait(5000).to({ alpha: 0 }, 1000).call(this.hide, this);
    this.waitForPages();
    App.TimerManager.doTimer(look, 0, this.waitForPages, this);
  }

  private waitForPages(): void {
    // Another lord has logged in meanwhile.
    if (!this.report) this.hide();
    const isHidden = App.ViewManager.isOtherView();
    for (const tween of Tween.of(this.card)) {
      if (isHidden) tween.pause();
      else if (tween.paused) tween.resume();
    }
  }

  private hide(): void {
    Tween.remove(this.card);
    this.card.visible = false;
    App.TimerManager.remove(this.waitForPages, this);
  }

  private read(): void {
    const { report, card } = this;
    if (!report || card.alpha < 1) return;
    this.applyFunc(MailConst.MAIL_REPORT_READ_REQ, report.getRc(), report.getId());
    openReport(report);
    // The card would lie on the head of the report.
    this.hide();
  }
}

/** Several attacks in a row end with the first that is lost: those before it were not in vain. */
function defeatOf(report: ReportMsg): string {
  const fights = report.isBlo() ? (report.getFightTop() ?? []) : [];
  const won = fights.filter((fight) => fight.getIsAtkWin()).length;
  return won > 0 ? App.tr('{1}战{0}胜', won, fights.length) : App.tr(10455);
}

function captionOf(report: ReportMsg): string {
  if (report.isBlo()) return App.tr(report.getTlv() > 0 ? 3610 : 3615, escapeMarkup(report.getTn()), report.getTlv());
  return App.tr(report.getSlv() > 0 ? 3611 : 3616, escapeMarkup(report.getSn()), report.getSlv());
}
