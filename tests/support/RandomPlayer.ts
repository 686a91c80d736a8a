import { LoginUtil } from '#boot/LoginUtil.ts';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { TextInput } from '#engine/input/TextInput.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { typeName } from '#framework/kit/typeName.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { type Chance, oneOf } from '#server/core/drops.ts';
import type { Client } from './client.ts';
import { partsOf } from './screen.ts';
import { whatIsShown } from './whatIsShown.ts';

const words = ['0', '7', '99999999999', '-1', ' ', 'Cao Cao', '曹操', '<u>&"{0}', '😀'.repeat(40)];
/** What a player who wants out taps first. He may be asked whether he is sure, and a closed server leads nowhere. */
const exits = /close|back|cancel|skip|okBtn|enterBtn|selectServerBar|LoginServerItem/i;

/** Plays with a finger and no plan. It knows no screen, so it plays on those that are still to come. */
export class RandomPlayer {
  /** What it has done, for the report of a failure. */
  readonly moves: string[] = [];
  taps = 0;

  constructor(private readonly chance: Chance) {}

  /** Mostly something that takes a touch, now and then twice; else any place. */
  tap(part = this.chance() < 0.9 ? this.reachable() : undefined): void {
    const { x, y } = part ? middleOf(part) : this.anywhere();
    this.moves.push(part ? `tap ${pathOf(part)}` : `tap at ${x}, ${y}`);
    this.taps += 1;
    for (let times = this.chance() < 0.2 ? 2 : 1; times > 0; times--) {
      stage.touches.begin(x, y);
      stage.touches.end(x, y);
    }
  }

  async drag(client: Client): Promise<void> {
    const [from, to] = [this.anywhere(), this.anywhere()];
    this.moves.push(`drag from ${from.x}, ${from.y} to ${to.x}, ${to.y}`);
    stage.touches.begin(from.x, from.y);
    for (const share of [0.3, 0.7, 1]) {
      stage.touches.move(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
      await client.wait(16);
    }
    stage.touches.end(to.x, to.y);
  }

  /** Does what the tutorial or a popup asks for. False if nothing does. */
  follow(): boolean {
    const { part } = whatIsShown() ?? {};
    if (part) this.tap(part);
    return part !== undefined;
  }

  /** False if there is no field to type in. */
  type(): boolean {
    const field = this.reachable((part) => part instanceof TextInput);
    if (!(field instanceof TextInput)) return false;
    const text = oneOf(words, this.chance) ?? '';
    this.moves.push(`type ${text} in ${pathOf(field)}`);
    field.type(text);
    field.blur();
    return true;
  }

  /** Taps its way back to the city. False if there is none. */
  async goHome(client: Client): Promise<boolean> {
    for (let tries = 0; tries < 300 && !isHome(); tries++) {
      const luck = this.chance();
      if (luck > 0.2 || !this.follow()) this.tap(luck < 0.8 ? this.exit() : undefined);
      await client.wait(300);
    }
    return isHome();
  }

  /** The scene and the open views. */
  whereabouts(): string {
    const { SceneManager, ViewManager } = App;
    const open = ViewManager.registered.filter(({ key }) => ViewManager.isOpen(key)).map(({ view }) => view);
    return [SceneManager.getCurrScene(), ...open].join(', ');
  }

  /** Any part that a touch on its middle reaches. */
  private reachable(isWanted = (_: Part) => true): Part | undefined {
    const parts = partsOf(stage).filter(isWanted);
    while (parts.length > 0) {
      const [part] = parts.splice(Math.floor(this.chance() * parts.length), 1);
      if (part && isReachable(part)) return part;
    }
    return undefined;
  }

  /** Any of them: a button that cancels something may stay, where the window's own one leads out. */
  private exit(): Part | undefined {
    const isInWorld = App.SceneManager.getCurrScene() === SceneConsts.WORLD;
    const leadsOut = (part: Part) => exits.test(part.name || typeName(part)) || (isInWorld && part.name === 'city');
    return oneOf(
      partsOf(stage).filter((part) => leadsOut(part) && isReachable(part)),
      this.chance,
    );
  }

  private anywhere(): { x: number; y: number } {
    return { x: Math.floor(this.chance() * stage.width), y: Math.floor(this.chance() * stage.height) };
  }
}

function isReachable(part: Part): boolean {
  if (!part.takesTouch(part.width / 2, part.height / 2)) return false;
  const { x, y } = middleOf(part);
  return stage.contains(x, y) && stage.touches.partAt(x, y) === part;
}

const middleOf = (part: Part) => toStage(part, part.width / 2, part.height / 2);

function pathOf(part: Part): string {
  const views: unknown[] = App.ViewManager.registered.map(({ key }) => App.ViewManager.getOpenView(key));
  let holder: Part | undefined = part;
  while (holder && !views.includes(holder)) holder = holder.parent;
  return `${part.name || typeName(part)}${holder ? ` of ${typeName(holder)}` : ''}`;
}

/** A new lord sees nothing but the first chapter before he has ended it. Until then its map is his home. */
export const isPrologue = (): boolean => App.SceneManager.getCurrScene() === SceneConsts.GUIDECHAPTER;

const isOnHomeMap = (): boolean => {
  const { registered } = App.ViewManager;
  const shows = ({ key }: (typeof registered)[number]) => App.ViewManager.getOpenView(key as ViewId)?.onStage;
  return isPrologue()
    ? registered.every((view) => view.key === ViewConst.GuideChapter || !shows(view))
    : App.SceneManager.getCurrScene() === SceneConsts.HOME && !App.ViewManager.isOtherView();
};

const isHome = (): boolean =>
  isOnHomeMap() &&
  App.Socket.isConnecting() &&
  App.StageUtils.getUIStage().touchChildren &&
  SequeneceUtils.getIsSequeneceFree() &&
  Object.keys(LoginUtil.loginUis).length === 0;
