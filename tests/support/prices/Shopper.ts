import { CountChooser } from '#common/counts/CountChooser.ts';
import { Button, type Price } from '#engine/controls/Button.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { balances } from '#server/core/balances.ts';
import { Reason, refuse } from '#server/core/refuse.ts';
import { pairs, sumOf } from '#server/core/Tables.ts';
import { phases } from '#server/modules/activity/phases.ts';
import { runs } from '#server/modules/activity/runs.ts';
import { eventOf, knowEventPages, type Opening, openView } from '#tools/gallery/views.ts';
import type { Client } from '../client.ts';
import { Fortune, type Things } from '../deeds/Fortune.ts';
import { goHome } from '../deeds/places.ts';
import { isFree, partsOf } from '../screen.ts';
import { toasts } from '../taps.ts';

/** A button that may take something, on a screen as the lord sees it. */
export interface Offer {
  /** The same whenever its screen opens. Those in the rows of a list share it, if they are paid in the same. */
  readonly name: string;
  readonly button: Button;
  /** On the button, or above that of a draw. Others stand somewhere on the screen. */
  readonly price: Price | undefined;
  /** The offer says that it is free. */
  readonly isFree: boolean;
  /** Names of all pictures, and all numbers that stand there. */
  readonly pictures: ReadonlySet<string>;
  readonly amounts: ReadonlySet<string>;
}

/** What the server takes, and the number of the request for which it does. */
interface Bill {
  readonly request: string;
  readonly costs: Things;
}

/** What came of a tap on it. */
export interface Deal extends Bill {
  readonly asked: string;
  /** By a toast, a question or another window, which may lead to more. */
  readonly isTold: boolean;
}

const { coin, gold, jade, copper } = Resources;
/** Enough of what shops take: money, and the currencies of all modes. */
const plenty: Things = Object.fromEntries(
  [coin, gold, jade, copper, ...Object.keys(balances).filter((id) => Number(id) > jade)].map((id) => [id, 90_000]),
);

const question = () =>
  App.ViewManager.getOpenView(ViewConst.CommonAlert) ?? App.ViewManager.getOpenView(ViewConst.CommonTipView);
/** Some pages of events have pages of their own. */
const holderOf = (id: number) => App.ViewManager.registered.find(({ key }) => key === id)?.parentKey ?? 0;
const openViews = () => App.ViewManager.registered.map(({ key }) => key).filter((key) => App.ViewManager.isOpen(key));

/**
 * Goes from screen to screen with just as much as the test gives him, and asks what things cost. He never buys, so nothing
 * changes, unless he is told to.
 */
export class Shopper {
  private readonly home: Fortune;
  /** The only event that runs: others change prices. */
  private event: number | undefined;
  /** How many he takes at once, where a screen lets him choose. */
  count = 1;
  /** Whether the screen that he looked at last does. */
  canChoose = false;
  private request = '';
  private bill: Bill = { request: '', costs: {} };

  constructor(
    private readonly client: Client,
    buys = false,
  ) {
    const { lord } = client.server;
    for (const event of lord.of(runs).keys()) phases.remove(lord, event);
    this.home = new Fortune(lord);
    knowEventPages();
    if (!buys) this.keepFromPaying();
  }

  /** The server notes what it would take for a request, and refuses. */
  private keepFromPaying(): void {
    const { server } = this.client;
    const { lord } = server;
    const note = server.noteRequest.bind(server);
    server.noteRequest = (key, body) => {
      this.request = key;
      // It is answered at once.
      queueMicrotask(() => {
        this.request = '';
      });
      note(key, body);
    };
    const pay = lord.pay.bind(lord);
    lord.pay = (price, times = 1) => {
      const { request } = this;
      const costs = sumOf(typeof price === 'string' ? pairs(price) : price).filter(([, amount]) => amount * times > 0);
      // Battles far away also take troops.
      if (costs.length === 0 || !request) return pay(price, times);
      this.bill = { request, costs: Object.fromEntries(costs.map(([id, amount]) => [id, amount * times])) };
      return refuse(Reason.failed);
    };
  }

  /** An empty purse, and an empty bag. */
  get nothing(): Things {
    const ids = [...Object.keys(plenty).map(Number), ...this.client.server.lord.items.keys()];
    return Object.fromEntries(ids.map((id) => [id, 0]));
  }

  /** Opens a screen, and gives all buttons on it that may take something. `has`: what he owns in other amounts. */
  async visit(opening: Opening, has: Things = {}, open = openView): Promise<Offer[]> {
    const { client, home } = this;
    await goHome(client);
    home.restore({ ...plenty, ...has });
    await client.wait(0);
    this.startEvent(opening);
    return this.look(opening, open);
  }

  /** The same when he has done something there: the event goes on, and so does what he owns. */
  async comeBack(opening: Opening, open = openView): Promise<Offer[]> {
    const { client } = this;
    await goHome(client);
    new Fortune(client.server.lord).restore(plenty);
    return this.look(opening, open);
  }

  private startEvent(opening: Opening): void {
    const { lord } = this.client.server;
    if (this.event) phases.remove(lord, this.event);
    this.event = eventOf(opening.id) ?? eventOf(holderOf(opening.id));
    if (this.event) phases.start(lord, this.event);
  }

  private async look(opening: Opening, open: (opening: Opening) => void): Promise<Offer[]> {
    const before = new Set(partsOf(stage));
    open(opening);
    await this.client.wait(50);
    const parts = () => partsOf(stage).filter((part) => !before.has(part));
    const choosers = parts().filter((part) => part instanceof CountChooser);
    this.canChoose = choosers.length > 0;
    for (const { plusBtn } of choosers)
      for (let more = 1; more < this.count && canTap(plusBtn); more++) await this.client.tap(plusBtn);
    return offersAmong(this.count > 1 ? `${opening.name}×${this.count}` : opening.name, parts());
  }

  /** Taps the button, and says yes to each question. */
  async take({ button }: Offer): Promise<Deal> {
    const { client } = this;
    const [said, views] = [toasts(), openViews()];
    this.bill = { request: '', costs: {} };
    await client.tap(button);
    await client.wait(50);
    const asked: string[] = [];
    for (let view = question(); view && asked.length < 4; view = question()) {
      asked.push(view.contentLb.text);
      await client.tap(view.okBtn);
      await client.wait(50);
    }
    const isTold = said.length + asked.length > 0 || openViews().some((view) => !views.includes(view));
    return { ...this.bill, asked: asked.join('\n'), isTold };
  }
}

interface DrawButton extends Group {
  readonly priceImg?: Image;
  readonly priceLb?: Label;
}

const exits = /close|back|cancel/i;

function canTap(button: Button): boolean {
  const { x, y } = toStage(button, button.width / 2, button.height / 2);
  return button.enabled && isFree(button, x, y);
}

const isLive = (button: Button): boolean =>
  !exits.test(button.name) && !!(button.price || button.colour) && canTap(button);

function offersAmong(screen: string, parts: readonly Part[]): Offer[] {
  const pictures = new Set(parts.flatMap((part) => (part instanceof Image ? part.source : [])));
  const texts = parts.flatMap((part) => (part instanceof Label ? part.text : []));
  const buttons = parts.filter((part): part is Button => part instanceof Button && isLive(part));
  const amounts = new Set(texts.flatMap((text) => text.match(/\d[\d.,]*[KM]?/g) ?? []));
  return buttons.map((button) => {
    const { priceImg, priceLb } = button.parent as DrawButton;
    const amount = priceLb?.text ?? '';
    const price = button.price ?? (priceImg && /^\d/.test(amount) ? { icon: priceImg.source, amount } : undefined);
    const isFree = [button.label, amount].some((text) => text.startsWith(App.tr(12139)));
    return { name: nameOf(screen, button), button, price, isFree, pictures, amounts };
  });
}

function nameOf(screen: string, button: Button): string {
  const holders: string[] = [];
  for (let part = button.parent; part && part !== stage; part = part.parent) if (part.name) holders.push(part.name);
  const holder = holders.find((each) => !/Content$/.test(each)) ?? '';
  const what = button.price?.icon ?? button.label;
  return `${screen.split('.')[0]} ${holder}/${button.name} ${what}`.replace(/\d+/g, '#').trim();
}
