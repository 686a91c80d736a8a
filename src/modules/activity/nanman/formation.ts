import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addSingleKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { rally } from '#modules/fight/embattle/kinds/march.ts';
import { NanmanConfig } from './NanmanConfig.ts';

addSingleKinds({
  [EmbattleType.NANMANREBEL]: rally(WorldTaskType.nm_rebel, 3267, { popup: ViewConst.NMRebelView }),
  [EmbattleType.NANMAN]: rally(WorldTaskType.nanman, 3267, {
    popup: ViewConst.NanmanBossView,
    beaten: () => [modelOf(ControllerConst.Nanman)?.actData?.kbs, NanmanConfig.getInitValue('killLimit')],
  }),
});
