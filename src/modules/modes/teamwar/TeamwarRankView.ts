import { App } from '#framework/App.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { ModeRankView } from '../widgets/ModeRankView.ts';

/** Who has won most with his teams. */
export class TeamwarRankView extends ModeRankView {
  protected readonly rankType = RankIds.Teamwar;

  protected showOwn(me: RankVo | undefined): void {
    this.myRankLabel.text = me?.r ? App.tr(6019, me.r) : App.tr(4209);
    this.myPassLabel.text = App.tr(20938, Number(me?.tw ?? 0));
  }
}
