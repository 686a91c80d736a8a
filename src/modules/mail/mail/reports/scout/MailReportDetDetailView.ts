/*
 * Puts together the page of a scout's report. `open` sets the head, the target card and the
 * buttons, and then adds the sections: for a city its resources and traps first, and for each
 * scouted target the garrison. A notice that the player was scouted ends after the head and has no
 * sections. `garrisonOf` builds the foldable rows and, where one army at a time may be unfolded,
 * calls back so that the head is filled anew.
 */
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { ReportMsg } from '../../../records/ReportMsg.ts';
import { RpTargetType } from '../../../records/RpTargetType.ts';
import { Fold } from '../frame/Fold.ts';
import { ReportScreen } from '../frame/ReportScreen.ts';
import { MailReportDetailFightGet } from '../sections/MailReportDetailFightGet.ts';
import { MailReportDetailTrapView } from '../sections/MailReportDetailTrapView.ts';
import { MailReporDefenderView } from './MailReporDefenderView.ts';
import { MailReportDetectArmyView } from './MailReportDetectArmyView.ts';
import { attackScouted, needsRally, scoutedCard } from './scoutRules.ts';

/** What a scout has seen; or, as a notice, who has scouted the player. */
export class MailReportDetDetailView extends ReportScreen {
  protected override _resGroup = 'release_reportDet';

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The replay button serves here to attack. The target is loaded on the tap, not when the page
    // opens, so the rules judge the tile as it is at that moment.
    this.replayBtn.on('tap', () => this.loadTarget((target) => attackScouted(this.report.getTargetType(), target)));
  }

  override open(report: ReportMsg, options?: { readonly fromShare?: boolean }): void {
    const kind = report.getTargetType();
    this.begin(report, options?.fromShare);
    this.showTarget(7435, scoutedCard(report));
    this.replayBtn.label = App.tr(needsRally(kind) ? 3588 : 7500);
    // Deleting is offered just when the report was opened without options.
    this.offer({ save: true, share: true, life: true, find: true, chat: false, delete: !options, replay: true });
    this.scoutedGp.visible = !!report.getCo();
    if (report.getCo()) return;
    if (kind === RpTargetType.PLAYER) this.addCity(report);
    this.addSection('zb_font_shoujunxinxi_png', () => garrisonOf(report, () => this.fillHead()));
    // A city has no such call, for its page has other sections as well; elsewhere the garrison is
    // the single section.
    if (kind !== RpTargetType.PLAYER) this.fillHead();
  }

  private addCity(report: ReportMsg): void {
    const [da, tool] = [report.getFightObtainAndTool(1), report.getFightObtainAndTool(2)];
    this.addSection(
      'zb_font_zyqk_png',
      () =>
        new MailReportDetailFightGet({ da, tool, jf: report.getItl(), teamType: RpTargetType.PLAYER, isSeen: true }),
    );
    // Without traps the section is left out, heading and all.
    if (report.getTrap().length > 0)
      this.addSection('zb_font_cfxj_png', () => new MailReportDetailTrapView().updateDefList(report.getTrap()));
  }

  protected placeToFind(): Point | undefined {
    return this.report.getCo() ? this.report.getSponsorPoint() : this.report.getTargetPoint();
  }
}

/** A row for each army, with its formation below it. `changed`: another one is unfolded, and takes more room or less. */
function garrisonOf(report: ReportMsg, changed: () => void): Group {
  const column = assign(new Group(), { width: 564, flow: 'column', gap: 6 } as const);
  const isOneAtATime = needsRally(report.getTargetType());
  // With no armies the list holds one undefined entry, so that a single row still appears and says
  // what the scout has seen.
  const armies = report.getArmys().length > 0 ? report.getArmys() : [undefined];
  const folds = armies.map((army, at) => {
    const row = new MailReporDefenderView(army, at, report);
    return column.add(new Fold(row, () => army && new MailReportDetectArmyView(army), !isOneAtATime));
  });
  // Where several rows may be open the loop runs over an empty list, and no fold gets a `toggled`
  // callback.
  for (const fold of isOneAtATime ? folds : [])
    fold.toggled = () => {
      // The others are closed before `changed` runs, so the head is filled with the folds in their
      // final state.
      for (const other of folds) if (other !== fold) other.setOpen(false);
      changed();
    };
  return column;
}
