import { DateUtils } from '#common/time/DateUtils.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { LeagueUtil } from '../LeagueUtil.ts';
import type { LogRecord } from '../records/wire.ts';

const LeagueLogItemSkin = skin(
  { width: '100%', height: 62 },
  rowPanel({}),
  label('dateLb', { at: [0, 6, 130, 26], look: 'c s muted' }),
  label('timeLb', { at: [0, 30, 130, 26], look: 'c s muted' }),
  label('textLb', { left: 142, right: 8, centerY: 0, look: 's lines' }),
);

/** A line of the alliance's log. */
export class LeagueLogItem extends rowOf(LeagueLogItemSkin)<LogRecord> {
  protected override dataChanged(): void {
    this.dateLb.text = DateUtils.getFormatBySecond11(this.data.t);
    this.timeLb.text = DateUtils.getFormatBySecond10(this.data.t);
    this.textLb.textFlow = LeagueUtil.getLeagueLogCont(this.data);
  }
}
