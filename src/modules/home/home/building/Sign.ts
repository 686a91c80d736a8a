import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { BuildBubbleLayerView } from './BuildBubbleLayerView.ts';
import { bubbleOf } from './bubbleOf.ts';
import { bubbleTapped } from './bubbleTapped.ts';

/** From the upper edge of a sign to the end of its tail. */
const tail = 88;

/** Over the roof: what can be collected or done. */
export class Sign {
  private bubble: BuildBubbleLayerView | undefined;
  private building: BuildVo | undefined;

  constructor(private readonly layer: Group) {}

  update(building: BuildVo): void {
    this.building = building;
    const wish = bubbleOf(building);
    if (!wish) {
      this.hide();
      return;
    }
    this.bubble ??= this.make();
    const { bubble } = this;
    bubble.visible = true;
    bubble.setCurData(...wish);
    const [x, y] = building.showData?.sign ?? [0, 0];
    assign(bubble, { x: x - bubble.width / 2, y: y - tail });
    this.point(true);
  }

  private make(): BuildBubbleLayerView {
    const bubble = assign(new BuildBubbleLayerView(), { inLayout: false });
    bubble.setClickedCallBack((kind) => this.building && bubbleTapped(kind, this.building));
    return this.layer.add(bubble);
  }

  private hide(): void {
    if (!this.bubble?.visible) return;
    this.point(false);
    this.bubble.hideBubbleSelf();
  }

  /** Lets the tutorial point at it, or no longer. */
  point(add: boolean): void {
    const { bubble, building } = this;
    if (!bubble?.visible || !building) return;
    App.NewGuideManager?.registeredBubbleUi(bubble, building, add, () => bubble.onItemClicked());
  }
}
