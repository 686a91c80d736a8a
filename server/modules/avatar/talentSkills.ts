import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { TalentSkill } from '#resource/tables/src/ids/client.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { stow } from '../../core/balances.ts';
import { nameIn } from '../../core/bodies.ts';
import type { Lord } from '../../core/Lord.ts';
import { loseExcess } from '../../core/limits.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { outputOf } from '../build/city.ts';
import { releaseThird } from '../build/hospital.ts';
import { personNamed } from '../chat/names.ts';
import { strangerNames } from '../chat/people.ts';
import { whereIs } from '../world/finding.ts';
import { worldOf } from '../world/surroundings.ts';

interface Wish {
  exFrom?: number;
  exTo?: number;
  exNum?: number;
  name?: string;
}

function readWish(param: string): Wish {
  try {
    return JSON.parse(param, (key, value) => (key === 'name' ? nameIn(value) : value));
  } catch {
    return refuse(Reason.unknown);
  }
}

/** Whether the lord can have met somebody of that name: on the map, in a ranking, an alliance or the arena. */
const isSomebody = (lord: Lord, name: string): boolean =>
  !!personNamed(lord, name) || strangerNames(lord.tables).has(name);

/** What a talent skill does; `parm` names its kind and what else it needs. */
export function useSkill(lord: Lord, [kind, rates = '', amount]: readonly string[], param = '{}') {
  const { exFrom = 0, exTo = 0, exNum = 0, name = '' } = readWish(param);
  switch (Number(kind)) {
    case TalentSkill.orders:
      return { ob: loseExcess(lord, lord.gain([[Resources.order, Number(amount)]]), Resources.order) };
    case TalentSkill.exchange: {
      const rateOf = (id: number) => new Map(pairs(rates)).get(id) ?? refuse(Reason.unknown);
      const received = Math.floor((exNum / rateOf(exFrom)) * rateOf(exTo));
      checkCount(exNum);
      lord.pay([[exFrom, exNum]]);
      return { ob: lord.gain([[exTo, received]]) };
    }
    case TalentSkill.harvest:
      return { ob: stow(lord, lord.gain(outputOf(lord), 4)) };
    case TalentSkill.healAll:
      return { ob: lord.gain(releaseThird(lord)) };
    case TalentSkill.recallAll: {
      const { armies } = worldOf(lord);
      if (armies.size === 0) refuse(Reason.noArmyOut);
      for (const army of armies.values()) army.comeHome();
      return {};
    }
    // A search for nobody costs no rest.
    case TalentSkill.findCity:
      return { pv: whereIs(lord, name, ViewDotType.playerCity) ?? refuse(Reason.unknown) };
    case TalentSkill.findGatherer: {
      const pv = whereIs(lord, name, ViewDotType.mine);
      if (pv) return { pv };
      return isSomebody(lord, name) ? { n: name } : refuse(Reason.unknown);
    }
    default:
      return {};
  }
}
