import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ConditionKind } from '#modules/build/build/ConditionKind.ts';
import { addCondition } from '#modules/build/conditions/conditionForms.ts';
import { hurry } from './hurry.ts';
import { modelOfResearch } from './modelOfResearch.ts';
import { ScienceConfig } from './ScienceConfig.ts';
import { TnolyConst } from './TnolyConst.ts';

/** Conditions that only studies have. */

addCondition(ConditionKind.RESEARCHING, {
  left: () => modelOfResearch().getLeftTime(),
  looks(_, left) {
    const { name = '', icon = '' } = modelOfResearch().getFinishTnoly() ?? {};
    const text = App.tr(1336, name, DateUtils.formatByType(1000 * left, 1));
    return { icon, text, isMet: false, way: App.tr(left > 0 ? 11047 : 11048), colour: 'jade' };
  },
  follow(_, left) {
    const { ns } = modelOfResearch();
    if (left > 0) hurry();
    else App.ControllerManager.applyFunc(ControllerConst.Tnoly, TnolyConst.SCIENCE_OPERATE_REQ, 2, ns);
  },
});

addCondition(ConditionKind.FRONTTNOLY, {
  looks({ frontId, needLv, curLv }) {
    const { name = '', icon = '' } = ScienceConfig.getScienceById(frontId) ?? {};
    const isMet = curLv >= needLv;
    return { icon, text: App.tr(isMet ? 1338 : 1337, name, needLv), isMet, way: App.tr(11053) };
  },
  follow: ({ frontId }) => App.ViewManager.open(ViewConst.TnolyResearchView, ScienceConfig.getScienceById(frontId)),
});
