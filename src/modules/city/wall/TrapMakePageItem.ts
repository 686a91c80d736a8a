import { assign } from '#engine/assign.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { CityWallUtil } from './CityWallUtil.ts';

const TrapMakePageSkin = skin(
  { width: '100%', height: '100%' },
  image('trapImg', { centerX: 0, bottom: 56, height: '52%' }),
  group(
    'lockGp',
    { centerX: 0, centerY: 40, width: 300, height: 56 },
    frame('ui/plate'),
    iconLabel('tipLb', { at: [10, 0, 280, 54], icon: 'icon/lock', iconSize: 32, align: 'center', look: 'lit b' }),
  ),
);

/** A kind of trap, large; while it is locked, with what unlocks it. */
export class TrapMakePageItem extends rowOf(TrapMakePageSkin)<{ readonly type: number }> {
  protected override dataChanged(): void {
    const { type } = this.data;
    const isLocked = CityWallUtil.getMakeTrapId(type) === 0;
    assign(this.trapImg, { source: CityWallUtil.getTrapImg(type), grey: isLocked });
    this.lockGp.visible = isLocked;
    this.tipLb.text = App.tr(3713, CityWallUtil.getTrapOf(type)?.walllv ?? 0);
  }
}
