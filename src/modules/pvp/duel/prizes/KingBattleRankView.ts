import { formatOwnPlace } from '#common/text/places.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { podium, showPodium } from '#modules/chat/rank/podium.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { askForRanks, forgetRanks, ranking, sharePlace } from '#modules/chat/rank/ranking.ts';
import { shareButton } from '#modules/chat/rank/shareButton.ts';
import type { KingBattleController } from '../KingBattleController.ts';

const KingBattleRankSkin = skin(
  { width: '100%', height: '100%' },
  podium({ top: 178, height: 292 }),
  label({ at: [42, 474, 556, 26], look: 'c s muted', text: tr(10717) }),
  rankTable('table', { rankType: RankIds.KingBattle, ...between(506) }),
  footer(
    84,
    label('myRankLb', { at: [24, 12, 380, 30], look: 'night b' }),
    label('winLb', { at: [24, 42, 380, 28], look: 'night s muted' }),
    shareButton('shareBtn', {}),
  ),
);

/** The ranking of the season. */
export class KingBattleRankView extends viewOf(KingBattleRankSkin)<KingBattleController> {
  protected override childrenCreated(): void {
    this.table.onMore = () => this.dataReloaded();
    this.shareBtn.on('tap', this.share, this);
  }

  override open(): void {
    super.open();
    this.dataReloaded();
    this.updateByModel();
  }

  override dataReloaded(): void {
    askForRanks(RankIds.KingBattle);
  }

  override updateByModel(): void {
    const { r, tw } = this.controller.model;
    this.myRankLb.text = formatOwnPlace(r);
    this.winLb.text = App.tr(10724, tw);
    const entries = ranking()?.getRankListDatas() ?? [];
    showPodium(this, entries);
    this.table.show(entries);
  }

  private share(): void {
    const me = ranking()?.ownRow;
    if (me) sharePlace(this.shareBtn, RankIds.KingBattle, me);
  }

  override close(): void {
    super.close();
    forgetRanks();
  }
}
