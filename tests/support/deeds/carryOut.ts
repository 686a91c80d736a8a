import { Button, type Price } from '#engine/controls/Button.ts';
import { IconLabel } from '#engine/controls/IconLabel.ts';
import { Group } from '#engine/display/Group.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { chanceFrom } from '#server/core/drops.ts';
import type { RequestName } from '#server/core/GameModule.ts';
import type { Lord } from '#server/core/Lord.ts';
import { phases } from '#server/modules/activity/phases.ts';
import { runs } from '#server/modules/activity/runs.ts';
import type { Client } from '../client.ts';
import { partNamed } from '../screen.ts';
import { partAt, toasts } from '../taps.ts';
import { Fortune, type Things } from './Fortune.ts';
import { dotsTo, enter, goHome, type Place, prepare } from './places.ts';

export type Question = string | number;

interface More {
  /** For the test's name, where the row doesn't tell what is special about it. */
  readonly when?: string;
  /** Things that he owns in other amounts than his account gives him. */
  readonly has?: Things;
  /** Whatever else the server knows of him; the client is told. */
  readonly state?: (lord: Lord) => unknown;
  /** What happens while he looks, just before his last tap. What he would tap may be gone then. */
  readonly meanwhile?: (client: Client) => unknown;
  /**
   * The question that he must be asked: its text id, or some of its words; '' for none; a list if one follows the other.
   * Absent: it names the price, if that is in coins or gold.
   */
  readonly asks?: Question | readonly Question[];
  /** The client sends it whatever he owns: only the server looks. */
  readonly isUnchecked?: boolean;
  /** Words that he is told, and a view to which he is led. */
  readonly says?: string;
  readonly leads?: ViewId;
  /** Whether red dots lead from the city to the place, before it and after it. */
  readonly dots?: readonly [before: boolean, after: boolean];
}

/**
 * What a lord taps at a place (`partAt`), all that it takes from him, and the request that it sends; `null` for a body: that
 * must not go out.
 */
export type Deed = {
  [Name in RequestName]: readonly [
    place: Place,
    taps: string,
    costs: Things,
    request: Name,
    body: MessageBody<Name> | null,
    more?: More,
  ];
}[RequestName];

const question = () =>
  App.ViewManager.getOpenView(ViewConst.CommonAlert) ?? App.ViewManager.getOpenView(ViewConst.CommonTipView);

/** Says yes to each question. */
async function agree(client: Client): Promise<string[]> {
  const asked: string[] = [];
  for (let view = question(); view && asked.length < 4; view = question()) {
    asked.push(view.contentLb.text);
    await client.tap(view.okBtn);
    await client.wait(50);
  }
  return asked;
}

/** The price on a button, or above that of a draw. */
function priceOn(part: Part): Partial<Pick<Price, 'amount' | 'lacking'>> | undefined {
  if (part instanceof Button) {
    const above = part.parent?.children.find((each) => each instanceof IconLabel && /PriceLb$/.test(each.name));
    return part.price ?? (above instanceof IconLabel && /^\d/.test(above.text) ? { amount: above.text } : undefined);
  }
  const shown = part instanceof Group ? partNamed(part, 'priceLb') : undefined;
  if (!(shown instanceof Label && /^\d/.test(shown.text))) return undefined;
  return { amount: shown.text, lacking: shown.look.endsWith('bad') };
}

/** How the last part looks before he taps it. Not all that cost something show a price there. */
interface Look {
  readonly price?: ReturnType<typeof priceOn>;
  readonly isGrey?: boolean;
}

/** Taps the parts one after the other. */
async function press(client: Client, taps: string, meanwhile: More['meanwhile']): Promise<Look> {
  let look: Look = {};
  for (const path of taps.split(' ')) {
    const part = partAt(path);
    if (meanwhile && taps.endsWith(path)) {
      await meanwhile(client);
      await client.wait(50);
      try {
        await client.tap(part);
      } catch {
        // It is gone, or something lies over it.
      }
      await client.wait(100);
      return {};
    }
    look = { price: priceOn(part), isGrey: part instanceof Button && part.grey };
    await client.tap(part);
    await client.wait(100);
  }
  return look;
}

/** Plays a row for a lord who owns so much less than the price, and tells what came of it. */
export async function carryOut(client: Client, home: Fortune, deed: Deed, less = 0) {
  const [place, taps, costs, request, , { has, state, meanwhile, leads, dots } = {}] = deed;
  const { lord } = client.server;
  client.logged.length = 0;
  await goHome(client);
  // Whatever the rows before have drawn: a lucky turn could bring the price back.
  Object.assign(lord.realm, { chance: chanceFrom(1) });
  // Events of the row before, also if that has failed.
  for (const event of lord.of(runs).keys()) phases.remove(lord, event);
  home.restore({ ...has, ...Object.fromEntries(Object.entries(costs).map(([id, price]) => [id, price - less])) });
  await prepare(client, place);
  state?.(lord);
  lord.realm.settle(lord);
  lord.report();
  await client.wait(50);
  const ways: boolean[][] = [];
  if (dots) ways.push(await dotsTo(client, place));
  else await enter(client, place);

  const [before, said, sent] = [new Fortune(lord), toasts(), client.server.requests(request).length];
  const look = await press(client, taps, meanwhile);
  const asked = await agree(client);
  await client.wait(200);
  if (dots) {
    await goHome(client);
    ways.push(await dotsTo(client, place));
  }
  return {
    look,
    asked,
    costs: before.spent(),
    sent: client.server.requests(request).slice(sent),
    said: said.join('\n'),
    led: leads && App.ViewManager.isOpen(leads) ? leads : undefined,
    dots: ways,
  };
}
