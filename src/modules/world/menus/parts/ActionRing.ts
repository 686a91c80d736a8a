import type { Pair } from '#common/cells/pairs.ts';
import { fingerWaitsAt } from '#common/guide.ts';
import { letRest } from '#engine/input/rest.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { WorldActionType } from '../../world/WorldEnums.ts';
import { WorldDotMenuBtn } from './WorldDotMenuBtn.ts';

/**
 * Middles of the medals from left to right, seen from what they stand round, by how many there are. Further out the signs at the
 * right would cover the last one, and the plates of armies at the left the first ones. A price fits below each, above or
 * beside the time over an army's head.
 */
// biome-ignore format: a line for each count
const places: Readonly<Record<number, readonly (readonly [x: number, y: number])[]>> = {
  1: [[0, -226]],
  2: [[-174, -72], [174, -72]],
  3: [[-174, -72], [0, -238], [174, -72]],
  4: [[-174, -72], [-66, -196], [66, -196], [174, -72]],
  5: [[-174, -50], [-66, -204], [17, -300], [100, -204], [174, -50]],
};
const radius = 50;

/** The actions round what lies in the middle of the screen. Its buttons are kept for the next menu. */
class ActionRing extends withSkin(Component, skin({ width: 0, height: 0 })) {
  onAction: ((action: WorldActionType) => void) | undefined;
  private readonly btnsPool: WorldDotMenuBtn[] = [];

  get buttons(): WorldDotMenuBtn[] {
    return this.btnsPool.filter(({ visible }) => visible);
  }

  /** The menu reports the taps of the tutorial's fingers itself. */
  show(actions: readonly WorldActionType[], scoutCost?: Pair): void {
    this.make();
    const before = this.buttons.map(({ deed }) => deed);
    while (this.btnsPool.length < actions.length) this.btnsPool.push(this.newButton());
    const spots = places[actions.length];
    for (const [at, button] of this.btnsPool.entries()) {
      const action: WorldActionType | undefined = actions[at];
      button.visible = action !== undefined;
      fingerWaitsAt(
        button.clickBtn,
        action === WorldActionType.occupy && 'worldmenu_occupy',
        action === WorldActionType.addSpeedPer50 && 'worldmenu_addspeed50_btn',
      );
      const spot = spots?.[at];
      if (action === undefined || !spot) continue;
      const [x, y] = spot;
      [button.x, button.y] = [x - radius, y - radius];
      button.setBtnData(action, scoutCost);
    }
    // A march has turned round, say, or the last order is used up: a finger on its way to something else would pay.
    if (actions.length > 0 && before.some((deed, at) => deed !== this.buttons[at]?.deed)) letRest(this);
  }

  private newButton(): WorldDotMenuBtn {
    const button = this.add(new WorldDotMenuBtn());
    button.setClickedHandler((action) => this.onAction?.(action));
    return button;
  }
}

export const actionRing = preset(leaf<ActionRing>(ActionRing), { centerX: 0, centerY: 0, width: 0, height: 0 });
