import { ViewConst } from '#framework/ids/ViewConst.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { addResultModes, openUnlessOpen } from '#modules/modes/campaign/results/modes.ts';

addResultModes({ [EmbattleType.BOSS]: { leadBack: () => openUnlessOpen(ViewConst.BossMain) } });
