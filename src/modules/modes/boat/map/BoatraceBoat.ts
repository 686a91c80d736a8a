import { assign } from '#engine/assign.ts';
import { Plane } from '#engine/display/Plane.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Boat } from '../Boat.ts';
import { DragonBoatConfig } from '../DragonBoatConfig.ts';
import { DragonBoatConst } from '../DragonBoatConst.ts';
import type { Spot } from '../messages.ts';
import type { Polygon } from './sat.ts';

const plane = leaf(Plane);
/** The hull fits in, wherever it heads. */
const side = 180;
const center = { x: side / 2, y: side / 2 };

const BoatraceBoatSkin = skin(
  { width: side, height: side },
  plane('body', center),
  plane('gEffect', center),
  label('labName', { centerX: 0, top: -28, height: 26, look: 'c lit s b' }),
);

/** Boats of the lord's crew, of his server, and of others. */
export const BoatLook = { own: 0, friend: 1, other: 2 } as const;
export type BoatLook = (typeof BoatLook)[keyof typeof BoatLook];
const hulls = { [BoatLook.own]: 'bf_3', [BoatLook.friend]: 'bf_2', [BoatLook.other]: 'bf_1' } as const;
const hull = 'slz_mc_3scs_001';
/** From the middle of the hull's picture to its bow, which is the boat's place. */
const bow = 90;

/** What skills look like on a boat. Ink turns with the hull, the others don't. */
const clips: Readonly<Record<number, readonly [name: string, shift: number]>> = {
  1: ['zelt_czdh_hltx', 0],
  4: ['zelt_slz_xytx_sa', 0],
  5: ['lz_yuwang', -80],
};
export const inkSkill = 3;
const ink = 'slz_mc_cspzs_001';

const toRadians = (degrees: number): number => (degrees / 180) * Math.PI;

/** A boat on the river. Its place is its bow. */
export class BoatraceBoat extends withSkin(Component, BoatraceBoatSkin) {
  info: Boat | undefined;
  private imgType: BoatLook | undefined;
  private readonly effects = new Set<number>();
  /** Front corners, then those behind. */
  private readonly pl: readonly [Spot, Spot, Spot, Spot] = [
    { x: 0, y: 0 },
    { x: 0, y: 0 },
    { x: 0, y: 0 },
    { x: 0, y: 0 },
  ];

  constructor() {
    super();
    this.touchEnabled = true;
    this.on('tap', (event) => {
      event.stop();
      this.tapped();
    });
  }

  /** Chooses a rival for the skill that the lord's boat holds. */
  private tapped(): void {
    const race = modelOf(ControllerConst.Boat);
    const own = race?.getMyBoat();
    if (own && own !== this.info) race?.notify(DragonBoatConst.SELECT_BOAT, own.sk > 0 ? this : undefined);
  }

  getTid = (): number => this.info?.tid ?? 0;

  set(info: Boat, look?: BoatLook): void {
    this.make();
    this.info = info;
    if (look !== undefined) this.setBoatImage(look);
    this.body.rotation = info.ag - 90;
    const heading = toRadians(info.ag);
    this.anchorX = center.x + bow * Math.cos(heading);
    this.anchorY = center.y + bow * Math.sin(heading);
    this.labName.text = `${info.n} (${info.s}/3)`;
    this.update();
  }

  /** Called with every frame. */
  update(): void {
    const { info, effects } = this;
    if (!info) return;
    const { x, y } = info.place;
    this.x = x;
    this.y = y;
    for (const skill of effects) if (info.getSkillTime(skill) <= 0) this.removeEffect(skill);
  }

  setBoatImage(look: BoatLook): void {
    if (look === this.imgType) return;
    this.imgType = look;
    App.SkeletonUtils?.removeEffect(this.body, hull);
    App.SkeletonUtils?.addUIEffect(this.body, hull, 0, 0, -1, { animation: hulls[look], index: 0 });
  }

  /** Begins anew if it is there already. */
  addEffect(skill: number): void {
    this.removeEffect(skill);
    const [clip, shift = 0] = clips[skill] ?? [];
    if (clip) App.MCUtils?.addUIEffect(this.gEffect, clip, shift, shift);
    else if (skill === inkSkill) App.SkeletonUtils?.addUIEffect(this.body, ink, 0, 0);
    else return;
    this.effects.add(skill);
  }

  removeEffect(skill: number): void {
    if (!this.effects.delete(skill)) return;
    const [clip] = clips[skill] ?? [];
    if (clip) App.MCUtils?.removeEffect(this.gEffect, clip);
    else App.SkeletonUtils?.removeEffect(this.body, ink);
  }

  /** Whether the hull can touch a square with that upper left corner: most are far away, and this is asked in every frame. */
  isNear(corner: Spot | undefined, side: number): boolean {
    const { place } = this.info ?? {};
    if (!corner || !place) return false;
    const [width = 0, length = 0] = DragonBoatConfig.boatVolume;
    const reach = width + length;
    const isBeside = (at: number, from: number) => at >= from - reach && at <= from + side + reach;
    return isBeside(place.x, corner.x) && isBeside(place.y, corner.y);
  }

  /** The hull as it lies on the river now. */
  getRect(): Polygon {
    const [width = 0, length = 0] = DragonBoatConfig.boatVolume;
    const heading = toRadians(this.info?.ag ?? 0);
    const [ahead, beside] = [
      { x: Math.cos(heading), y: Math.sin(heading) },
      { x: Math.sin(heading) * (width / 2), y: -Math.cos(heading) * (width / 2) },
    ];
    const { x, y } = this.info?.place ?? { x: 0, y: 0 };
    const [a, b, behindB, behindA] = this.pl;
    assign(a, { x: x - beside.x, y: y - beside.y });
    assign(b, { x: x + beside.x, y: y + beside.y });
    assign(behindB, { x: b.x - length * ahead.x, y: b.y - length * ahead.y });
    assign(behindA, { x: a.x - length * ahead.x, y: a.y - length * ahead.y });
    return this.pl;
  }
}
