import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import { ArrowLine, Arrows, arrowStep } from '#modules/world/armies/ArrowLine.ts';
import { WorldArmyGroup } from '#modules/world/armies/WorldArmyGroup.ts';
import { bubbleOf, linesOf } from './bubbles.ts';
import { gatheringPoint, moveInpos, ownArmy } from './places.ts';

interface Layers {
  readonly armyGp: Group;
  /** Holds the lines and the bubbles. */
  readonly qbGp: Group;
  readonly mainBg: Group;
}

/** The armies whose heroes speak, in their order. */
const speakers = [1, 4, 6] as const;
/** Pixels a frame. */
const arrowSpeed = 5;

/** The eight heroes who gather before the last post, boast, and charge together. */
export class Coalition {
  private armyGroups: WorldArmyGroup[] = [];
  private lines: ArrowLine[] = [];
  private smallDialogs: Part[] = [];
  private movePixel = 0;
  /** How much of each line the armies have left behind. */
  private eaten = 0;

  constructor(private readonly layers: Layers) {}

  /** The allies ride to their places while they fade in. */
  moveIn(time: number, arrived?: () => void): void {
    const { armyGp } = this.layers;
    this.release();
    this.armyGroups = moveInpos.map(() => new WorldArmyGroup());
    this.eachFromBehind((army, { start, end, head }) => {
      army.setGuideChapterData(armyGp, start, end, time, undefined, undefined, false);
      army.updateHeroHead({ icon: head });
    });
    armyGp.alpha = 0;
    tweenOf(armyGp)
      .to({ alpha: 1 }, time)
      .call(() => arrived?.());
  }

  /** The last of them rides farthest back: drawn first, it hides nobody's face. */
  private eachFromBehind(act: (army: WorldArmyGroup, place: (typeof moveInpos)[number]) => void): void {
    for (const [at, place] of [...moveInpos.entries()].reverse()) {
      const army = this.armyGroups[at];
      if (army) act(army, place);
    }
  }

  /** Three speak, one after the other. `begun` is called as the first does, `done` when the player may act again. */
  boast(begun: () => void, done: () => void): void {
    const { mainBg } = this.layers;
    const lines = linesOf('herotalk');
    this.smallDialogs = speakers.map((army, turn) => {
      const { x, y } = moveInpos[army].end;
      const bubble = mainBg.add(assign(bubbleOf(lines[turn] ?? 0, x, y - 50), { alpha: 0 }));
      tweenOf(bubble)
        .wait(400 * (turn + 1))
        .call(() => this.setHeadVisible(army, false))
        .to({ alpha: 1 }, 250);
      return bubble;
    });
    tweenOf(mainBg).wait(400).call(begun).wait(1550).call(done).wait(1500).call(this.removeSmallDialogs, this);
  }

  removeSmallDialogs(): void {
    Tween.remove(this.layers.mainBg);
    for (const army of speakers) this.setHeadVisible(army, true);
    for (const bubble of this.smallDialogs.splice(0)) bubble.destroy();
  }

  setHeadVisible(army: number, isShown: boolean): void {
    this.armyGroups[army]?.setHeroHeadVis(isShown);
  }

  /** The charge. */
  armyGoAhead(time: number): void {
    if (this.armyGroups.length === 0) this.moveIn(0);
    this.removeSmallDialogs();
    this.eachFromBehind((army, { end }) =>
      army.setGuideChapterData(this.layers.armyGp, end, gatheringPoint, time, () => army.release()),
    );
    this.createMovingLine();
  }

  private createMovingLine(): void {
    this.removeLines();
    this.lines = moveInpos.map(({ end }, army) => {
      const line = this.layers.qbGp.add(new ArrowLine(army === ownArmy ? Arrows.green : Arrows.blue));
      line.span(end, gatheringPoint, Math.floor);
      return line;
    });
    App.TimerManager.doFrame(1, 0, this.onUpdateLineFrame, this);
  }

  /** Whenever the arrows jump back, each line loses its last one. */
  private onUpdateLineFrame(): void {
    this.movePixel += arrowSpeed;
    if (this.movePixel > arrowStep) {
      this.movePixel = 0;
      this.eaten += arrowStep;
      for (const line of this.lines) line.width = Math.max(0, line.width - arrowStep);
    }
    for (const line of this.lines) line.shift(this.eaten + this.movePixel);
  }

  private removeLines(): void {
    App.TimerManager.remove(this.onUpdateLineFrame, this);
    for (const line of this.lines.splice(0)) line.destroy();
    this.movePixel = 0;
    this.eaten = 0;
  }

  release(): void {
    Tween.remove(this.layers.armyGp);
    this.removeSmallDialogs();
    this.removeLines();
    for (const army of this.armyGroups.splice(0)) army.release();
  }
}
