import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { powerTip } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { addSingleKinds, addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { hunt, march } from '#modules/fight/embattle/kinds/march.ts';

addSingleKinds({ [EmbattleType.ZHANGJIAO]: march(WorldTaskType.zhangjiao, 3266, { popup: ViewConst.ZhangJiaoView }) });
addVersusKinds({ [EmbattleType.ZJREBEL]: hunt(WorldTaskType.zj_rebel, { tip: powerTip, isGated: true }) });
