import { BaseButton } from '#common/buttons/BaseButton.ts';
import type { Nesting } from '#common/lists/finishWithin.ts';
import { assign } from '#engine/assign.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { passOf } from '../passOf.ts';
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
  passAwards('lvList', { at: [334, 12, wide, 84] }),
);

/** A level with its two rewards. */
export class WarOrderAwardItem extends rowOf(WarOrderAwardItemSkin)<LevelAwards> implements Nesting {
  /** Only rows with something to claim have them. */
  private baseBtn: BaseButton | undefined;
  private lvBtn: BaseButton | undefined;

  protected override dataChanged(): void {
    const { level, baseAward, lvAward } = this.data;
    const { nextExp = 0, baseAward: free = [], lvAward: paid = [] } = WarOrderConfig.getLevelInfo(level) ?? {};
    this.levelLb.text = level;
    this.tipLb.text = passOf()?.isReached(level) ? App.tr(20918) : App.tr(20919, nextExp);
    if (baseAward === CanGet) this.baseBtn ??= this.newButton(AwardsType.Base, 228);
    if (this.baseBtn) this.baseBtn.visible = baseAward === CanGet;
    this.baseList.width = baseAward === CanGet ? narrow : wide;
    this.baseList.show(free, baseAward === HasGet);
    if (lvAward === CanGet) this.lvBtn ??= this.newButton(AwardsType.lv, 458);
    if (this.lvBtn) this.lvBtn.visible = lvAward === CanGet;
    this.lvList.width = lvAward === CanGet ? narrow : wide;
    this.lvList.show(paid, lvAward === HasGet);
  }

  private newButton(track: AwardsType, left: number): BaseButton {
    const looks = { left, top: 25, width: 96, height: 50, colour: 'jade', label: App.tr(1405), dot: true } as const;
    return this.add(assign(new BaseButton(), looks)).on('tap', () => this.claim(track));
  }

  private claim(track: AwardsType): void {
    App.ControllerManager.applyFunc(ControllerConst.WarOrder, WarOrderConst.WARORDER_REQ, this.data.level, track);
  }

  scrollerFinish(): void {
    this.baseList.scrollerFinish();
    this.lvList.scrollerFinish();
  }
}
