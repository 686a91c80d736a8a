import { balances } from '../../core/balances.ts';
import type { Lord } from '../../core/Lord.ts';
import { warehouseOf } from '../build/city.ts';
import { admitWounded } from '../build/hospital.ts';
import { meetEnemy } from '../chat/social.ts';
import { springTraps } from '../city/traps.ts';
import { areTrapsSet, defendersOf, helperFought, readied, reserveOf } from '../city/wall.ts';
import type { Army, Outcome } from '../fight/battle/Army.ts';
import { fight } from '../fight/battle/fight.ts';
import { passTowers } from '../league/towers.ts';
import { loot } from './armies/raid.ts';
import { after, lossesIn } from './armies/troops.ts';
import { weakened } from './foes.ts';
import type { March } from './March.ts';
import { dotOf, shieldOf, tellPlace } from './places.ts';
import { fileReport, type WorldReport } from './reports.ts';
import { worldOf } from './surroundings.ts';

interface WallBattle {
  readonly battle: Outcome;
  /** The ally whose army it was. */
  readonly guest?: Army | undefined;
}

/** The share of what is not protected that a victor takes. */
const robbed = 0.05;
/** The share of the city’s prosperity that he burns. */
const burnt = 0.2;

/** Armies of the lord and of his allies that have troops. */
function manned(lord: Lord, armies: readonly Army[]) {
  const line = armies.map((army) => ({ army, ready: isOwn(lord, army) ? readied(lord, army) : army }));
  return line.filter(({ ready }) => ready.units.some(({ trp }) => trp > 0));
}

const isOwn = (lord: Lord, { id }: Army): boolean => id === lord.record.id;

/** The armies on the wall meet the foe one after the other, until one of them has beaten what is left of him. */
function fightOnWall(lord: Lord, foe: Army, line = manned(lord, defendersOf(lord))): WallBattle[] {
  const battles: WallBattle[] = [];
  let attacker = foe;
  for (const { army, ready } of line) {
    const battle = fight(lord.realm, attacker, ready);
    battles.push({ battle, guest: isOwn(lord, army) ? undefined : army });
    if (!battle.won) break;
    attacker = after(attacker, battle.attacker);
  }
  const { id, lv: level, n: name, icon: head } = lord.record;
  return battles.length > 0 ? battles : [{ battle: fight(lord.realm, foe, { id, level, name, head, units: [] }) }];
}

/**
 * The part of an army that the first on the lord's wall can beat off, or if nobody stands there, those who could. Nothing if
 * they can't beat any. The others would win, too, but only once the first has lost all his troops.
 */
export function beatable(lord: Lord, foe: Army): Army | undefined {
  const onWall = manned(lord, defendersOf(lord));
  const line = onWall.length > 0 ? onWall : manned(lord, reserveOf(lord));
  return weakened(foe, (part) => !fightOnWall(lord, part, line)[0].battle.won);
}

/** What meets a foe who has reached the lord's city: towers, traps, and the armies on the wall. */
function meet(lord: Lord, attacker: Army, march: March, isTrial = false) {
  const { city, home } = worldOf(lord);
  const foe = passTowers(lord, march, attacker).left;
  const trapped = areTrapsSet(lord) ? springTraps(lord, foe, isTrial) : { foe, sprung: [] };
  const fights = fightOnWall(lord, trapped.foe);
  march.showFight(home);
  const isTaken = fights.every(({ battle }) => battle.won);
  if (!isTaken) lord.did('defence');
  const report = (): WorldReport => ({
    kind: 'defence',
    dot: dotOf(lord, city),
    from: march.from,
    foe,
    battles: fights.map(({ battle }) => battle),
    guests: fights.map(({ guest }) => guest),
    traps: trapped.sprung,
  });
  return { foe, fights, isTaken, left: after(trapped.foe, fights.at(-1)?.battle.attacker ?? { units: [] }), report };
}

/** A wave of the Invasion Trial costs nobody anything, whatever becomes of it. Tells whether it was beaten off. */
export function standTrial(lord: Lord, wave: Army, march: March): boolean {
  const { isTaken, report } = meet(lord, wave, march, true);
  fileReport(lord, { ...report(), isTrial: true });
  return !isTaken;
}

/** A foe has reached the lord's city. A peace shield turns him away. Gives what is left of him. */
export function defend(lord: Lord, attacker: Army, march: March): Army {
  if (shieldOf(lord) > 0) return attacker;
  const { foe, fights, isTaken, left, report } = meet(lord, attacker, march);
  for (const { battle, guest } of fights) if (guest) helperFought(lord, guest, after(guest, battle.defender));
  const losses = fights.flatMap(({ battle, guest }) => (guest ? [] : lossesIn(lord, battle.defender)));
  lord.pay(losses);
  admitWounded(lord, losses);
  const { safe } = warehouseOf(lord);
  const exposed = (id: number) => Math.max(0, lord.record[balances[id]] - safe);
  const spoils = isTaken ? loot.map((k) => ({ k, v: Math.floor(exposed(k) * robbed) })) : [];
  const lost = spoils.filter(({ v }) => v > 0);
  const taken = lost.map(({ k, v }) => [k, v] as const);
  lord.pay(taken);
  lord.absence.lose(taken);
  const before = lord.record.pro;
  if (isTaken) {
    lord.record.pro = Math.floor(before * (1 - burnt));
    // From now on, also if he is away and this is only made up for.
    lord.due.pcd ||= lord.now + 60;
  }
  tellPlace(lord, worldOf(lord).city);
  if (foe.id) meetEnemy(lord, foe.id);
  fileReport(lord, { ...report(), lost, burnt: before - lord.record.pro });
  return left;
}
