import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { powerTip } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { addSingleKinds, addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { hunt, rally } from '#modules/fight/embattle/kinds/march.ts';
import { DongZhuoConfig } from './DongZhuoConfig.ts';

addSingleKinds({
  [EmbattleType.DONGZHUO]: rally(WorldTaskType.dongzhuo, 3267, {
    popup: ViewConst.DongZhuoView,
    beaten: () => [modelOf(ControllerConst.DongZhuo)?.actData?.kbn, DongZhuoConfig.getInitValue('killLimit')],
  }),
});

addVersusKinds({ [EmbattleType.DZREBEL]: hunt(WorldTaskType.dz_rebel, { tip: powerTip, isGated: true }) });
