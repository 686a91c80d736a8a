import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addDetailValues } from '#modules/avatar/profile/details.ts';
import { BuildConfig } from './BuildConfig.ts';

const city = () => modelOf(ControllerConst.Build);

function buildingPower(): number {
  const buildings: { strengthPram: number; level: number }[] = Object.values(city()?.getAllBuilds() ?? {});
  return buildings.reduce((sum, { strengthPram, level }) => sum + strengthPram * BuildConfig.getStrengthByLv(level), 0);
}

const stored = (resource: number) => () => city()?.getResStora(resource);

addDetailValues({
  3: buildingPower,
  25: stored(ResourceConst.WOOD),
  26: stored(ResourceConst.STONE),
  27: stored(ResourceConst.IRON),
  28: stored(ResourceConst.FOOD),
  29: stored(ResourceConst.SILVER),
  30: () => city()?.getResSafe(),
});
