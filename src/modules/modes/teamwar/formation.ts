import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { words } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { addSingleKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { TeamwarConst } from './TeamwarConst.ts';

addSingleKinds({
  [EmbattleType.Teamwar]: {
    label: 10414,
    hides: ['troops', 'carry'],
    target: () => App.tr(3223, App.tr(20949)),
    tip: words(20950),
    lineUp: () => ({ heroes: modelOf(ControllerConst.Teamwar)?.getHeroIdObj() ?? {} }),
    send({ hids }) {
      App.ControllerManager.applyFunc(ControllerConst.Teamwar, TeamwarConst.TEAMWAR_ARRANGE_REQ, hids);
      return false;
    },
  },
});
