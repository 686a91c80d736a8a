import type { Nesting } from '#common/lists/finishWithin.ts';
import { button } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { WarOrderConfig } from '../WarOrderConfig.ts';
import { AwardsType, WarOrderAwardState, WarOrderConst } from '../WarOrderConst.ts';
import type { LevelAwards } from '../WarOrderVo.ts';
import { passAwards } from './nodes.ts';

const { CanGet, HasGet } = WarOrderAwardState;
/** Width of the rewards alone, and beside their button. */
const [wide, narrow] = [222, 116];

const WarOrderAwardItemSkin = skin(
  { width: 564, height: 100 },
  rowPanel({}),
  label('levelLb', { at: [8, 18, 84, 36], look: 'c b h' }),
  label('tipLb', { at: [4, 56, 92, 26], look: 'c x muted' }),
  passAwards('baseList', { at: [104, 12, wide, 84] }),
  button('baseBtn', { at: [228, 25, 96, 50], colour: 'jade', label: tr(1405), dot: true }),
  passAwards('lvList', { at: [334, 12, wide, 84] }),
  button('lvBtn', { at: [458, 25, 96, 50], colour: 'jade', label: tr(1405), dot: true }),
);

/** A level with its two rewards. */
export class WarOrderAwardItem extends rowOf(WarOrderAwardItemSkin)<LevelAwards> implements Nesting {
  protected override childrenCreated(): void {
    this.baseBtn.on('tap', () => this.claim(AwardsType.Base));
    this.lvBtn.on('tap', () => this.claim(AwardsType.lv));
  }

  protected override dataChanged(): void {
    const { level, baseAward, lvAward } = this.data;
    const { nextExp = 0, baseAward: free = [], lvAward: paid = [] } = WarOrderConfig.getLevelInfo(level) ?? {};
    this.levelLb.text = level;
    this.tipLb.text = baseAward === CanGet || baseAward === HasGet ? App.tr(20918) : App.tr(20919, nextExp);
    this.baseBtn.visible = baseAward === CanGet;
    this.baseList.width = baseAward === CanGet ? narrow : wide;
    this.baseList.show(free, baseAward === HasGet);
    this.lvBtn.visible = lvAward === CanGet;
    this.lvList.width = lvAward === CanGet ? narrow : wide;
    this.lvList.show(paid, lvAward === HasGet);
  }

  private claim(track: AwardsType): void {
    App.ControllerManager.applyFunc(ControllerConst.WarOrder, WarOrderConst.WARORDER_REQ, this.data.level, track);
  }

  scrollerFinish(): void {
    this.baseList.scrollerFinish();
    this.lvList.scrollerFinish();
  }
}
