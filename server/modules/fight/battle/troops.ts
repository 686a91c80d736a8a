import { FightAct } from '#modules/fight/fight/FightConst.ts';
import type { ReportAct } from '#modules/fight/fight/messages.ts';
import type { Field } from './Field.ts';
import type { Fighter, State } from './Fighter.ts';
import { Does } from './skills.ts';

type Details = Omit<ReportAct, 't' | 'a' | 'p'>;

/** The share of its troops with which a charm of healing brings its bearer back. */
const secondWind = 0.3;

export function takeTroops(
  field: Field,
  act: FightAct,
  from: Fighter,
  target: Fighter,
  d: number,
  details: Details = {},
) {
  const lost = Math.min(target.hp, d);
  target.hp -= lost;
  from.dealt += lost;
  target.taken += lost;
  field.record(act, target, { ...details, d });
  if (target.alive) return;
  target.states = [];
  target.windUp = undefined;
  field.armies.updateFRelate();
  const charm = target.charms.find(({ does }) => does === Does.heal);
  if (!charm || target.wasRevived) return;
  target.healed += giveTroops(field, FightAct.EFFECT, target, target.unit.trp * secondWind, {
    e: charm.id,
    per: charm.per,
    es: 1,
  });
}

/** Gives how many have really come back. */
export function giveTroops(
  field: Field,
  act: FightAct,
  target: Fighter,
  amount: number,
  details: Details = {},
): number {
  const c = Math.max(1, Math.round(amount));
  const wasDead = !target.alive;
  const back = Math.min(target.unit.trp - target.hp, c);
  target.hp += back;
  field.record(act, target, { ...details, c });
  if (!wasDead) return back;
  target.wasRevived = true;
  field.armies.updateFRelate();
  return back;
}

/** Takes states off a fighter; `details` name the skill that does so. */
export function endStates(field: Field, target: Fighter, ended: readonly State[], details: Details = {}): void {
  target.states = target.states.filter((state) => !ended.includes(state));
  field.record(FightAct.CLEAN_EFFECT_MULIT, target, { ...details, clr: ended.map(({ part }) => part.id) });
}
