/*
 * Carries out the talent skill that a lord uses. The first list comes from the skill's own
 * definition and gives its kind, rates and amount; `param` is JSON from the client with his
 * wishes, such as a name or what to exchange. Each kind answers with what the client shows: things
 * gained, a point on the map, or nothing. A refusal ends the call before the skill has had its
 * effect.
 */
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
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
    // The name passes through nameIn while the text is parsed, so later code sees only its result.
    // Broken JSON ends in the refusal below.
    return JSON.parse(param, (key, value) => (key === 'name' ? nameIn(value) : value));
  } catch {
    return refuse(Reason.unknown);
  }
}

/** Where somebody lives; refuses a name that the lord can have read nowhere, and who has no city on his map. */
function cityOf(lord: Lord, name: string): Point {
  // This only picks the reason for a refusal: a known person without a city here gives noCityHere,
  // the lord's own name or an unknown one gives unknown.
  const isSomebody = name !== lord.record.n && personNamed(lord, name);
  return whereIs(lord, name, ViewDotType.playerCity) ?? refuse(isSomebody ? Reason.noCityHere : Reason.unknown);
}

/** What a talent skill does; `parm` names its kind and what else it needs. */
export function useSkill(lord: Lord, [kind, rates = '', amount]: readonly string[], param = '{}') {
  const { exFrom = 0, exTo = 0, exNum = 0, name = '' } = readWish(param);
  switch (Number(kind)) {
    case TalentSkill.orders:
      return { ob: loseExcess(lord, lord.gain([[Resources.order, Number(amount)]]), Resources.order) };
    case TalentSkill.exchange: {
      const rateOf = (id: number) => new Map(pairs(rates)).get(id) ?? refuse(Reason.unknown);
      // Rounded down once, at the end: 10 pieces at rate 4 against rate 3 give 7.5, so 7. An id
      // without a rate is refused here, before anything is paid.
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
      return { pv: cityOf(lord, name) };
    case TalentSkill.findGatherer: {
      const pv = whereIs(lord, name, ViewDotType.mine);
      // Who isn't gathering but has a city is answered by name alone, without the city's place.
      // For others cityOf refuses.
      return pv ? { pv } : cityOf(lord, name) && { n: name };
    }
    default:
      return {};
  }
}
