import { addHurry } from '#common/items/useItem.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { modelOfCity } from '../records/modelOfCity.ts';
import { hurries } from '../ring/deeds.ts';
import { SpeedType } from '../SpeedType.ts';

/** Of two builders the one who needs longest is made faster. */
addHurry(PackEff.CreateBuildSpeedUp, () => {
  const [longest] = modelOfCity()
    .buildUpdingList.filter((building) => building.getUpLeftTime() > 0)
    .sort((a, b) => b.getUpLeftTime() - a.getUpLeftTime());
  return !!longest && hurries(SpeedType.BUILD_LEVELUP)(longest);
});
