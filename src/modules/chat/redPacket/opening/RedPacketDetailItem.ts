/*
 * Draws one row of a packet's detail from a `GrabEntry`, whose marks for the own and the best
 * share the model has already worked out.
 */
import { DateUtils } from '#common/time/DateUtils.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { lordRowSkin } from '../../lordRows/lordRow.ts';
import type { GrabEntry } from '../RedPacketModel.ts';

/**
 * The crown is part of the skin of all rows and gets shown or hidden by the data.
 */
const RedPacketDetailItemSkin = lordRowSkin(
  label('goldLb', { right: 16, top: 14, width: 150, height: 30, look: 'r b' }),
  iconLabel('bestLb', {
    right: 16,
    top: 48,
    height: 28,
    icon: 'icon/crown',
    iconSize: 26,
    look: 's good b',
    text: tr(1840),
  }),
);

/** Who has grabbed a share, when, and how much. */
export class RedPacketDetailItem extends rowOf(RedPacketDetailItemSkin)<GrabEntry> {
  /**
   * Sets all parts in both directions, the crown and the background too, so that a row given other
   * data keeps nothing of the former entry.
   */
  protected override dataChanged(): void {
    const { i, n, t, gold, isSelf, isBest } = this.data;
    this.bgImg.source = isSelf ? 'ui/panel-chosen' : 'ui/panel-light';
    this.head.setInfoData(i);
    this.nameLb.text = App.tr(isSelf ? 1841 : 1842, n);
    this.lineLb.text = App.tr(1842, DateUtils.formatByType(t, 6));
    this.goldLb.text = App.tr(1843, gold);
    this.bestLb.visible = isBest;
  }
}
