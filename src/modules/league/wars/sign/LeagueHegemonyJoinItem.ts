import { textColumns } from '#common/lists/TextColumns.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { LeagueHLeagueVo } from '../../hegemony/messages.ts';

const LeagueHegemonyJoinItemSkin = skin(
  { width: '100%', height: 56 },
  rowPanel({}),
  textColumns('values', { left: 4, right: 4, top: 0, bottom: 0 }),
);

/** `lineOf` writes it. */
interface Line {
  readonly texts: readonly string[];
  readonly shares: readonly number[];
  readonly league?: LeagueHLeagueVo;
}

/** An alliance that has signed up, or a lord of one. */
export class LeagueHegemonyJoinItem extends rowOf(LeagueHegemonyJoinItemSkin)<Line> {
  protected override dataChanged(): void {
    this.values.fill(this.data.texts, this.data.shares);
  }
}
