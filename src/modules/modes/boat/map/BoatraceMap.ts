import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { Plane } from '#engine/display/Plane.ts';
import type { Scroller } from '#engine/scroll/Scroller.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import type { Boat } from '../Boat.ts';
import { DragonBoatConfig } from '../DragonBoatConfig.ts';
import { DragonBoatConst } from '../DragonBoatConst.ts';
import type { BoatUpdate, Spot } from '../messages.ts';
import { type BoatLook, BoatraceBoat, inkSkill } from './BoatraceBoat.ts';
import { BoatraceMapBlock, blockSize, type TileSet } from './BoatraceMapBlock.ts';
import { BoatraceUseSkillView } from './BoatraceUseSkillView.ts';
import { BoatraceLight, BoatraceObstacle, BoatraceReward, BoatraceTag, rewardSide } from './floats.ts';

/** From the upper end of the river down. */
const strips: readonly TileSet[] = ['SET_405_420', 'SET_405_622', 'SET_405_458'];
/** How far before the start the lanterns hang: between the rankings and the lobby, on the smallest phone, too. */
const startLights = 225;

/** The river with all that is on it. It is larger than its screen, which looks at it through a scroller. */
export class BoatraceMap extends Group {
  private readonly gMap = this.add(new Group());
  private readonly gObject = this.add(new Plane());
  private readonly gBoats = this.add(new Plane());
  private readonly gOther = this.add(new Plane());
  private readonly useSkillPanel = this.gOther.add(new BoatraceUseSkillView());
  private maps: BoatraceMapBlock[] = [];
  private readonly rewards: BoatraceReward[] = [];
  /** Where the dumplings are. */
  private dumplings: readonly Spot[] = [];
  private readonly obstacles: BoatraceObstacle[] = [];
  private readonly boats = new Map<number, BoatraceBoat>();
  /** The boat that the view follows: the lord's own. */
  private lockTar: BoatraceBoat | undefined;
  /** The rival whom a skill shall hit. */
  private selectTar: BoatraceBoat | undefined;
  /** The dumpling under the lord's boat in the last frame. */
  private lastReward: BoatraceReward | undefined;

  constructor(private readonly camera: Scroller) {
    super();
    this.touchEnabled = true;
    this.on('tap', () => this.select(undefined));
    const { startPoint, finishPoint } = DragonBoatConfig;
    this.gObject.add(assign(new BoatraceLight(false), { x: startPoint.x, y: startPoint.y - startLights }));
    this.gObject.add(assign(new BoatraceLight(true), finishPoint));
    this.gOther.add(new BoatraceTag().pos(finishPoint.x, finishPoint.y));
    camera.add(this);
  }

  initUI(): void {
    App.TimerManager.doFrame(1, 0, this.onFrame, this);
  }

  close(): void {
    App.TimerManager.removeAll(this);
    this.select(undefined);
  }

  // ---- the river ----

  /** `river`: which piece of each strip. */
  setMap(river: readonly number[], barrels: readonly Spot[]): void {
    const { mapA, mapB, mapC } = DragonBoatConfig;
    for (const block of this.maps) block.destroy();
    let [width, height] = [0, 0];
    this.maps = strips.map((set, at) => {
      const block = this.gMap.add(assign(new BoatraceMapBlock(set), { x: 0, y: height }));
      block.setMapName([mapC, mapB, mapA][at]?.[river[at] ?? 0] ?? 0);
      const size = blockSize(set);
      [width, height] = [Math.max(width, size[0]), height + size[1]];
      return block;
    });
    this.width = width;
    this.height = height;
    placeAll(this.obstacles, barrels, () => this.gObject.add(new BoatraceObstacle()));
  }

  refresh(dumplings: readonly Spot[]): void {
    this.dumplings = dumplings;
    placeAll(this.rewards, dumplings, () => this.gObject.add(new BoatraceReward()));
  }

  // ---- where one looks ----

  /** Brings a place into the middle, as far as the river goes. */
  sceneTo(x: number, y: number): void {
    const { camera } = this;
    camera.jumpTo(x - camera.width / 2, y - camera.height / 2);
  }

  sceneLockTargetByTid(crew: number | undefined): void {
    this.lockTar = crew === undefined ? undefined : this.boats.get(crew);
  }

  // ---- boats ----

  getBoatByTid = (crew: number): BoatraceBoat | undefined => this.boats.get(crew);

  /** Boats that are not in the race any more go. `lookOf` gives the look of a new one; the lord's own lies below the others. */
  updateBoats(race: ReadonlyMap<number, Boat>, lookOf: (boat: Boat) => BoatLook): void {
    for (const [crew, boat] of this.boats) {
      if (race.has(crew)) continue;
      if (boat === this.selectTar) this.select(undefined);
      if (boat === this.lockTar) this.lockTar = undefined;
      this.boats.delete(crew);
      boat.destroy();
    }
    for (const [crew, info] of race) {
      const known = this.boats.get(crew);
      if (known) known.set(info);
      else {
        const look = lookOf(info);
        const boat = this.gBoats.add(new BoatraceBoat(), look === 0 ? 0 : undefined);
        this.boats.set(crew, boat);
        boat.set(info, look);
        for (const skill of info.activeSkills) boat.addEffect(skill);
      }
    }
  }

  select(boat: BoatraceBoat | undefined): void {
    this.selectTar = boat;
    this.useSkillPanel.show(boat?.getTid());
    if (boat) assign(this.useSkillPanel, { x: boat.x, y: boat.y });
  }

  /** What a change of the race does to the boats on the river. True: the lord's own got ink on its sail. */
  event(notice: Notice | undefined, detail?: unknown): boolean {
    const race = modelOf(ControllerConst.Boat);
    if (notice === DragonBoatConst.SELECT_BOAT) this.select(detail === this.selectTar ? undefined : (detail as never));
    if (notice === ProtoType.BOAT_USE_SKILL_RES && race?.skillInfo) {
      const { tid, sk } = race.skillInfo;
      this.boats.get(tid)?.addEffect(sk);
    }
    const { cb } = notice === ProtoType.BOAT_PUSH ? (detail as BoatUpdate) : {};
    const boat = cb && this.boats.get(cb.tid);
    if (!boat) return false;
    const skills = Object.keys(cb.fcds ?? {}).map(Number);
    for (const skill of skills) boat.addEffect(skill);
    return skills.includes(inkSkill) && race?.getMyBoat()?.tid === cb.tid;
  }

  // ---- every frame ----

  private onFrame(): void {
    for (const boat of this.boats.values()) boat.update();
    const { selectTar, lockTar, useSkillPanel } = this;
    if (selectTar) assign(useSkillPanel, { x: selectTar.x, y: selectTar.y });
    if (!lockTar) return;
    this.sceneTo(lockTar.x, lockTar.y);
    if (lockTar.getTid() === modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.id) this.testReward(lockTar);
  }

  /** Only the captain's client tells when his boat has come to a dumpling: once for each. */
  private testReward(boat: BoatraceBoat): void {
    const found = this.rewards.find((reward, at) => boat.isNear(this.dumplings[at], rewardSide) && reward.test(boat));
    if (found && found !== this.lastReward)
      App.ControllerManager.applyFunc(ControllerConst.Boat, DragonBoatConst.BOAT_RAWARD_REQ);
    this.lastReward = found;
  }
}

/** One part for each place: those that are there move, the others are made or go. */
function placeAll<Thing extends Part>(things: Thing[], places: readonly Spot[], make: () => Thing): void {
  for (const thing of things.splice(places.length)) thing.destroy();
  for (const [at, { x, y }] of places.entries()) {
    things[at] ??= make();
    assign<Part>(things[at], { x, y });
  }
}
