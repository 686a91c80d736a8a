import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import { featureOf } from '#modules/build/build/features.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { BuildActionLayerView } from '../ring/BuildActionLayerView.ts';
import { hasFreeStudy } from './bubbleOf.ts';
import { finishBuilding, finishStudy } from './bubbleTapped.ts';

/** What a tap on the building fetches or finishes at once, instead of asking what the player wants. */
function quickActionOf(building: BuildVo): ((building: BuildVo) => unknown) | undefined {
  if (building.getHasFreeSpeedUpBubble()) return finishBuilding;
  return featureOf(building)?.signs?.find((sign) => sign.isQuick?.(building) && sign.isDue(building))?.tapped;
}

/** The buttons round a building that the player has tapped. */
export class ActionRing {
  private ring: BuildActionLayerView | undefined;

  /** The ring's light lies at the bottom of `buildings`, so that it pales neither a building nor its name. */
  constructor(
    private readonly layer: Group,
    private readonly buildings: Group,
  ) {}

  /** The part of the map that it takes; nothing while it is hidden. */
  get box(): Rect | undefined {
    const { ring } = this;
    return ring?.visible ? { x: ring.x, y: ring.y, width: ring.width, height: ring.height } : undefined;
  }

  /** What its buttons hide. */
  get buttonsBox(): Rect | undefined {
    return this.ring?.visible ? this.ring.buttonsBox : undefined;
  }

  show(building: BuildVo): void {
    const action = quickActionOf(building);
    if (action) {
      action(building);
      return;
    }
    if (building.id === BuildId.TECHNOLOGY && hasFreeStudy()) finishStudy();
    const buttons = building.getBuildActionBtns();
    if (!buttons?.length) return;
    this.ring ??= this.layer.add(assign(new BuildActionLayerView(), { inLayout: false }));
    const { ring } = this;
    this.buildings.add(ring.getYuanImg(), 0);
    const { actionLayerX: x = 0, actionLayerY: y = 0 } = building.showData ?? {};
    ring.setWhichLocal(building.location);
    assign(ring, { x, y });
    // First hidden, so that it opens anew.
    ring.setVisibleState(false);
    ring.setCurData(building, buttons);
    ring.setVisibleState(true);
  }

  /** On an empty plot: puts up a finger at the button that builds there. */
  pointAtLast(): void {
    const button = this.ring?.visible && this.ring.lastButton;
    if (button) App.NewGuideManager?.setFingerInUi(button, true);
  }

  /** The building has changed: other buttons may fit it now. They are there at once, for a finger that is on its way. */
  refresh(building: BuildVo): void {
    if (!this.ring?.isBuildActionVisible(building.location)) return;
    const buttons = building.getBuildActionBtns();
    if (!buttons?.length) return;
    this.ring.setCurData(building, buttons);
    this.ring.showAtOnce();
  }

  /** False: it was hidden already. */
  hide(): boolean {
    if (!this.ring?.visible) return false;
    this.ring.setVisibleState(false);
    return true;
  }
}
