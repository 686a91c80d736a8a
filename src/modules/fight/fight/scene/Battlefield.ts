import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import type { Rect } from '#framework/kit/MathUtils.ts';
import type { FightHero } from '../actor/FightHero.ts';
import { Clips } from '../effects/Clips.ts';
import { FightAction } from '../effects/FightAction.ts';
import type { FightSkill } from '../effects/FightSkill.ts';
import type { FightSubSkill } from '../effects/FightSubSkill.ts';
import { Floating } from '../effects/Floating.ts';
import { roomOn } from '../effects/inSight.ts';
import { FightAnimType, type FightInfluence } from '../FightConst.ts';
import { Armies } from '../field/Armies.ts';
import { Pauses } from './Pauses.ts';
import { Shake } from './Shake.ts';

type LayerName =
  'shake' | 'shadow' | 'obj' | 'head' | 'buff' | 'skill' | 'black' | 'hp' | 'state' | 'flyText' | 'angerText';
/** The parts of the scene's layout in which a battle is shown. */
export type Layers = { readonly [Name in LayerName as `${Name}Group`]: Group } & {
  readonly blackRect: Part;
  readonly fieldGrp: Group;
};

const layerNames = {
  [FightAnimType.OBJ]: 'objGroup',
  [FightAnimType.BLACK]: 'blackGroup',
  [FightAnimType.BUFF]: 'buffGroup',
  [FightAnimType.SKILL]: 'skillGroup',
} as const;

/** Further than anything stands from the field's corner. */
const far = 10_000;

/** The fallen lie behind all who live; among equals, who stands further down the screen is in front. */
const depthOf = (part: Part & { readonly alive?: boolean }): number => part.y - (part.alive === false ? far : 0);

/** All that is on the field during one battle, and what its units ask of it. `Playback` moves it. */
export abstract class Battlefield {
  readonly armies = new Armies<FightHero>();
  readonly skills = new Set<FightSkill>();
  readonly subSkills = new Set<FightSubSkill>();
  readonly clips = new Clips();
  readonly pauses: Pauses = new Pauses(this);
  readonly floating: Floating;
  readonly shake: Shake;
  speedRate = 1;
  /** Set when somebody has moved, fallen or risen. */
  isSortWanted = true;
  /** Set when somebody has fallen or risen, so that targets have changed. */
  isRelateUpdate = true;
  protected readonly tweener = new FightAction();

  constructor(readonly layers: Layers) {
    const { flyTextGroup, angerTextGroup, fieldGrp } = layers;
    const room = () => roomOn(flyTextGroup, fieldGrp);
    this.floating = new Floating(this.tweener, flyTextGroup, angerTextGroup, () => this.faces, room);
    this.shake = new Shake(this.tweener, layers.shakeGroup);
  }

  abstract get isBossFight(): boolean;
  /** A side has lost or regained troops. */
  abstract updateGameHp(side: FightInfluence, change: number): void;
  /** A unit begins its anger skill. */
  abstract playAngerSkillEffect(caster: FightHero, skill: number): void;

  layerOf(kind: FightAnimType): Group {
    return this.layers[layerNames[kind]];
  }

  setSpeedRate(rate: number): void {
    this.speedRate = rate;
    this.clips.changeSpeedRate(rate);
    for (const unit of this.armies.all) unit.changeSpeedRate(rate);
  }

  /** Where the faces of all who live are. */
  private get faces(): readonly Rect[] {
    return this.armies.all.flatMap((unit) => (unit.alive ? unit.faceRect : []));
  }

  /** Figures and gauges, in depth and beside each other. */
  sort(): void {
    const { objGroup, headGroup, buffGroup, stateGroup, fieldGrp } = this.layers;
    this.isSortWanted = false;
    for (const layer of [objGroup, headGroup, buffGroup, stateGroup]) layer.sortByDepth(depthOf);
    const [left, right] = roomOn(stateGroup, fieldGrp);
    // What lies beside the screen is closed to panels, as faces are.
    const beside = [left.x - far, right.x].map((x) => ({ x, y: -far, width: far, height: 2 * far }));
    const closed = [...this.faces, ...beside];
    const panels: Rect[] = [];
    for (const { gauges } of this.armies.all) panels.push(...gauges.clearPanel(closed, panels));
  }

  /** Leaves the layers empty. */
  cleanAllObj(): void {
    this.layers.blackRect.visible = false;
    this.shake.stop();
    this.tweener.dispose();
    for (const unit of this.armies.all) unit.release();
    this.floating.dispose();
    this.clips.dispose();
  }
}
