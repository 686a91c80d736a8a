/*
 * Tracks the effects that lie on a unit and plays their clips, sounds, words and shakes.
 * `addEffect` either plays an effect once and forgets it, or enters it in `lying`, which has one
 * map for heroes' effects and one for artifacts'. `removeEffect` and `removeAllBuff` take entries
 * out again. Whenever the entries change, `weigh` works out the two flags from what is left, and
 * `FightHero` reads `isFainting` before it lets the unit walk.
 */
import { App } from '#framework/App.ts';
import { SubSkillType } from '#framework/ids/SubSkillType.ts';
import type { EffectRow } from '#modules/hero/hero/skills/rows.ts';
import { effectRow } from '../effects/effectRow.ts';
import { FightSubSkill, hitSpark, modelOn } from '../effects/FightSubSkill.ts';
import { SkillEffectType, SubSkillArtifactType } from '../FightConst.ts';
import type { Battlefield } from '../scene/Battlefield.ts';
import type { FightHero } from './FightHero.ts';

const { Hero, Artifact } = SkillEffectType;
const { HURT_RECURT, PURIFY_DISPEL, ABSOLUTE_HURT, SUB_ADD_ANGER, RATE_HURT_RECURT } = SubSkillType;
/** Effects of skills that are over as soon as they land. */
const passing: readonly number[] = [HURT_RECURT, PURIFY_DISPEL, ABSOLUTE_HURT, SUB_ADD_ANGER, RATE_HURT_RECURT];
const playsOnce = 2;

/** An effect that lies on the unit. Those of artifacts may do so several times. */
interface Lying {
  readonly row: EffectRow;
  count: number;
  clip?: FightSubSkill | undefined;
}

/** The effects on a unit: their clips, their icons, and whether they stun or silence it. */
export class Buffs {
  isFainting = false;
  isSilenceing = false;
  private readonly lying = { [Hero]: new Map<number, Lying>(), [Artifact]: new Map<number, Lying>() };
  private spark: FightSubSkill | undefined;

  constructor(
    private readonly field: Battlefield,
    private readonly hero: FightHero,
  ) {}

  /** The clips that go on. */
  get clips(): FightSubSkill[] {
    return [...this.lying[Hero].values(), ...this.lying[Artifact].values()].flatMap(({ clip }) => clip ?? []);
  }

  /**
   * An effect that did not take hold is still shown if its row has a `judge` of 1. If it is a
   * hero's and not a passing one, it lies with a count of 0: its clip runs, but it brings no icon,
   * word or stun. An artifact's effect counts either way.
   */
  addEffect(id: number, tookHold: boolean, per: SkillEffectType): void {
    const row = effectRow(id, per);
    if (!row || !(tookHold || row.judge === 1)) return;
    const counts = tookHold || per === Artifact;
    if (per === Hero && passing.includes(row.type)) {
      this.playOnceEffect(row);
    } else {
      const lying: Lying = this.lying[per].get(id) ?? { row, count: 0 };
      this.lying[per].set(id, lying);
      if (row.playmode === playsOnce) this.playOnceEffect(row);
      else lying.clip ??= this.play(row, false);
      // Asked before the count goes up: an artifact's effect that lands three times gets one icon
      // and a count of 3, while a hero's stays at 1.
      if (counts && lying.count === 0) this.hero.gauges.stateUi?.addEffect(id, per);
      if (counts) lying.count = per === Artifact ? lying.count + 1 : 1;
      this.weigh();
    }
    if (counts && row.flytext) this.field.floating.word(this.hero, row.flytext);
    if (per === Hero) this.field.shake.createShake(row.shake);
  }

  /** The skill that takes effects off. */
  playCleanEffect(id: number, per: SkillEffectType): void {
    const row = per === Hero ? effectRow(id, per) : undefined;
    if (!row) return;
    this.playOnceEffect(row);
    if (row.flytext) this.field.floating.word(this.hero, row.flytext);
    this.field.shake.createShake(row.shake);
  }

  removeEffect(id: number): void {
    // Only the id is given, so both maps are searched.
    for (const per of [Hero, Artifact]) {
      const lying = this.lying[per].get(id);
      if (!lying) continue;
      lying.clip?.release();
      lying.clip = undefined;
      if (lying.count === 1) this.hero.gauges.stateUi?.removeEffect(id, per);
      // An entry that never counted goes from 0 to -1 and is deleted too, without an icon to take
      // off.
      if (--lying.count <= 0) this.lying[per].delete(id);
    }
    this.weigh();
  }

  removeAllBuff(): void {
    for (const clip of this.clips) clip.release();
    this.lying[Hero].clear();
    this.lying[Artifact].clear();
    this.hero.gauges.stateUi?.removeAllBuff();
    this.weigh();
  }

  /**
   * Judged from all entries, so that of two stuns under different ids the second still holds when
   * the first is removed.
   */
  private weigh(): void {
    const has = (per: SkillEffectType, type: number) =>
      [...this.lying[per].values()].some(({ row, count }) => count > 0 && row.type === type);
    this.isFainting = has(Hero, SubSkillType.FAINT) || has(Artifact, SubSkillArtifactType.FAINT);
    this.isSilenceing = has(Hero, SubSkillType.SILENT);
  }

  private playOnceEffect(row: EffectRow): void {
    // A new hit spark is neither drawn nor heard while the unit's last one is still among the
    // field's `subSkills`.
    if (modelOn(this.hero.influence, row)?.model !== hitSpark) this.play(row, true);
    else if (!this.spark || !this.field.subSkills.has(this.spark)) this.spark = this.play(row, true);
  }

  private play(row: EffectRow, isOnce: boolean): FightSubSkill | undefined {
    const model = modelOn(this.hero.influence, row);
    if (!model) return undefined;
    App.SoundManager?.playEffect(row.sound);
    const effect = new FightSubSkill(this.field, this.hero, model, isOnce);
    this.field.subSkills.add(effect);
    return effect;
  }
}
