import { FightAct, SkillEffectType } from '#modules/fight/fight/FightConst.ts';
import type { ReportAct } from '#modules/fight/fight/messages.ts';
import type { Field } from './Field.ts';
import type { Fighter, State } from './Fighter.ts';

export type Details = Omit<ReportAct, 't' | 'a' | 'p'>;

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
  if (from.influence !== target.influence) from.dealt += lost;
  target.taken += lost;
  field.record(act, target, { ...details, d });
  // What is thrown back is not thrown back again.
  if (act !== FightAct.REFLEX) for (const { hurt } of target.charms) hurt?.(field, target, from, d);
  if (target.alive) for (const { counts } of target.charms) counts?.(field, target);
  else fall(field, from, target);
}

/** Of several charms that bring it back the strongest does so. What lies on it for the whole battle stays. */
function fall(field: Field, by: Fighter, fallen: Fighter): void {
  fallen.states = fallen.states.filter(({ until }) => until === Number.POSITIVE_INFINITY);
  fallen.windUp = undefined;
  field.armies.updateFRelate();
  const [best] = fallen.charms.flatMap(({ revives }) => revives ?? []).sort((a, b) => b.share - a.share);
  if (best && !fallen.wasRevived) {
    const details = { e: best.id, per: SkillEffectType.Artifact, es: 1 };
    fallen.healed += giveTroops(field, FightAct.EFFECT, fallen, fallen.unit.trp * best.share, details);
    return;
  }
  for (const fighter of field.armies.all) {
    if (fighter.alive) for (const { falls } of fighter.charms) falls?.(field, fighter, fallen, by);
  }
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
  if (wasDead) {
    target.wasRevived = true;
    field.armies.updateFRelate();
    // The viewer has taken all signs off the fallen.
    const lying = target.states.flatMap(({ part: { id, per } }) => (per === SkillEffectType.Artifact ? id : []));
    for (const e of new Set(lying)) field.record(FightAct.EFFECT, target, { e, per: SkillEffectType.Artifact, es: 1 });
  }
  for (const { counts } of target.charms) counts?.(field, target);
  return back;
}

/** Takes states off a fighter; `details` name the skill that does so. */
export function endStates(field: Field, target: Fighter, ended: readonly State[], details: Details = {}): void {
  target.states = target.states.filter((state) => !ended.includes(state));
  field.record(FightAct.CLEAN_EFFECT_MULIT, target, { ...details, clr: ended.map(({ part }) => part.id) });
}
