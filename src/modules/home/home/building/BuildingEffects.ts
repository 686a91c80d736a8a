import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { featureOf } from '#modules/build/build/features.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { beat } from '../beat.ts';

const [idle, wounded] = ['sg_sj_zsz3zlg_01', 'plix_yg_jztx_001'] as const;
/** From the middle of the ground: beside the roof, and over the beds. */
const places = { [idle]: [26, -50], [wounded]: [0, -20] } as const;

/** What moves over a building: nobody works there, or the wounded wait. */
export class BuildingEffects {
  /** A group shows one effect of each name, so each building has its own. */
  private group: Group | undefined;

  constructor(
    private readonly layer: Group,
    private readonly ground: readonly [x: number, y: number],
  ) {}

  update(building: BuildVo): void {
    const effect = building.isCreated && !building.isLock ? featureOf(building)?.effect : undefined;
    const name = effect?.shows(building) ? effect.name : undefined;
    this.set(idle, name === 'idle');
    this.set(wounded, name === 'wounded');
  }

  private set(name: keyof typeof places, shows: boolean): void {
    if (!shows) {
      if (this.group) App.SkeletonUtils?.removeEffect(this.group, name);
      return;
    }
    const [x, y] = this.ground;
    this.group ??= this.layer.add(assign(new Group(), { width: 0, height: 0, inLayout: false, x, y }));
    const [left, top] = places[name];
    App.SkeletonUtils?.addUIEffect(this.group, name, left, top, 0, { interval: beat });
  }
}
