import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addSingleKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { march } from '#modules/fight/embattle/kinds/march.ts';

addSingleKinds({ [EmbattleType.Snowman]: march(WorldTaskType.Snowman, 7500, { popup: ViewConst.SnowmanRebelView }) });
