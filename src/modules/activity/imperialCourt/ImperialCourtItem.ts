import { avatarIcon } from '#common/heads/nodes.ts';
import { clockTime } from '#common/time/durations.ts';
import { rowBar, rowButton, rowDone, rowPanel, rowTitle } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { jumpToTile } from '#modules/world/world/askWorld.ts';
import { ImperialCourtConfig } from './ImperialCourtConfig.ts';
import type { WantedMan } from './ImperialCourtVo.ts';

const ImperialCourtItemSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  avatarIcon('icon', { at: [12, 12, 72, 72] }),
  rowTitle('nameLb', {}),
  label('timeLb', { at: [96, 34, 320, 24], look: 's muted' }),
  rowBar('trpBar', { colour: 'red' }),
  rowButton('goBtn', { label: tr(1743) }),
  rowDone('killedLb', { text: tr('已抓获') }),
);

/** By type; also the colours of the qualities. */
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
    this.timeLb.text = App.tr(3572, clockTime(Math.ceil(time)));
    Object.assign(this.trpBar, { maximum: ztrp, value: trp, label: `${Math.ceil((trp / ztrp) * 100)}%` });
    this.goBtn.visible = trp > 0;
    this.killedLb.visible = trp <= 0;
  }
}
