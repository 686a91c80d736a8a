import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { words } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { addSingleKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { CentralPlainsConst } from './CentralPlainsConst.ts';

declare module '#modules/fight/embattle/EmbattleRecord.ts' {
  interface EmbattleRecord {
    /** Which of the player's armies, from 1. */
    readonly CentralPlainsType?: number;
  }
}

const plains = () => modelOf(ControllerConst.CentralPlains);

addSingleKinds({
  [EmbattleType.CENTRALPLAINS]: {
    label: 5270,
    hides: ['troops'],
    target: words(20770),
    tip: words(20828),
    lineUp: ({ CentralPlainsType: army = 1 }) => ({ heroes: plains()?.getMap(army) ?? {} }),
    filter: ({ CentralPlainsType: army = 1 }) => ({ cannotHeros: plains()?.getMapDict(army) }),
    send({ record: { CentralPlainsType: army = 1 }, hids }) {
      App.ControllerManager.applyFunc(
        ControllerConst.CentralPlains,
        CentralPlainsConst.PLAINS_SET_ARMY_REQ,
        army,
        hids,
      );
      return true;
    },
  },
});
