import { formatOwnPlace } from '#common/text/places.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { ArenaConst } from '../ArenaConst.ts';
import type { ArenaController } from '../ArenaController.ts';

const ArenaLuckyRankSkin = skin(
  { width: '100%', height: '100%' },
  label({ at: [42, 240, 556, 40], look: 's muted', text: tr(10419) }),
  rankTable('table', { rankType: RankIds.ARENA, ...between(286) }),
  footer(
    84,
    group(
      { at: [24, 0, 500, 84], flow: 'row', gap: 8, cross: 'center' },
      label('myRankLb', { height: 32, look: 'night b' }),
      image('luckyImg', { source: 'v1_img_xingyun_png', height: 28, visible: false }),
    ),
  ),
);

/** Who holds today's lucky places. */
export class ArenaLuckyRankView extends viewOf(ArenaLuckyRankSkin)<ArenaController> {
  /** The places whose holders were asked for. */
  private today = '';

  override open(): void {
    super.open();
    this.dataReloaded();
    this.updateByModel();
  }

  private placesOfToday = (): string => this.controller.model.lucky.map(({ k }) => k).join();

  override dataReloaded(): void {
    this.today = this.placesOfToday();
    this.applyFunc(ArenaConst.ARENA_LOOK_LUCK_REQ);
  }

  override updateByModel(): void {
    const { model } = this.controller;
    // At midnight others are drawn.
    if (this.placesOfToday() !== this.today) this.dataReloaded();
    this.myRankLb.text = formatOwnPlace(model.r);
    this.luckyImg.visible = model.getIsInLuckys(model.r);
    this.table.show(model.getArenaLuckyRanks());
  }

  override close(): void {
    super.close();
    this.controller.model.clearLuckys();
  }
}
