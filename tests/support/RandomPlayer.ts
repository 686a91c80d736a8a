import { LoginUtil } from '#boot/LoginUtil.ts';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { TextInput } from '#engine/input/TextInput.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { typeName } from '#framework/kit/typeName.ts';
import { type Chance, oneOf } from '#server/core/drops.ts';
import type { Client } from './client.ts';
import { partsOf } from './screen.ts';

const words = ['0', '7', '99999999999', '-1', ' ', 'Cao Cao', '曹操', '<u>&"{0}', '😀'.repeat(40)];
/** What a player who wants out taps first. */
const exits = /close|back|cancel|skip|enterBtn/i;

/** Plays with a finger and no plan. It knows no screen, so it plays on those that are still to come. */
export class RandomPlayer {
  /** What it has done, for the report of a failure. */
  readonly moves: string[] = [];

  constructor(
    private readonly client: Client,
    private readonly chance: Chance,
  ) {}

  /** Mostly something that takes a touch, now and then twice; else any place. */
  tap(part = this.chance() < 0.9 ? oneOf(this.reachable(), this.chance) : undefined): void {
    const { x, y } = part ? middleOf(part) : this.anywhere();
    this.moves.push(part ? `tap ${pathOf(part)}` : `tap at ${x}, ${y}`);
    for (let times = this.chance() < 0.2 ? 2 : 1; times > 0; times--) {
      stage.touches.begin(x, y);
      stage.touches.end(x, y);
    }
  }

  async drag(): Promise<void> {
    const [from, to] = [this.anywhere(), this.anywhere()];
    this.moves.push(`drag from ${from.x}, ${from.y} to ${to.x}, ${to.y}`);
    stage.touches.begin(from.x, from.y);
    for (const share of [0.3, 0.7, 1]) {
      stage.touches.move(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
      await this.client.wait(16);
    }
    stage.touches.end(to.x, to.y);
  }

  /** False if there is no field to type in. */
  type(): boolean {
    const fields = this.reachable().filter((part) => part instanceof TextInput);
    const field = oneOf(fields, this.chance);
    if (!field) return false;
    const text = oneOf(words, this.chance) ?? '';
    this.moves.push(`type ${text} in ${pathOf(field)}`);
    field.type(text);
    field.blur();
    return true;
  }

  /** Taps its way back to the city. False if there is none. */
  async goHome(): Promise<boolean> {
    for (let tries = 0; tries < 300 && !isHome(); tries++) {
      const ways = this.reachable().filter(({ name }) => exits.test(name));
      this.tap(this.chance() < 0.8 ? ways.at(-1) : undefined);
      await this.client.wait(300);
    }
    return isHome();
  }

  /** Parts that a touch on their middle reaches. */
  private reachable(): Part[] {
    return partsOf(stage).filter((part) => {
      if (!part.takesTouch(part.width / 2, part.height / 2)) return false;
      const { x, y } = middleOf(part);
      return stage.contains(x, y) && stage.touches.partAt(x, y) === part;
    });
  }

  private anywhere(): { x: number; y: number } {
    return { x: Math.floor(this.chance() * stage.width), y: Math.floor(this.chance() * stage.height) };
  }
}

const middleOf = (part: Part) => toStage(part, part.width / 2, part.height / 2);

function pathOf(part: Part): string {
  const views: unknown[] = App.ViewManager.registered.map(({ key }) => App.ViewManager.getOpenView(key));
  let holder: Part | undefined = part;
  while (holder && !views.includes(holder)) holder = holder.parent;
  return `${part.name || typeName(part)}${holder ? ` of ${typeName(holder)}` : ''}`;
}

const isHome = (): boolean =>
  App.SceneManager.getCurrScene() === SceneConsts.HOME &&
  App.Socket.isConnecting() &&
  App.StageUtils.getUIStage().touchChildren &&
  !App.ViewManager.isOtherView() &&
  SequeneceUtils.getIsSequeneceFree() &&
  Object.keys(LoginUtil.loginUis).length === 0;
