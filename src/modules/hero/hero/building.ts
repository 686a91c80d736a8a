import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { addBuilding } from '#modules/build/build/features.ts';

const enter = () => App.ViewManager.open(ViewConst.RecruitHeroView);
const isDue = () => modelOf(ControllerConst.Hero)?.recruitVo?.canFreeRecruit();

addBuilding(BuildId.HEROS, { signs: [{ kind: BuildBubbleType.RECRUIT_HERO, isDue, tapped: enter }], enter });
