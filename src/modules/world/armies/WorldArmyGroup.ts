import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Plane } from '#engine/display/Plane.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { ArrowLine, Arrows } from './ArrowLine.ts';
import { distanceOf, headingOf, marchSheet } from './headings.ts';
import { type HeadBadge, WarLineHeroHead } from './WarLineHeroHead.ts';

type Arrived = (() => unknown) | undefined;

/** A hero and his troops on a straight march, above a line of arrows. Its owner releases it, at the latest when he closes. */
export class WorldArmyGroup {
  private troopsTypes: readonly HeroKind[] = [HeroKind.Infantry, HeroKind.Sowar, HeroKind.Archer, HeroKind.Adviser];
  private hideArmy = true;
  /** By itself own armies and allies are blue, others red. */
  isBlue: boolean | undefined;
  private armyGroup: Plane | undefined;
  /** The hero first. */
  private mcList: readonly MovieClipEx[] = [];
  private heroHead: WarLineHeroHead | undefined;
  private lineImg: ArrowLine | undefined;

  /** `moveDt` in ms. For an army that is under way it is the time left, and `totalTime` that of the whole march in seconds. */
  setData(
    container: Group,
    start: Point,
    end: Point,
    moveDt: number,
    arrived?: Arrived,
    scale = 1.5,
    isOwn = true,
    line = '',
    totalTime = 0,
  ): void {
    this.lineShow(container, start, end, line || (isOwn ? Arrows.green : Arrows.red));
    this.heroShow(container, start, end, scale, isOwn);
    const done = totalTime === 0 ? 0 : 1 - moveDt / 1000 / totalTime;
    this.move({ x: start.x + (end.x - start.x) * done, y: start.y + (end.y - start.y) * done }, end, moveDt, arrived);
  }

  /** A hero with one rider, as they gather in the first chapter. */
  setGuideChapterData(
    container: Group,
    start: Point,
    end: Point,
    moveDt: number,
    arrived?: Arrived,
    line?: string,
    hideArmy = true,
  ): void {
    this.hideArmy = hideArmy;
    this.setTroopsTypes();
    if (line) this.lineShow(container, start, end, line);
    this.heroShow(container, start, end, 1, true);
    this.move(start, end, moveDt, arrived);
  }

  /** Sets the kinds of troops of the figures that are made from now on. */
  setTroopsTypes(kinds: readonly HeroKind[] = [HeroKind.Sowar]): void {
    this.troopsTypes = kinds;
  }

  updateHeroHead(badge?: HeadBadge): void {
    const place = { anchorX: '50%', anchorY: '100%', scale: 0.75, y: -50 } as const;
    this.heroHead ??= this.armyGroup?.add(assign(new WarLineHeroHead(), place));
    if (badge) this.heroHead?.updateUI(badge);
  }

  setHeroHeadVis(isShown: boolean): void {
    if (this.heroHead) this.heroHead.visible = isShown;
  }

  /** Stops the army where it is: it never arrives. */
  removeArmyTween(): void {
    if (this.armyGroup) Tween.remove(this.armyGroup);
  }

  /** Afterwards it can march again, with new figures. */
  release(): void {
    this.removeArmyTween();
    this.armyGroup?.destroy();
    this.lineImg?.destroy();
    this.armyGroup = this.lineImg = this.heroHead = undefined;
    this.mcList = [];
  }

  private lineShow(container: Group, start: Point, end: Point, source: string): void {
    this.lineImg ??= container.add(new ArrowLine(source));
    this.lineImg.span(start, end, Math.ceil);
    assign(this.lineImg, { streams: true, visible: true });
  }

  private heroShow(container: Group, start: Point, end: Point, scale: number, isOwn: boolean): void {
    const { MathUtils } = App;
    const angle = MathUtils.getAngleIn360(MathUtils.getAngle(MathUtils.getRadian2(start.x, start.y, end.x, end.y)));
    const backwards = MathUtils.getAngleIn360(angle - 180);
    this.armyGroup ??= assign(new Plane(), { touchChildren: false });
    const army = container.add(this.armyGroup);
    if (this.mcList.length === 0) this.mcList = this.figures(angle, scale, isOwn);
    for (const [place, figure] of this.mcList.entries()) {
      figure.setPosition(...MathUtils.getAngelPos(0, 0, backwards, distanceOf(place)));
    }
    const isHeroOnTop = backwards <= 180;
    for (const [at, figure] of (isHeroOnTop ? this.mcList.toReversed() : this.mcList).entries()) army.add(figure, at);
  }

  private figures(angle: number, scale: number, isOwn: boolean): MovieClipEx[] {
    const { lineDir, isMirrored } = headingOf(angle);
    return (['hero', ...this.troopsTypes] as const).map((kind) => {
      const figure = assign(new MovieClipEx(), { anchorX: 100, anchorY: 100 });
      const run = () => figure.gotoAction('run');
      figure.initMc(marchSheet(kind, lineDir, this.isBlue ?? isOwn), run);
      figure.setScale(scale);
      figure.setFilpX(isMirrored);
      return figure;
    });
  }

  private move(from: Point, to: Point, moveDt: number, arrived: Arrived): void {
    if (!this.armyGroup) return;
    this.removeArmyTween();
    Tween.get(assign(this.armyGroup, { x: from.x, y: from.y, visible: true }))
      .to({ x: to.x, y: to.y }, moveDt)
      .call(() => this.completeArmyMove(arrived));
  }

  private completeArmyMove(arrived: Arrived): void {
    if (this.hideArmy) for (const part of [this.armyGroup, this.lineImg]) if (part) part.visible = false;
    arrived?.();
  }
}
