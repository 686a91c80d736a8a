import { formatOwnPlace } from '#common/text/places.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { podium, showPodium } from '#modules/chat/rank/podium.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { sharePlace } from '#modules/chat/rank/ranking.ts';
import { shareButton } from '#modules/chat/rank/shareButton.ts';
import { ArenaConfig } from '../ArenaConfig.ts';
import { ArenaConst } from '../ArenaConst.ts';
import type { ArenaController } from '../ArenaController.ts';

const ArenaRankSkin = skin(
  { width: '100%', height: '100%' },
  podium({ top: 242, height: 292 }),
  rankTable('table', { rankType: RankIds.ARENA, ...between(546) }),
  footer(
    84,
    group(
      { at: [24, 10, 380, 34], flow: 'row', gap: 8, cross: 'center' },
      label('myRankLb', { height: 32, look: 'night b' }),
      image('luckyImg', { source: 'v1_img_xingyun_png', height: 28, visible: false }),
    ),
    label('countLb', { at: [24, 44, 380, 26], look: 'night s muted' }),
    shareButton('shareBtn', {}),
  ),
);

/** The ranking of the arena. */
export class ArenaRankView extends viewOf(ArenaRankSkin)<ArenaController> {
  protected override childrenCreated(): void {
    this.table.onMore = () => this.dataReloaded();
    this.shareBtn.on('tap', this.share, this);
  }

  override open(): void {
    super.open();
    this.countLb.text = App.tr(10434, ArenaConfig.getRankingRecordCount());
    this.dataReloaded();
    this.updateByModel();
  }

  override dataReloaded(): void {
    this.applyFunc(ArenaConst.ARENA_LOOK_RANK_REQ);
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const entries = model.getArenaRanks();
    this.myRankLb.text = formatOwnPlace(model.r);
    this.luckyImg.visible = model.getIsInLuckys(model.r);
    showPodium(this, entries);
    this.table.show(entries);
  }

  private share(): void {
    const { r } = this.controller.model;
    sharePlace(this.shareBtn, RankIds.ARENA, { r });
  }

  override close(): void {
    super.close();
    this.applyFunc(ArenaConst.clearArenaRanks);
  }
}
