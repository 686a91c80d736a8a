import { assign } from '#engine/assign.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { BuildVo } from './records/BuildVo.ts';
import { modelOfCity } from './records/modelOfCity.ts';
import { SpeedType } from './SpeedType.ts';

const palace = () => modelOfCity().getBuildByCell(BuildId.PALACE) as BuildVo;
const barracks = () => modelOfCity().getBuildByCell(BuildId.INFANTRY) as BuildVo;

/** The same building at another level. */
const at = (building: BuildVo, level: number) => assign(building, { level });

export const openings: Openings = {
  BuildDetail: () => [palace()],
  'BuildDetail.values': () => [barracks()],
  BuildMoreInfo: () => [barracks()],
  'BuildMoreInfo.wall': () => [modelOfCity().getBuildByCell(BuildId.CITYWALL) as BuildVo],
  BuildReformView: () => [barracks()],
  BuildUpgrade: () => [palace(), 'levelup'],
  'BuildUpgrade.missing': () => [at(palace(), 20), 'levelup'],
  'BuildUpgrade.newLook': () => [at(barracks(), 15), 'levelup'],
  'BuildUpgrade.highest': () => [at(palace(), 30), 'levelup'],
  'BuildUpgrade.create': () => [at(barracks(), 0), 'create'],
  'BuildUpgrade.values': () => [barracks(), 'levelup'],
  SpeedUp() {
    const { PALACE } = BuildId;
    modelOfCity().refreshBuildUpdingLists([{ tid: PALACE, loc: PALACE, ft: 5400, isF: 1, rh: 0, qid: 1, t: 2 }]);
    return [palace(), SpeedType.BUILD_LEVELUP];
  },
};
