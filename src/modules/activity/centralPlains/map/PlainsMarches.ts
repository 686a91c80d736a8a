import type { Plane } from '#engine/display/Plane.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { WorldArmyGroup } from '#modules/world/armies/WorldArmyGroup.ts';
import type { CentralPlainsArmyVo } from '../CentralPlainsArmyVo.ts';
import { CentralPlainsConfig } from '../CentralPlainsConfig.ts';
import { CentralPlainsArmyState, CentralPlainsCamp, CentralPlainsPoint } from '../CentralPlainsConst.ts';
import type { CentralPlainsModel } from '../CentralPlainsModel.ts';
import { places } from './places.ts';

/** Another army of a camp shows while no more than this many do; the player's own always show. */
const ARMY_NUM = 5;
const ofAllies = 'v1_img_lanjian_png';

/** The armies that march over the map. Each gets its figure once; from then on that moves by itself until it has arrived. */
export class PlainsMarches {
  private readonly own = new Map<string, WorldArmyGroup>();
  private readonly others = {
    [CentralPlainsCamp.red]: new Map<string, WorldArmyGroup>(),
    [CentralPlainsCamp.blue]: new Map<string, WorldArmyGroup>(),
  };

  constructor(
    private readonly ownLayer: Plane,
    private readonly layer: Plane,
  ) {}

  update(model: CentralPlainsModel): void {
    for (const army of Object.values(model.playerArmys)) this.show(model, army, this.own);
    for (const army of Object.values(model.as)) {
      if (army.hm || army.s !== CentralPlainsArmyState.walk) continue;
      const camp = army.c === CentralPlainsCamp.npc || !army.c ? undefined : this.others[army.c];
      if (camp && camp.size <= ARMY_NUM) this.show(model, army, camp);
    }
    this.tell(model);
  }

  private show(model: CentralPlainsModel, army: CentralPlainsArmyVo, group: Map<string, WorldArmyGroup>): void {
    const { uid, path, cd, c } = army;
    if (army.s !== CentralPlainsArmyState.walk || !path || group.has(uid)) return;
    const left = model.getCdByKey(cd, uid);
    const isFromBase = path.k === CentralPlainsPoint.home;
    const [from, to] = [places[isFromBase ? path.k + c : path.k], places[path.v]];
    // A march of the last battle, or one that has arrived without a word about it.
    if (left <= 0 || !from || !to) return;
    const figure = new WorldArmyGroup();
    const isOwn = group === this.own;
    group.set(uid, figure);
    figure.setTroopsTypes();
    figure.isBlue = c === CentralPlainsCamp.blue;
    const arrived = () => {
      figure.release();
      group.delete(uid);
    };
    const whole = Number(CentralPlainsConfig.getInitValue(isFromBase ? 'dispatch' : 'march'));
    const line = !isOwn && c === model.camp ? ofAllies : '';
    const layer = isOwn ? this.ownLayer : this.layer;
    figure.setData(layer, from, to, left * 1000, arrived, 1, isOwn || c === model.camp, line, whole);
  }

  /** Writes over the own armies how long they still need. */
  tell(model: CentralPlainsModel): void {
    for (const { uid, cd, hm = {} } of Object.values(model.playerArmys)) {
      const icon = HeroConfig.getInfo(Object.values(hm)[0]?.i ?? 0)?.icon;
      const lab = `${model.getCdByKey(cd, uid)}s`;
      this.own.get(uid)?.updateHeroHead({ lab, ...(icon && { icon }) });
    }
  }

  clear(): void {
    for (const group of [this.own, ...Object.values(this.others)]) {
      for (const figure of group.values()) figure.release();
      group.clear();
    }
  }
}
