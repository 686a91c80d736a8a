import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation, heldStage } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { PrewarDrillConfig, type StageRow } from './PrewarDrillConfig.ts';

const drill = () => loadedModel(ControllerConst.WarDrill);
const stage = (id: number) => PrewarDrillConfig.getBaseData(id) as StageRow;

export const openings: Openings = {
  'Embattle.PrewarDrill': formation('PrewarDrill', heldStage('Crane Wing Drill')),
  PrewarDrillView: [],
  PrewarDrillBuyView: [],
  PrewarDrillDetailView: () => [stage(101)],
  PrewarDrillSweepView: () => [101],
  'PrewarDrillSweepView.swept': {
    args: () => [101],
    after() {
      drill().updateDataVo({ ob: [1, 2, 3].map((v) => [{ k: 30, v: 5 * v }]) });
      drill().notify(ProtoType.DRILL_SWEEP_RES);
    },
  },
};
