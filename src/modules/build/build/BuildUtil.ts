import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { BuildConfig } from './BuildConfig.ts';
import { cityPlan } from './cityPlan.ts';
import { modelOfCity } from './records/modelOfCity.ts';
import { getBuildShowDataByCell } from './showData.ts';

/** For each resource the building that yields it, and its picture. */
const sources: Readonly<Record<number, readonly [building: number, picture: string | undefined]>> = {
  [ResourceConst.WOOD]: [BuildId.WOOD, cityPlan.resources.WOOD],
  [ResourceConst.STONE]: [BuildId.ROCK, cityPlan.resources.ROCK],
  [ResourceConst.IRON]: [BuildId.IRON, cityPlan.resources.IRON],
  [ResourceConst.FOOD]: [BuildId.FARM, cityPlan.resources.FARM],
  [ResourceConst.SILVER]: [BuildId.GEM, cityPlan.places.GEM?.picture],
};

/** Small questions about the city's buildings. */
export const BuildUtil = {
  getBuildShowDataByCell,

  getWallLvl: (): number => modelOfCity().getBuildNowLv(BuildId.CITYWALL),

  getBuildIdByRes: (resource: number): number | undefined => sources[resource]?.[0],
  getBuildImgPathByRes: (resource: number): string | undefined => sources[resource]?.[1]?.replace('{look}', '3'),

  /** How many heroes the infirmary can bring back. */
  getReliveLimit: (): number =>
    BuildConfig.getBuildDataByLv(modelOfCity().getBuildNowLv(BuildId.HOSPITAL))?.relivenum ?? 0,

  /** Lets the ground of an empty place shine. Gives the pictures that do it, for whoever takes them away again. */
  spaceImgPlayAction(
    plate: Image,
    width: number,
    height: number,
    source: string,
    holder: Group,
    isSteady = false,
  ): Image[] {
    const shine = (index: number) => {
      const image = new Image(source);
      assign(image, { width, height, anchorX: '50%', anchorY: '50%', touchEnabled: false, alpha: 0 });
      assign(image, { glowing: true, x: plate.x + width / 2, y: plate.y + height / 2 });
      return holder.add(image, index);
    };
    const glow = shine(holder.indexOf(plate) + 1);
    Tween.get(glow, { loop: true }).to({ alpha: 0.25 }, 700).to({ alpha: 0 }, 700);
    if (isSteady) return [glow];
    const wave = shine(holder.indexOf(plate));
    Tween.get(wave, { loop: true }).to({ scale: 1.125, alpha: 0.25 }, 700).to({ scale: 1.25, alpha: 0 }, 700);
    return [wave, glow];
  },
};
