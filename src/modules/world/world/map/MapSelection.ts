import { assign } from '#engine/assign.ts';
import type { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { popupOf } from '../mapObjects.ts';
import { worldModel } from '../neighbours.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { reachOf } from '../rules/reach.ts';
import type { DotBase } from '../sprites/DotBase.ts';
import { showAt } from '../sprites/DotEffects.ts';
import { WorldUtils } from '../WorldUtils.ts';
import type { MapCamera } from './MapCamera.ts';
import type { MapGroups } from './MapGroups.ts';
import type { MapSprites } from './MapSprites.ts';

const plain = 0xffffff;
/** What is tapped turns dark, and light again in steps of `flashStep` milliseconds. */
const dark = 0x999999;
const lighter = [0xcccccc, plain];
const flashStep = 100;

const markAt = (mark: Image, { x, y }: Point): void => showAt(mark, x, y);

/** The tile or the object that the player has tapped. */
export class MapSelection {
  private clickedDotBase: DotBase | undefined;

  constructor(
    private readonly camera: MapCamera,
    private readonly groups: MapGroups,
    private readonly sprites: MapSprites,
  ) {
    // The sprite of the chosen object is about to be given another one.
    sprites.on('leaving', (sprite) => sprite === this.clickedDotBase && this.resetClickedDot());
  }

  open(row: number, col: number): void {
    const dot = worldModel().getViewDotMsgByDotKey(WorldUtils.getDotKey(row, col));
    const popup = dot && popupOf(dot.t);
    if (popup) App.ViewManager.open(popup, dot);
    else if (dot) this.chooseObject(dot);
    else this.chooseTile(row, col);
  }

  readonly resetClickedDot = (): void => {
    const picture = this.clickedDotBase?.getDotImg();
    if (picture) picture.tint = plain;
    this.clickedDotBase?.hideClicked();
    this.clickedDotBase = undefined;
    this.hideMarks();
    App.TimerManager.removeAll(this);
  };

  readonly hideMigrationMenu = (): void => {
    WorldUtils.getWorldView()?.hideMigrationMenu();
    this.hideMarks();
  };

  private hideMarks(): void {
    const { tileMark, siteMark, placeMark, towerRange } = this.groups;
    for (const mark of [tileMark, siteMark, placeMark, towerRange]) mark.visible = false;
  }

  private chooseObject(dot: ViewDotMsg): void {
    const place = dot.getMapPos();
    const isMine = dot.t === ViewDotType.mine;
    this.camera.jumpToMapPos(place.x, place.y);
    this.clickedDotBase = this.sprites.getDotBase(isMine ? dot.getMineShowStartDotKey() : dot.getStartDotKey(), dot.t);
    if (isMine) {
      markAt(this.groups.siteMark, dot.getMineShowPos());
      markAt(this.groups.placeMark, place);
    } else if (dot.t === ViewDotType.bartizan) this.showRange(dot);

    const showMenu = () => {
      this.clickedDotBase?.showClicked();
      WorldUtils.getWorldView()?.showDotMenu(dot, this.resetClickedDot);
    };
    const picture = this.clickedDotBase?.getDotImg();
    if (picture) this.showImgClickedEffect(picture, showMenu);
    else showMenu();
  }

  private showRange(tower: ViewDotMsg): void {
    const { width, height } = reachOf(tower);
    if (!width) return;
    assign(this.groups.towerRange, { width, height, anchorX: width / 2, anchorY: height / 2 });
    markAt(this.groups.towerRange, tower.getMapPos());
  }

  private chooseTile(row: number, col: number): void {
    const { tileMark } = this.groups;
    this.camera.jumpToDotPos(row, col);
    markAt(tileMark, WorldUtils.getMapPosByDotPos(row, col));
    this.showImgClickedEffect(tileMark, () =>
      WorldUtils.getWorldView()?.showMigrationMenu(row, col, this.hideMigrationMenu),
    );
  }

  private showImgClickedEffect(image: Image, done: () => void): void {
    let index = 0;
    image.tint = dark;
    const step = () => {
      image.tint = lighter[index++] ?? plain;
      if (index === lighter.length) done();
    };
    App.TimerManager.doTimer(flashStep, lighter.length, step, this);
  }
}
