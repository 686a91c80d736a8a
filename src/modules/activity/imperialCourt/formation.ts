import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { hunt } from '#modules/fight/embattle/kinds/march.ts';

addVersusKinds({ [EmbattleType.imperialCourt]: hunt(WorldTaskType.imperialCourt, {}) });
