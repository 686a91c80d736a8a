import { SkillConfig } from '#modules/hero/hero/skills/SkillConfig.ts';
import { FightHero } from '../actor/FightHero.ts';
import { effectRow } from '../effects/effectRow.ts';
import { FightConfig } from '../FightConfig.ts';
import { FightInfluence, FightType } from '../FightConst.ts';
import type { FightViewData } from '../FightViewData.ts';
import type { BattleReport } from '../messages.ts';
import { FightReport } from '../report/FightReport.ts';
import type { RptSide } from '../report/RptFight.ts';
import { Battlefield, type Layers } from './Battlefield.ts';
import { Camera, type Sight } from './Camera.ts';
import { risingAnger } from './Pauses.ts';
import { DialogueKind, Script } from './Script.ts';

/** What a playback needs of the screen that shows it. */
export interface Screen extends Layers, Sight {
  updateGameHp(side: FightInfluence, change: number): void;
  /** Ids of dialogue lines, separated by ";". */
  showDialogue(lines: string, done: () => void): void;
}

/** Frames from one sorting of the figures to the next. */
const sortInterval = 10;

/** Plays one report: its clock hands each act to its unit when the time has come. */
export class Playback extends Battlefield {
  readonly sides: Readonly<Record<FightInfluence, RptSide>>;
  readonly script: Script;
  readonly camera: Camera;
  /** In ms of battle time: what is left on the countdown, and what has passed. */
  time: number;
  overTime = 0;
  private readonly fightReport: FightReport;
  /** When the battle was decided. */
  private playEndTime: number | undefined;
  private sortTime = 0;

  constructor(
    private readonly screen: Screen,
    report: BattleReport,
    private readonly data: FightViewData,
  ) {
    super(screen);
    this.fightReport = new FightReport(report);
    const fight = this.fightReport.getRptFight();
    const [own, other] = data.isDefer ? [fight.defender, fight.attacker] : [fight.attacker, fight.defender];
    if (data.isDefer) for (const act of fight.getActs()) act.changeToDefer();
    this.sides = { [FightInfluence.LD]: own, [FightInfluence.RU]: other };
    this.time = fight.getTimeTop() || FightConfig.getInitNumber('fightTime');
    this.script = new Script(this, screen, data.postVo);
    this.camera = new Camera(screen);
  }

  /** Puts both armies on the field. */
  initScene(): void {
    for (const side of Object.values(FightInfluence)) {
      for (const unit of this.sides[side].units) this.armies.add(new FightHero(this, unit, side));
    }
    // After the figures. A title comes with its skill's flames, and the skill has to be over before the next one.
    this.clips.prepare([risingAnger, ...this.rows]);
  }

  /** All skills and effects that will be seen. */
  private get rows() {
    const acts = this.fightReport.getRptFight().getActs();
    return acts.flatMap((act) =>
      [SkillConfig.getBase(act.getSkillId()), effectRow(act.getEffectId() ?? 0, act.per)].flatMap((row) => row ?? []),
    );
  }

  /** The names of their sounds. */
  get sounds(): ReadonlySet<string> {
    return new Set(this.rows.flatMap(({ sound }) => sound ?? []));
  }

  get isBossFight(): boolean {
    const type = this.fightReport.getRptFight().getType();
    return type === FightType.Boss || type === FightType.MulitBoss;
  }

  get isGuideFight(): boolean {
    return this.fightReport.getRptFight().getType() === FightType.Guide;
  }

  updateGameHp(side: FightInfluence, change: number): void {
    this.screen.updateGameHp(side, change);
  }

  playAngerSkillEffect(caster: FightHero, skill: number): void {
    const darken = () => this.pauses.pauseAllByAngre(caster, skill);
    if (!this.script.checkFightDialog(DialogueKind.anger, caster.heroInfo.hid, darken)) darken();
  }

  /** One frame. True when the battle has been over for long enough. */
  onUpdateFrame(frameTime: number): boolean {
    const { pauses, armies } = this;
    FightConfig.frameTime = Math.min(frameTime, FightConfig.baseFrameTime);
    const elapsed = FightConfig.frameTime * this.speedRate;
    if (pauses.isPause) return false;
    if (this.isRelateUpdate) armies.updateFRelate();
    this.isRelateUpdate = false;
    this.updateHero(elapsed);
    for (const { soldiers, gauges } of armies.all) {
      for (const soldier of soldiers.values()) soldier.update(elapsed);
      gauges.updateBar(elapsed);
    }
    for (const skill of this.skills) skill.update(elapsed);
    if (pauses.caster) {
      pauses.update(elapsed);
    } else {
      this.time -= elapsed;
      this.overTime += elapsed;
    }
    this.shake.update(elapsed);
    this.tweener.update(elapsed);
    this.camera.follow(armies.all, elapsed);
    this.floating.update();
    if (this.sortTime++ % sortInterval === 0 && this.isSortWanted) this.sort();
    this.script.update(elapsed);
    return this.checkIsOver();
  }

  private updateHero(elapsed: number): void {
    const { pauses, armies } = this;
    if (pauses.caster) {
      pauses.caster.update(elapsed);
      return;
    }
    for (const unit of armies.all) {
      unit.isDoRptAct = false;
      unit.update(elapsed);
    }
    while (this.playNextAct(elapsed)) {
      this.script.checkFightDialog(DialogueKind.ending);
      if (pauses.isPause || pauses.caster) return;
    }
    const isReportDone = !this.fightReport.getCurrentFReportItem();
    for (const unit of armies.all) if (!unit.isDoRptAct) unit.doCommonAct(elapsed, isReportDone);
  }

  /** False if none is due, or if it has to wait. An act for an empty slot is passed over. */
  private playNextAct(elapsed: number): boolean {
    const act = this.fightReport.getCurrentFReportItem();
    if (!act?.getIsActTime(this.overTime) || this.time <= 0) return false;
    const unit = this.armies.getHero(act.getInfluence(), act.getPos());
    if (unit) unit.isDoRptAct = true;
    if (unit && !unit.doRptAct(elapsed, act)) return false;
    this.fightReport.finishCurrentFReportItem();
    return true;
  }

  private checkIsOver(): boolean {
    if (this.pauses.isPause || (this.time > 0 && this.fightReport.getCurrentFReportItem())) return false;
    this.playEndTime ??= this.overTime;
    return this.overTime - this.playEndTime >= this.data.closeDelay;
  }

  override cleanAllObj(): void {
    this.script.stop();
    super.cleanAllObj();
  }
}
