import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addSingleKinds, addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { hunt, rally, timeTo } from '#modules/fight/embattle/kinds/march.ts';

addSingleKinds({
  [EmbattleType.threeBoss]: rally(WorldTaskType.threeBoss, 3267, {
    clock: timeTo(),
    popup: ViewConst.ThreeCountryBossView,
    chief: ViewDotType.threeBoss,
  }),
});

addVersusKinds({ [EmbattleType.threeCamp]: hunt(WorldTaskType.threeCamp, { isGated: true }) });
