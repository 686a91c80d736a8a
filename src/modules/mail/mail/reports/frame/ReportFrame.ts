import { PageArrows } from '#common/paging/PageArrows.ts';
import { assign } from '#engine/assign.ts';
import type { Part } from '#engine/display/Part.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { App } from '#framework/App.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { Lineups } from '../../../fights/Fighter.ts';
import { MailReportDetailArmyView } from '../sections/MailReportDetailArmyView.ts';
import { MailReportDetailInfoView } from '../sections/MailReportDetailInfoView.ts';
import { MailReportDetailItemView } from '../sections/MailReportDetailItemView.ts';
import { Fold } from './Fold.ts';
import { MailReportAtkDetailViewSkin } from './MailReportAtkDetailViewSkin.ts';

/** Which buttons a report has, and whether it says when it will be deleted. */
export type Offers = Readonly<
  Partial<Record<'save' | 'share' | 'life' | 'find' | 'chat' | 'delete' | 'replay', boolean>>
>;

/**
 * The page on which every mode shows a report: outcome and title, a column of sections that fold, and its buttons.
 *
 *     this.begin(fromShare);
 *     this.showOutcome(isWon);
 *     this.offer({ share: true, replay: true });
 *     this.scrCont.add(new ArenaReportAtkDetailUserView(…));
 *     this.addArmies({ offF, defeF }, isOwnAttack);
 */
export abstract class ReportFrame<Controller extends BaseController> extends viewOf(
  MailReportAtkDetailViewSkin,
)<Controller> {
  protected fromShare = false;
  private fillsHead = false;

  protected abstract share(channel: 1 | 2): void;

  protected override childrenCreated(): void {
    new PageArrows(this.scContent);
    this.fullDlg.setCloseHandler(this.onClickClose, this);
    this.shareBtn.on('tap', () => this.shareMenu.ask(this.shareBtn, (channel) => this.share(channel)));
  }

  /** The first step of every `open`, which may come again without a `close`. */
  protected clear(fromShare = false): void {
    super.open();
    this.fromShare = fromShare;
    this.dropSections();
    this.fillsHead = false;
    this.growHead(0);
    this.shareMenu.hide();
    this.scContent.scrollY = 0;
  }

  override close(): void {
    this.dropSections();
    super.close();
  }

  // ---- what it shows ----

  protected showOutcome(isWon: boolean): void {
    this.fullDlg.title = App.tr(7429);
    this.titleImg.source = isWon ? 'v1_bg_slbj_png' : 'v1_bg_sbbj_png';
    this.tImg.source = isWon ? 'zb_img_tishidi_png' : 'zb_img_tishidi02_png';
    this.targetGrp.visible = false;
  }

  /** What belongs to the player's own report is not offered for one that was shared. */
  protected offer(offers: Offers): void {
    const own = (name: keyof Offers) => !this.fromShare && !!offers[name];
    this.collectBtn.visible = own('save');
    this.shareBtn.visible = own('share');
    this.findBtn.visible = own('find');
    this.chatBtn.visible = own('chat');
    this.deleteBtn.visible = own('delete');
    this.replayBtn.visible = !!offers.replay;
    this.delTimeLb.visible = !!offers.life;
    const shown = [this.deleteBtn, this.findBtn, this.chatBtn, this.replayBtn].filter(({ visible }) => visible);
    // The bar below them, whose room the report takes if there is none.
    assign(this.gpBtn.parent ?? {}, { visible: shown.length > 0 });
    this.scContent.bottom = between(0, shown.length > 0 ? undefined : 0).bottom;
    for (const each of shown) each.width = [250, 250, 172, 128][shown.length - 1];
  }

  /** A header with the picture of its title, and below it what `build` makes each time it is opened. */
  protected addSection(title: string, build: () => Part, { isOpen = true, hasColumns = false, name = '' } = {}): void {
    const header = new MailReportDetailItemView({ stage: this.scrCont.children.length, lb: title }, !hasColumns);
    header.name = name || title;
    this.scrCont.add(new Fold(header, build, isOpen));
  }

  /** Both line-ups, and what each hero has done. */
  protected addArmies(fight: Lineups, isOwnAttack: boolean, areFeatsOpen = false): void {
    this.addSection('zb_font_bdqk_png', () => new MailReportDetailArmyView(fight, isOwnAttack));
    const addFeats = (name: 'army1' | 'army2', title: string) =>
      this.addSection(title, () => new MailReportDetailInfoView(fight, name, isOwnAttack), {
        name,
        isOpen: areFeatsOpen,
        hasColumns: true,
      });
    if (fight.offF?.length) addFeats('army1', 'zb_font_jgfsj_png');
    if (fight.defeF?.length) addFeats('army2', 'zb_font_fsfsj_png');
  }

  /** The room that few sections leave goes to the picture of the target. */
  protected fillHead(): void {
    this.fillsHead = true;
    this.growHead(0);
    const free = this.scContent.height - this.scrCont.height - 12;
    if (free >= 100) this.growHead(Math.min(free, 260));
  }

  override windowResized(): void {
    if (this.fillsHead) this.fillHead();
  }

  private growHead(by: number): void {
    this.headGp.height = 170 + by;
    this.wordsGp.top = 284 + by;
    this.scContent.top = 364 + by;
    assign(
      this.gpMine,
      by > 0 ? { left: 102, top: 8, width: 360, height: by + 20 } : { left: 12, top: 20, width: 140, height: 124 },
    );
    this.imgRes.width = by > 0 ? Math.min(240, by + 40) : 140;
    assign(
      this.targetLines,
      by > 0 ? { left: 115, top: by + 18, cross: 'center' } : { left: 160, top: 14, cross: 'start' },
    );
  }

  private dropSections(): void {
    for (const section of [...this.scrCont.children]) section.destroy();
  }

  protected onClickClose(): void {
    App.ViewManager.closeView(this);
  }
}
