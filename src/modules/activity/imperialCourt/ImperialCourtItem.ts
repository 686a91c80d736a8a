import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import { rowDone } from '#engine/layout/furniture/lists.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { jumpToTile } from '#modules/world/world/askWorld.ts';
import { foeRow } from '../hunts/foeRow.ts';
import { ImperialCourtConfig } from './ImperialCourtConfig.ts';
import type { WantedMan } from './ImperialCourtVo.ts';

const ImperialCourtItemSkin = foeRow(rowDone('killedLb', { text: tr('已抓获') }));

/** Colours of the wanted men by type; also those of the qualities. */
const colours = { 1: '#2d80a7', 2: '#8f4fb5', 3: '#d8752c' };

/** A wanted man. */
export class ImperialCourtItem extends rowOf(ImperialCourtItemSkin)<WantedMan> {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', () => jumpToTile(this.data.x, this.data.y, ViewDotType.imperialCourt));
  }

  protected override dataChanged(): void {
    const { rTid, trp, ztrp, time } = this.data;
    const row = ImperialCourtConfig.getNpc(rTid);
    if (!row) return;
    this.icon.setNpcIconByNpcID(row.group);
    this.nameLb.text = App.tr(3815, row.name, row.level);
    this.nameLb.colour = colours[row.type];
    this.timeLb.text = App.tr(3572, DateUtils.formatByType(1000 * time, 1));
    assign(this.trpBar, { maximum: ztrp, value: trp, label: `${Math.ceil((trp / ztrp) * 100)}%` });
    this.goBtn.visible = trp > 0;
    this.killedLb.visible = trp <= 0;
  }
}
