import { DateUtils } from '#common/time/DateUtils.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { MailItemSkin, rowGround } from './MailItemSkin.ts';

interface ReportTold {
  readonly picture: string;
  readonly isRead: boolean;
  /** Markup, like the line below it. */
  readonly title: string;
  readonly line: string;
  /** In milliseconds. */
  readonly time: number;
}

export const outcomePicture = (isWon: boolean): string => (isWon ? 'zb_font_sl_png' : 'zb_font_shibai_png');

/** A report in the list of any mode. A read one is muted. */
export abstract class ReportRow<Report> extends rowOf(MailItemSkin)<Report> {
  override touchEnabled = true;

  protected abstract tell(report: Report): ReportTold;

  protected override dataChanged(): void {
    const { picture, isRead, title, line, time } = this.tell(this.data);
    this.bgImg.source = rowGround(isRead);
    this.iconImg.source = picture;
    // Not grey: the emblem of a victory would look like that of a defeat.
    this.iconImg.alpha = isRead ? 0.55 : 1;
    this.titleLb.markup = title;
    this.lineLb.markup = line;
    this.timeLb.markup = App.tr(7489, DateUtils.formatByType(time));
    this.newImg.visible = !isRead;
    this.readImg.visible = isRead;
  }
}
