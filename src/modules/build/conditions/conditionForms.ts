import type { ButtonColour } from '#engine/controls/Button.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import type { ConditionKind } from '../build/ConditionKind.ts';
import type { Condition } from '../build/records/Condition.ts';

/** How one condition is shown. */
interface ConditionLooks {
  readonly icon: string;
  readonly text: string;
  readonly isMet: boolean;
  /** How far the player is, where that is not far enough. */
  readonly stand?: string;
  /** Word on the button that leads to what fulfils it; '' for none. */
  readonly way: string;
  readonly colour?: ButtonColour;
}

type Of<Kind> = Extract<Condition, { readonly kind: Kind }>;

/** A kind of condition: its row, and where the row's button leads. */
interface ConditionForm<Kind extends ConditionKind> {
  /** Seconds left of what it waits for. */
  left?(condition: Of<Kind>): number;
  looks(condition: Of<Kind>, left: number): ConditionLooks;
  follow(condition: Of<Kind>, left: number): unknown;
}

const forms = new Map<ConditionKind, ConditionForm<ConditionKind>>();

/** A module brings the kinds that only it knows. */
export const addCondition = <Kind extends ConditionKind>(kind: Kind, form: ConditionForm<Kind>): void =>
  void forms.set(kind, form as unknown as ConditionForm<ConditionKind>);

export const formOf = (kind: ConditionKind): ConditionForm<ConditionKind> | undefined =>
  forms.get(kind) ?? reportMissing(`condition ${kind}`);

export const timeLeft = (condition: Condition): number => formOf(condition.kind)?.left?.(condition) ?? 0;

export const looksOf = (condition: Condition, left: number): ConditionLooks =>
  formOf(condition.kind)?.looks(condition, left) ?? { icon: '', text: '', isMet: false, way: '' };

/** Leads the player to what fulfils a condition. */
export const follow = (condition: Condition): unknown => formOf(condition.kind)?.follow(condition, timeLeft(condition));
