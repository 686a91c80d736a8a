import { balances } from '../../core/balances.ts';
import type { Lord } from '../../core/Lord.ts';
import { admitWounded } from '../build/hospital.ts';
import { meetEnemy } from '../chat/social.ts';
import { defendersOf } from '../city/wall.ts';
import type { Army } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { loot } from './armies/raid.ts';
import { lossesIn, troopsOfHero } from './armies/troops.ts';
import type { March } from './March.ts';
import { dotOf, shieldOf, tellPlace } from './places.ts';
import { fileReport } from './reports.ts';
import { worldOf } from './surroundings.ts';

/** The share of what is not protected that a victor takes, and of the city's prosperity. */
const [robbed, burnt] = [0.05, 0.2];

/** Those whom the lord has put on the wall, with the troops that are at home. */
function readyDefenders(lord: Lord): Army {
  const army = defendersOf(lord);
  const idle = new Map<number, number>();
  const units = army.units.map((unit) => {
    const kind = troopsOfHero(lord, unit.hid);
    const left = idle.get(kind) ?? lord.count(kind);
    const trp = Math.min(unit.trp, left);
    idle.set(kind, left - trp);
    return { ...unit, trp };
  });
  return { ...army, units };
}

/** A foe has reached the lord's city. A peace shield turns him away. Tells whether the city has held. */
export function defend(lord: Lord, foe: Army, march: March): boolean {
  if (shieldOf(lord) > 0) return true;
  const { city, home } = worldOf(lord);
  const battle = fight(lord.realm, foe, readyDefenders(lord));
  const losses = lossesIn(lord, battle.defender);
  lord.pay(losses);
  admitWounded(lord, losses);
  const lost = battle.won ? loot.map((k) => ({ k, v: Math.floor(lord.record[balances[k]] * robbed) })) : [];
  lord.pay(lost.map(({ k, v }) => [k, v]));
  const before = lord.record.pro;
  if (battle.won) lord.record.pro = Math.floor(before * (1 - burnt));
  march.showFight(home);
  tellPlace(lord, city);
  if (foe.id) meetEnemy(lord, foe.id);
  fileReport(lord, {
    kind: 'defence',
    dot: dotOf(lord, city),
    from: march.from,
    foe,
    battles: [battle],
    lost,
    burnt: before - lord.record.pro,
  });
  return !battle.won;
}
