import { formatOwnPlace } from '#common/text/places.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { ModeRankView } from '../../widgets/ModeRankView.ts';

const rankingHelp = 29;

/** Who has come farthest in the maze. */
export class MazeRankView extends ModeRankView {
  protected readonly rankType = RankIds.Maze;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tipsLabel.markup = TipsConfig.getHelpContent(rankingHelp) ?? '';
  }

  protected showOwn(me: RankVo | undefined): void {
    this.myRankLabel.text = formatOwnPlace(me?.r);
    this.myPassLabel.text = App.tr(6023, modelOf(ControllerConst.Maze)?.pass ?? 0);
  }
}
