import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { powerTip } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { addSingleKinds, addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { hunt, rally } from '#modules/fight/embattle/kinds/march.ts';

addSingleKinds({
  [EmbattleType.DONGZHUO]: rally(WorldTaskType.dongzhuo, 3267, {
    popup: ViewConst.DongZhuoView,
    chief: ViewDotType.dongzhou,
  }),
});

addVersusKinds({ [EmbattleType.DZREBEL]: hunt(WorldTaskType.dz_rebel, { tip: powerTip, isGated: true }) });
