import type { StepRow } from './rows.ts';

const listOf = (cell: number | string | undefined): readonly string[] | undefined =>
  cell ? String(cell).split(':') : undefined;

/** The elements of a step's list as whole numbers: its kind, then its arguments. */
export const numbersOf = (list: readonly string[] | undefined): number[] =>
  (list ?? []).map((each) => Number.parseInt(each, 10));

/** One step of the tutorial. */
export class GuideVo {
  step = 0;
  /** The target of the story that starts it. */
  plotid: number | undefined;
  missionId: number | undefined;
  /** Absent: the run ends here. */
  nextStep: number | undefined;
  fingerId: number | undefined;
  /** `GuideFingerDir` */
  direction: number | undefined;
  /** 0 no dialog, 1 the speaker stands on the left, 2 on the right. */
  chatBox = 0;
  chatNpc: number | undefined;
  desc = '';
  tip = '';
  /** From the finger to the tip; it shows only if neither is 0. */
  tipX: number | undefined;
  tipY: number | undefined;
  sound: string | undefined;
  /** 1: nothing but the finger's control can be tapped. */
  force = 0;
  /** The screen to which the step jumps: a kind and its arguments. */
  interface: readonly string[] | undefined;
  /** With kind 2: milliseconds before the dialog shows. */
  windelayed: readonly string[] | undefined;
  /** A `GuideSpecialstep` and its arguments. */
  specialstep: readonly string[] | undefined;
  /** A `GUIDE_SWICH_TYPE` and its arguments. */
  switch: readonly string[] | undefined;
  // Carried along; nothing in the client reads them.
  condition: StepRow['condition'];
  SpecialEffects: StepRow['specialeffects'];
  mode: StepRow['mode'];
  fingerdelayed: StepRow['fingerdelayed'];
  movingtime: StepRow['movingtime'];
  buildId: StepRow['buildid'];
  getReady: StepRow['getready'];

  initData(row: StepRow): this {
    this.step = row.step;
    this.plotid = row.plotid || undefined;
    this.missionId = row.missionid || undefined;
    this.nextStep = row.nextstep || undefined;
    this.fingerId = row.fingerid || undefined;
    this.direction = row.direction;
    this.chatBox = row.chatbox ?? 0;
    this.chatNpc = row.chatnpc;
    this.desc = row.desc ?? '';
    this.tip = row.tip ?? '';
    [this.tipX, this.tipY] = numbersOf(listOf(row.tippoint));
    this.sound = row.sound;
    this.force = row.force ?? 0;
    this.interface = listOf(row.interface);
    this.windelayed = listOf(row.windelayed);
    this.specialstep = listOf(row.specialstep);
    this.switch = listOf(row.switch);
    this.condition = row.condition;
    this.SpecialEffects = row.specialeffects;
    this.mode = row.mode;
    this.fingerdelayed = row.fingerdelayed;
    this.movingtime = row.movingtime;
    this.buildId = row.buildid;
    this.getReady = row.getready;
    return this;
  }

  /** Its `GuideSpecialstep`, if it has one. */
  get specialKind(): number | undefined {
    return numbersOf(this.specialstep)[0];
  }
}
