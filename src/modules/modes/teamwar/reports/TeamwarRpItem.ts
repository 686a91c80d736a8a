import { App } from '#framework/App.ts';
import { outcomePicture, ReportRow } from '#modules/mail/fights/ReportRow.ts';
import { TeamwarConfig } from '../TeamwarConfig.ts';
import type { TeamwarReportVo } from '../TeamwarReportVo.ts';

/** Victory and defeat, before and after it was read. */
const unreadTitles = { victory: 7827, defeat: 7828 };
const readTitles = { victory: 7862, defeat: 7863 };

/** A team battle. */
export class TeamwarRpItem extends ReportRow<TeamwarReportVo> {
  protected tell({ win, read, tid = 0, rps }: TeamwarReportVo) {
    const titles = read ? readTitles : unreadTitles;
    return {
      picture: outcomePicture(!!win),
      isRead: !!read,
      title: App.tr(win ? titles.victory : titles.defeat),
      line: TeamwarConfig.getConfVo(tid)?.name ?? '',
      time: rps?.getSendTime() ?? 0,
    };
  }
}
