import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addSingleKinds, addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { hunt, rally, timeTo } from '#modules/fight/embattle/kinds/march.ts';
import { CampConfig } from './CampConfig.ts';

addSingleKinds({
  [EmbattleType.threeBoss]: rally(WorldTaskType.threeBoss, 3267, {
    clock: timeTo(),
    popup: ViewConst.ThreeCountryBossView,
    beaten: () => [modelOf(ControllerConst.CampBattle)?.actData?.kbn, CampConfig.getInitValue('killLimit')],
  }),
});

addVersusKinds({ [EmbattleType.threeCamp]: hunt(WorldTaskType.threeCamp, { isGated: true }) });
