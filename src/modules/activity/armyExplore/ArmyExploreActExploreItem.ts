import { ItemConfig } from '#common/items/ItemConfig.ts';
import { getFrameByQuality } from '#common/items/qualityLooks.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ArmyExploreActRewardItem } from './ArmyExploreActRewardItem.ts';

const light = 'jxts_db_gx_1';
/** Milliseconds between the lights of two ruins: they gather speed and slow down again. */
const gaps = [120, 110, 100, 90, 80, ...Array<number>(10).fill(70), 80, 90, 100, 110, 120];
const delayOf = (place: number) => gaps.slice(0, place + 1).reduce((sum, gap) => sum + gap, 0);

const ArmyExploreActExploreItemSkin = skin(
  { width: 100, height: 100 },
  image('frameImg', { at: [2, 2, 96, 96] }),
  image('iconImg', { at: [14, 14, 72, 72] }),
  group('effGrp', { at: [0, 0, 100, 100], touchEnabled: false }),
);

/** A ruin, and the light that passes it. */
export class ArmyExploreActExploreItem extends rowOf(ArmyExploreActExploreItemSkin)<number> {
  /** Lights that were started, and those that have come since. */
  private wantTimes = 0;
  private trueTimes = 0;
  private canPlay = false;

  protected override childrenCreated(): void {
    this.on('tap', this.showPrizes, this).on('removed', this.stopAnimation, this);
  }

  protected override dataChanged(): void {
    const item = ItemConfig.getItemData(this.data);
    this.frameImg.source = getFrameByQuality(item?.quality);
    this.iconImg.source = ItemConfig.getItemIcon(this.data);
  }

  /** `isHit`: the scouts have searched it, and it goes on shining. Each start has a timer of its own. */
  playAnimation(isHit: boolean): void {
    this.stopAnimation();
    this.canPlay = true;
    this.wantTimes += 1;
    App.TimerManager.doTimer(delayOf(this.index), 1, () => this.shine(isHit), {});
  }

  private shine(isHit: boolean): void {
    this.trueTimes += 1;
    if (this.trueTimes < this.wantTimes) this.canPlay = false;
    else if (this.canPlay && this.onStage) this.show(isHit ? 'bf_2' : 'bf_1', 1, isHit);
  }

  private show(animation: string, count: number, staysLit = false): void {
    const onComplete = () => staysLit && this.canPlay && this.show('bf_3', -1);
    App.SkeletonUtils?.addUIEffect(this.effGrp, light, 50, 50, count, { animation, onComplete });
  }

  stopAnimation(): void {
    this.canPlay = false;
    App.SkeletonUtils?.removeEffect(this.effGrp, light);
  }

  private showPrizes(): void {
    const drop = modelOf(ControllerConst.ArmyExploreAct)?.actData?.dropOf(this.index + 1) ?? 0;
    App.ViewManager.open(ViewConst.RewardShowView, {
      title: App.tr(20159),
      topLab: App.tr(20157),
      render: ArmyExploreActRewardItem,
      renderData: [...ItemConfig.getDropById(drop)],
      renderSize: { width: 110, height: 162 },
    });
  }
}
