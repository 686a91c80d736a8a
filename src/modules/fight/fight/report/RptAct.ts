/*
 * Wraps one act as it was sent and answers questions about it, with defaults for keys that were
 * left out. Slots are kept as sent and become a side and a position only when asked for, through a
 * mapping that `changeToDefer` swaps; seats fetched before that call keep the attacker's view. The
 * targets are worked out once, on construction.
 */
import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import { type FightAct, type FightInfluence, SkillEffectType } from '../FightConst.ts';
import { parseIndexToPos, parseIndexToPosInDefer, type Seat } from '../field/slots.ts';
import type { ReportAct } from '../messages.ts';

/** The slots that a skill reaches, each once, in the order of the skill's parts. */
function targetsOf({ s, st }: ReportAct): readonly number[] {
  if (!s || !st) return [];
  // The order comes from the skill's row, not from `st`. With the parts '11;12' and `st` { 12: [8,
  // 9], 11: [7, 8] } the result is [7, 8, 9]. A key of `st` that is no part of the skill is passed
  // over.
  const parts = String(SkillConfig.getBase(s)?.skillid ?? '').split(';');
  return [...new Set(parts.flatMap((part) => st[part] ?? []))];
}

/** An act of a report. `messages.ts` says what its keys mean. */
export class RptAct {
  readonly originP: number;
  readonly per: SkillEffectType;
  private readonly sent: ReportAct;
  private readonly targets: readonly number[];
  private seatOf = parseIndexToPos;

  constructor(act: ReportAct) {
    this.sent = act;
    this.originP = act.p;
    this.per = act.per ?? SkillEffectType.Hero;
    this.targets = targetsOf(act);
  }

  /** The viewer is the defender: all slots change sides. */
  changeToDefer(): void {
    // Sets the mapping instead of flipping it, so a second call changes nothing. `originP` and the
    // targets stay slots as sent.
    this.seatOf = parseIndexToPosInDefer;
  }

  getActTime = (): number => this.sent.t;
  getIsActTime = (now: number): boolean => now >= this.sent.t;
  getActType = (): FightAct => this.sent.a;
  getInfluence = (): FightInfluence => this.seatOf(this.originP).influence;
  getPos = (): number => this.seatOf(this.originP).pos;
  getIsSender = (side: FightInfluence, pos: number): boolean => side === this.getInfluence() && pos === this.getPos();

  getSkillId = (): number => this.sent.s ?? 0;
  getSEffectDict = () => this.sent.st;
  getSkillTargets = (): readonly number[] => this.targets;
  getSkillSeats = (): Seat[] => this.targets.map((target) => this.seatOf(target));

  getSubHp = (): number => this.sent.d ?? 0;
  getAddHp = (): number => this.sent.c ?? 0;
  getIsDod = (): boolean => this.sent.dod === 1;
  getIsBok = (): boolean => this.sent.bok === 1;
  getIsCrt = (): boolean => this.sent.crt === 1;

  getEffectId = (): number | undefined => this.sent.e;
  getIsEffect = (): boolean => this.sent.es === 1;
  getCleanEffect = (): readonly number[] => this.sent.clr ?? [];

  /**
   * Undefined if the act does not mention it, so an anger of 0 can be told from silence; the troop
   * numbers above fall back to 0.
   */
  getAnger = (): number | undefined => this.sent.n;
  getAtkInterval = (): number | undefined => this.sent.x;
  getAtkBefore = (): number | undefined => this.sent.y;
}
