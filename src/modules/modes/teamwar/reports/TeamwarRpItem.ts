import { App } from '#framework/App.ts';
import { outcomePicture, ReportRow } from '#modules/mail/fights/ReportRow.ts';
import { TeamwarConfig } from '../TeamwarConfig.ts';
import type { TeamwarReportVo } from '../TeamwarReportVo.ts';

/** Victory and defeat, before and after it was read. */
const unreadTitles = [7828, 7827] as const;
const readTitles = [7863, 7862] as const;

/** A team battle. */
export class TeamwarRpItem extends ReportRow<TeamwarReportVo> {
  protected tell({ win, read, tid = 0, rps }: TeamwarReportVo) {
    const titles = read ? readTitles : unreadTitles;
    return {
      picture: outcomePicture(!!win),
      isRead: !!read,
      title: App.tr(titles[Number(!!win)]),
      line: TeamwarConfig.getConfVo(tid)?.name ?? '',
      time: rps?.getSendTime() ?? 0,
    };
  }
}
