import { formatOwnPlace } from '#common/text/places.ts';
import { App } from '#framework/App.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { ModeRankView } from '../widgets/ModeRankView.ts';

/** Who has won most with his teams. */
export class TeamwarRankView extends ModeRankView {
  protected readonly rankType = RankIds.Teamwar;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // There is no hint below them.
    this.myRankLabel.top = this.myPassLabel.top = 33;
  }

  protected showOwn(me: RankVo | undefined): void {
    this.myRankLabel.text = formatOwnPlace(me?.r);
    this.myPassLabel.text = me ? App.tr(20938, Number(me.tw ?? 0)) : '';
  }
}
