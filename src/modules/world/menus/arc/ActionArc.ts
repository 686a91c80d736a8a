import type { Pair } from '#common/cells/pairs.ts';
import { fingerWaitsAt } from '#common/guide.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { preset, whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { WorldActionType } from '../../world/WorldEnums.ts';
import { WorldDotMenuBtn } from './WorldDotMenuBtn.ts';

/** Upper left corners of the buttons from left to right, by how many there are. */
export type ArcPlaces = Readonly<Record<number, readonly (readonly [x: number, y: number])[]>>;

// biome-ignore format: a line for each count
const usualPlaces: ArcPlaces = {
  1: [[112, -38]],
  2: [[-30, 66], [254, 66]],
  3: [[-34, 72], [112, -38], [258, 72]],
  4: [[-47, 116], [11, -11], [222, -11], [263, 116]],
  5: [[-48, 142], [-12, 20], [112, -38], [236, 20], [264, 143]],
};

const side = 316;

const ActionArcSkin = skin(
  { width: side, height: side },
  image('circleImg', { source: 'world_action_arc_png', ...whole }),
);

/** The actions round what lies in the middle of the screen. Its buttons are kept for the next menu. */
class ActionArc extends withSkin(Component, ActionArcSkin) {
  places = usualPlaces;
  onAction: ((action: WorldActionType) => void) | undefined;
  private readonly btnsPool: WorldDotMenuBtn[] = [];

  get buttons(): WorldDotMenuBtn[] {
    return this.btnsPool.filter(({ visible }) => visible);
  }

  /** The menu reports the taps of the tutorial's fingers itself. */
  show(actions: readonly WorldActionType[], scoutCost?: Pair): void {
    this.make();
    while (this.btnsPool.length < actions.length) this.btnsPool.push(this.newButton());
    this.circleImg.visible = actions.length > 0;
    for (const [at, button] of this.btnsPool.entries()) {
      const action: WorldActionType | undefined = actions[at];
      button.visible = action !== undefined;
      fingerWaitsAt(
        button.clickBtn,
        action === WorldActionType.occupy && 'worldmenu_occupy',
        action === WorldActionType.addSpeedPer50 && 'worldmenu_addspeed50_btn',
      );
      if (action === undefined) continue;
      [button.x, button.y] = this.places[actions.length][at];
      button.setBtnData(action, scoutCost);
    }
  }

  private newButton(): WorldDotMenuBtn {
    const button = this.add(new WorldDotMenuBtn());
    button.setClickedHandler((action) => this.onAction?.(action));
    return button;
  }
}

export const actionArc = preset(leaf<ActionArc>(ActionArc), { centerX: 0, centerY: 0, width: side, height: side });
