import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import type { CampVo } from '#modules/build/camp/CampVo.ts';
import type { HospitalVo } from '#modules/build/hospital/HospitalVo.ts';
import type { ProductionVo } from '#modules/city/production/ProductionVo.ts';
import { CityWallUtil } from '#modules/city/wall/CityWallUtil.ts';

const [idle, wounded] = ['sg_sj_zsz3zlg_01', 'plix_yg_jztx_001'] as const;
/** They play all the time, so they are not drawn anew in every frame. */
const interval = 50;
/** From the middle of the ground: beside the roof, and over the beds. */
const places = { [idle]: [26, -50], [wounded]: [0, -20] } as const;

const isIdleCamp = (camp: BuildVo): boolean => !!(camp as CampVo).getFreeTeams(2)?.length;

/** Whether a building could work and does not. */
const idleness: Readonly<Record<number, (building: BuildVo) => boolean>> = {
  [BuildId.INFANTRY]: isIdleCamp,
  [BuildId.SOWAR]: isIdleCamp,
  [BuildId.ARCHER]: isIdleCamp,
  [BuildId.SCHEMER]: isIdleCamp,
  [BuildId.TECHNOLOGY]: () => modelOf(ControllerConst.Tnoly)?.isResearching() === false,
  [BuildId.SMELTERY]: (workshop) => (workshop as ProductionVo).getFreeProduceTeamNum() > 0,
  [BuildId.CITYWALL]: () => {
    const wall = CityWallUtil.getCwvo();
    return !!wall && !wall.getHasTrapMaking() && wall.getHasTrapSpace();
  },
};

/** What moves over a building: nobody works there, or the wounded wait. */
export class BuildingEffects {
  /** A group shows one effect of each name, so each building has its own. */
  private group: Group | undefined;

  constructor(
    private readonly layer: Group,
    private readonly ground: readonly [x: number, y: number],
  ) {}

  update(building: BuildVo): void {
    const { id, isCreated, isLock } = building;
    const works = isCreated && !isLock;
    this.set(idle, works && !!idleness[id]?.(building));
    this.set(wounded, works && id === BuildId.HOSPITAL && (building as HospitalVo).isShowEffect());
  }

  private set(name: keyof typeof places, shows: boolean): void {
    if (!shows) {
      if (this.group) App.SkeletonUtils?.removeEffect(this.group, name);
      return;
    }
    const [x, y] = this.ground;
    this.group ??= this.layer.add(assign(new Group(), { width: 0, height: 0, inLayout: false, x, y }));
    const [left, top] = places[name];
    App.SkeletonUtils?.addUIEffect(this.group, name, left, top, 0, { interval });
  }
}
