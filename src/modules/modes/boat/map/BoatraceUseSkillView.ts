/*
 * Shows a small popup with one button at a chosen boat and turns a tap on that button into a skill
 * request. BoatraceMap calls show with a crew's id, or with undefined to hide the panel, and moves
 * the panel along with the boat every frame. The id kept by show is the one that use sends later.
 */
import { button } from '#common/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { DragonBoatConfig } from '../DragonBoatConfig.ts';
import { DragonBoatConst } from '../DragonBoatConst.ts';

const BoatraceUseSkillSkin = skin(
  { width: 168, height: 76 },
  frame('ui/popup'),
  button('btnUse', { at: [10, 10, 148, 56], colour: 'red', label: tr(3207) }),
);

/** Stands over the rival whom the lord has chosen, and sends him the skill. */
export class BoatraceUseSkillView extends withSkin(Component, BoatraceUseSkillSkin) {
  private tid: number | undefined;

  constructor() {
    super();
    // Half the width of 168 centres the panel on the boat's x. With a height of 76, an anchor of
    // 112 leaves its lower edge 36 above the boat's y.
    this.anchorX = 84;
    this.anchorY = 112;
    this.visible = false;
    this.touchEnabled = true;
    // The river below would take the choice back.
    this.on('tap', (event) => event.stop());
  }

  protected override childrenCreated(): void {
    this.btnUse.on('tap', this.use, this);
  }

  show(crew: number | undefined): void {
    this.tid = crew;
    this.visible = crew !== undefined;
    if (!this.visible) return;
    // The button is reached only after make, and a hidden panel returns before it, so nothing is
    // built until a first boat is chosen.
    this.make();
    // The icon is that of the skill the lord's own boat holds, not of the rival's. Without a boat
    // or a skill it falls back to entry 0, and without such an entry to no icon.
    this.btnUse.icon = DragonBoatConfig.skill[modelOf(ControllerConst.Boat)?.getMyBoat()?.sk ?? 0]?.icon ?? '';
  }

  private use(): void {
    const race = modelOf(ControllerConst.Boat);
    const own = race?.getMyBoat();
    // Compares with undefined, so that a crew id of 0 would still count as a choice.
    if (!race || !own || this.tid === undefined) return;
    // BoatraceMap.event reads this when BOAT_USE_SKILL_RES comes, to put the effect on the right
    // boat, so it has to be set before the request goes out.
    race.skillInfo = { tid: this.tid, sk: own.sk };
    App.ControllerManager.applyFunc(ControllerConst.Boat, DragonBoatConst.BOAT_USE_SKILL_REQ, this.tid);
    // Sent without a boat, which BoatraceMap.event takes as no choice, and so the panel closes.
    race.notify(DragonBoatConst.SELECT_BOAT);
  }
}
