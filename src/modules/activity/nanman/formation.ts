import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addSingleKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { rally } from '#modules/fight/embattle/kinds/march.ts';

addSingleKinds({
  [EmbattleType.NANMANREBEL]: rally(WorldTaskType.nm_rebel, 3267, { popup: ViewConst.NMRebelView }),
  [EmbattleType.NANMAN]: rally(WorldTaskType.nanman, 3267, {
    popup: ViewConst.NanmanBossView,
    chief: ViewDotType.nanman,
  }),
});
