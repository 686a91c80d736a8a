/*
 * Shows one ranking in a table, with the player's own place in the footer below. `open` settles
 * which ranking it is, draws what is already known and then asks for the current one;
 * `updateByModel` draws again from the ranking model. Closing discards the ranks through
 * `forgetRanks`.
 */
import { say } from '#common/tips/say.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { askForRanks, forgetRanks, ranking, sharePlace } from '#modules/chat/rank/ranking.ts';
import { shareButton } from '#modules/chat/rank/shareButton.ts';
import type { CentralPlainsController } from '../CentralPlainsController.ts';
import { ownPlaceTexts, rankingOf } from './ownPlace.ts';

const CentralPlainsRankContSkin = skin(
  { width: '100%', height: '100%' },
  label({ at: [42, 236, 556, 26], look: 'c s muted', text: tr(10810) }),
  rankTable('table', { onlyAtEnd: true, ...between(268) }),
  footer(
    84,
    label('rankLb', { at: [24, 12, 390, 30], look: 'night b' }),
    label('scoreLb', { at: [24, 42, 390, 28], look: 'night s muted' }),
    shareButton('shareBtn', {}),
  ),
);

/** One of the two rankings. */
export class CentralPlainsRankContView extends viewOf(CentralPlainsRankContSkin)<CentralPlainsController> {
  private type: RankIds = RankIds.CentralPlainsFeat;

  protected override childrenCreated(): void {
    // Reads `type` when it is called, so this one handler stays right after `open` has chosen the
    // other ranking.
    this.table.onMore = () => askForRanks(this.type);
    this.shareBtn.on('tap', this.share, this);
  }

  override open(tab: number): void {
    super.open();
    this.type = rankingOf(tab);
    this.table.rankType = this.type;
    // Comes after both assignments, because it takes the texts by `type` and fills a table that
    // must know its `rankType`.
    this.updateByModel();
    askForRanks(this.type);
  }

  override dataReloaded(): void {
    askForRanks(this.type);
  }

  override updateByModel(): void {
    [this.rankLb.text, this.scoreLb.markup] = ownPlaceTexts(this.type, ranking()?.getMyRank());
    this.table.show(ranking()?.getRankListDatas() ?? []);
  }

  private share(): void {
    const me = ranking()?.getMyRank();
    // A place of 0 or less counts as unranked, just like a missing entry: the player gets a
    // message and nothing is shared.
    if (!me || me.r <= 0) {
      say(20196);
      return;
    }
    sharePlace(this.shareBtn, this.type, me);
  }

  override close(): void {
    super.close();
    forgetRanks();
  }
}
