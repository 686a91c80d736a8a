/*
 * Opens the city view on made-up data, either as a grown city or as that of a new lord. Both go
 * through open(), which first fills the models of the lord and of the buildings and opens the view
 * last, so that it finds them ready.
 */
import { App } from '../../../src/framework/App.ts';
import { BuildId } from '../../../src/framework/ids/BuildId.ts';
import { ControllerConst } from '../../../src/framework/ids/ControllerConst.ts';
import { ViewConst } from '../../../src/framework/ids/ViewConst.ts';
import { BuildConfig } from '../../../src/modules/build/build/BuildConfig.ts';
import type { BuildModel } from '../../../src/modules/build/build/BuildModel.ts';
import type { BuildingRecord, BuildingWork } from '../../../src/modules/build/build/messages.ts';

const { FARM, ROCK, IRON, WOOD, PALACE, TECHNOLOGY } = BuildId;
const onPlots = [FARM, IRON, ROCK, WOOD, FARM];

/** Buildings of many levels, and something on every plot. */
function settled(): BuildingRecord[] {
  // Spreads the levels over 1 to 20 without chance, so the picture is the same each time. As 7 and
  // 20 share no factor, twenty places in a row get twenty different levels; place 3 gets 2.
  const levelOf = (place: number) => 1 + ((place * 7) % 20);
  const inside = Object.values(BuildConfig.base)
    .filter(({ islevel, location }) => islevel && location > 0)
    .map(({ id, location }) => ({ tid: id, loc: location, lv: id === PALACE ? 20 : levelOf(id) }));
  // The kind follows from the location's remainder by 5: location 7 gets ROCK at level 10. FARM
  // stands twice in the list, so it is the most frequent.
  const outside = Object.values(BuildConfig.location).map(({ location }) => {
    return { tid: onPlots[location % 5] ?? FARM, loc: location, lv: levelOf(location) };
  });
  return [...inside, ...outside];
}

/** Opens the city of a lord with these buildings and so many troops of each kind. */
function open(bs: BuildingRecord[], troops: number, works: BuildingWork[] = []): void {
  const modules = App.ControllerManager;
  // The kinds are shares of one number: 35,000 gives 35,000, 28,000, 24,500 and 17,500.
  modules.getControllerModel(ControllerConst.Avatar).avatarInfo = {
    lv: 30,
    inf: troops,
    cav: troops * 0.8,
    arc: troops * 0.7,
    adv: troops / 2,
  };
  const city = modules.getControllerModel<BuildModel>(ControllerConst.Build) as BuildModel;
  // Read from the model before the refresh below, and left empty for a lord without troops.
  const uls = troops > 0 ? Object.values(city.getAllBuilds()).map(({ location }) => location) : [];
  city.refreshBuildDataByService({ bs, uls, bqs: works });
  App.ViewManager.open(ViewConst.HomeBase);
}

const work: BuildingWork = { loc: TECHNOLOGY, tid: TECHNOLOGY, ft: 5400, isF: 1, rh: 1, qid: 1, t: 2 };

export const city = (): void => open(settled(), 35_000, [work]);
export const cityOfNewLord = (): void => open([{ tid: PALACE, loc: PALACE, lv: 1 }], 0);
