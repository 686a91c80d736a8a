import { clock } from '#engine/clock.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { marchActionsOf } from '../../menus/march/marchActions.ts';
import { WarLineHeroMenu } from '../../menus/march/WarLineHeroMenu.ts';
import { LeaguePlaceView } from '../../menus/placement/LeaguePlaceView.ts';
import { WorldMigrationMenu } from '../../menus/placement/WorldMigrationMenu.ts';
import { WorldMigrationView } from '../../menus/placement/WorldMigrationView.ts';
import { WorldDotMenu } from '../../menus/ring/WorldDotMenu.ts';
import type { TaskMovePush } from '../../world/records/TaskMovePush.ts';
import type { ViewDotMsg } from '../../world/records/ViewDotMsg.ts';
import { WorldHud } from './WorldHud.ts';

type Closable = Part & { close(): void };

const menuClasses = { WorldDotMenu, WorldMigrationMenu, WorldMigrationView, LeaguePlaceView, WarLineHeroMenu };

type Menus = { [Name in keyof typeof menuClasses]: InstanceType<(typeof menuClasses)[Name]> };

const classes: { readonly [Name in keyof Menus]: new () => Menus[Name] } = menuClasses;

/** Closes a part at once and frees it a moment later: the tap that leaves the world may still be at work in it. */
export function dismiss(part: Closable): void {
  part.close();
  part.removeFromParent();
  clock.after(0, () => part.destroy());
}

/**
 * Part of the world's screen: the menus over the map. Each is made when it is first needed, and then only shown and
 * hidden.
 */
export class WorldMenus extends WorldHud {
  protected menus: Partial<Menus> = {};

  /** `closed` runs when the menu hides itself. */
  showDotMenu(dot: ViewDotMsg, closed: () => void): void {
    this.chosen(dot);
    this.menu('WorldDotMenu').initData(dot, () => {
      this.chosen();
      closed();
    });
  }

  hideDotMenu(): void {
    this.shown('WorldDotMenu')?.hide();
  }

  showMigrationMenu(row: number, col: number, closed: () => void): void {
    this.chosen({ x: row, y: col });
    this.menu('WorldMigrationMenu').initData(row, col, () => {
      this.chosen();
      closed();
    });
  }

  showMigrationView(): void {
    this.menu('WorldMigrationView').initData();
    this.updatePlacements();
  }

  showLeaguePlaceView(kind: number, building: number): void {
    this.menu('LeaguePlaceView').initData(kind, building);
    this.updatePlacements();
  }

  showWarLineHeroMenu(march: TaskMovePush, closed: () => void): void {
    // Its ring stands in the middle, wherever the march is by then. Without one the land stays as it is.
    if (marchActionsOf(march).length > 0) this.chosen(this.getCenterPos());
    this.menu('WarLineHeroMenu').initData(march, () => {
      this.chosen();
      closed();
    });
  }

  hideMigrationMenu = (): void => {
    const menu = this.shown('WorldMigrationMenu');
    menu?.close();
    if (menu) this.chosen();
  };
  hideMigrationView = (): void => this.shown('WorldMigrationView')?.close();
  hideLeaguePlaceView = (): void => this.shown('LeaguePlaceView')?.close();
  hideWarLineHeroMenu = (): void => {
    const menu = this.shown('WarLineHeroMenu');
    menu?.close();
    if (menu) this.chosen();
  };

  override updateCenterPos(row: number, col: number, x: number, y: number): void {
    super.updateCenterPos(row, col, x, y);
    this.updatePlacements();
  }

  /** What is being placed stays in the middle of the screen, and looks at the tiles there. */
  protected updatePlacements(): void {
    const { x, y } = this.centerPoint;
    this.shown('WorldMigrationView')?.updateView(x, y);
    this.shown('LeaguePlaceView')?.updateView(x, y);
  }

  protected shown<Name extends keyof Menus>(name: Name): Menus[Name] | undefined {
    const menu: Menus[Name] | undefined = this.menus[name];
    return menu?.visible ? menu : undefined;
  }

  protected closeMenus(): void {
    Object.values(this.menus).forEach(dismiss);
    this.menus = {};
  }

  /** The menu of that name. Its `initData` shows it. */
  private menu<Name extends keyof Menus>(name: Name): Menus[Name] {
    const menu: Menus[Name] = this.menus[name] ?? new classes[name]();
    if (!menu.parent) this.dotMenuGroup.add(menu);
    App.ViewManager.noteOpening(ViewConst.WorldBase);
    this.menus[name] = menu;
    return menu;
  }
}
