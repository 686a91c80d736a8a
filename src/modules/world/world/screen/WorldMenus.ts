import { clock } from '#engine/clock.ts';
import type { Part } from '#engine/display/Part.ts';
import type { Messages } from '#framework/net/Messages.ts';
import type { TaskMovePush } from '../records/TaskMovePush.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { WorldHud } from './WorldHud.ts';

export type Closable = Part & { close(): void };

/** What the screen needs of the five menus over the map. */
interface Menus {
  WorldDotMenu: Closable & {
    initData(dot: ViewDotMsg, closed: () => void): void;
    hide(): void;
    updateViewByDotKey(key: number): void;
    disappearDot(key: number): void;
  };
  WorldMigrationMenu: Closable & { initData(row: number, col: number, closed: () => void): void };
  WorldMigrationView: Closable & { initData(): void; updateView(x: number, y: number): void };
  LeaguePlaceView: Closable & {
    initData(kind: number, building: number): void;
    updateView(x: number, y: number): void;
  };
  WarLineHeroMenu: Closable & {
    initData(march: TaskMovePush, closed: () => void): void;
    updateView(): void;
    updateTaskMovPush(march: TaskMovePush): void;
    updateViewBy4746(leader: Messages['WORLD_LOOK_MARCHLINE_RES']): void;
  };
}

const classes: { readonly [Name in keyof Menus]?: new () => Menus[Name] } = {};

/** Closes a part at once and frees it a moment later: the tap that leaves the world may still be at work in it. */
export function dismiss(part: Closable): void {
  part.close();
  part.removeFromParent();
  clock.after(0, () => part.destroy());
}

/** Of the world's screen: the menus over the map. Each is made when it is first needed, and then only shown and hidden. */
export class WorldMenus extends WorldHud {
  protected menus: Partial<Menus> = {};

  /** `closed` runs when the menu hides itself. */
  showDotMenu(dot: ViewDotMsg, closed: () => void): void {
    this.showMenu('WorldDotMenu')?.initData(dot, closed);
  }

  hideDotMenu(): void {
    this.shown('WorldDotMenu')?.hide();
  }

  showMigrationMenu(row: number, col: number, closed: () => void): void {
    this.showMenu('WorldMigrationMenu')?.initData(row, col, closed);
  }

  showMigrationView(): void {
    this.showMenu('WorldMigrationView')?.initData();
    this.updatePlacements();
  }

  showLeaguePlaceView(kind: number, building: number): void {
    this.showMenu('LeaguePlaceView')?.initData(kind, building);
    this.updatePlacements();
  }

  showWarLineHeroMenu(march: TaskMovePush, closed: () => void): void {
    this.showMenu('WarLineHeroMenu')?.initData(march, closed);
  }

  hideMigrationMenu = (): void => this.hideMenu('WorldMigrationMenu');
  hideMigrationView = (): void => this.hideMenu('WorldMigrationView');
  hideLeaguePlaceView = (): void => this.hideMenu('LeaguePlaceView');
  hideWarLineHeroMenu = (): void => this.hideMenu('WarLineHeroMenu');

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

  private showMenu<Name extends keyof Menus>(name: Name): Menus[Name] | undefined {
    const Menu = classes[name];
    if (!Menu) return undefined;
    const menu: Menus[Name] = this.menus[name] ?? this.dotMenuGroup.add(new Menu());
    this.menus[name] = menu;
    menu.visible = true;
    return menu;
  }

  private hideMenu(name: keyof Menus): void {
    const menu = this.menus[name];
    if (menu) menu.visible = false;
  }
}
