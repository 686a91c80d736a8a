import { beforeEach, expect, test, vi } from 'vitest';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import type { Button } from '#engine/controls/Button.ts';
import { Label } from '#engine/display/Label.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { registry } from '#modules/activity/activity/registry.ts';
import { Accounts } from '#server/account/accounts.ts';
import type { GameServer } from '#server/core/GameServer.ts';
import { offers } from '#server/modules/activity/offers.ts';
import type { Call } from './support/channels/noted.ts';
import { startOn } from './support/channels/startOn.ts';
import { hubOf } from './support/lookAtEvent.ts';
import { partsOf } from './support/screen.ts';
import { partAt, taps, toasts } from './support/taps.ts';

const { FirstGiftAct, Recharge } = ViewConst;
const { GROW_FUND, DAILY_GIFT } = ActivityIds;

/** Whoever comes from the channel has a lord of long standing. */
beforeEach(() => {
  const { login } = Accounts.prototype;
  vi.spyOn(Accounts.prototype, 'login').mockImplementation(function (this: Accounts) {
    return login.call(this, { acc: 'mid', pwd: 'secret' });
  });
});

const openEvent = (event: number) => App.ViewManager.open(hubOf(event), event);

/** What sells for money: its price, the words on the button, and what is tapped after that. */
const sellers = [
  [6, '$6', () => App.ViewManager.open(FirstGiftAct), 'goBtn0', 'okBtn'],
  [998, '$998', () => App.ViewManager.open(Recharge), 'priceBtn'],
  [98, 'Buy for $98', () => openEvent(GROW_FUND), 'buyBtn'],
  [1, '$1', () => openEvent(DAILY_GIFT), 'listGrp/0/buyBtn'],
] as const;

const ids = [...Object.values(PlatformAdapter).filter((value) => typeof value === 'string'), 'AndroidPlatformQx'];
/** What channels are asked to take; all others count in cents. */
const takesNothing = 'debug englishDebug fantiDebug koreanDebug ios'.split(' ');
const takesWholeMoney = 'fanti iosweiduan english englishtest englishyk englishferro AndroidPlatformQx'.split(' ');

/** The amount that a channel was asked to take, however it is written. */
const charged = (calls: readonly Call[]): number | undefined => {
  const [, amount] =
    /(?:"(?:order_money|amount)":|LOCAL\d+\|)([\d.]+)/.exec(JSON.stringify(calls).replaceAll('\\', '')) ?? [];
  return amount === undefined ? undefined : Number(amount);
};

/** The portal that checks what players write has a number of its own. */
const onPortal = (server: GameServer) => {
  const configuration = { ...server.configuration(), channel: '17' };
  server.configuration = () => configuration;
};

test.each([...ids.map((id) => [id, undefined] as const), ['h5', onPortal] as const])(
  'on "%s" a lord pays everywhere what he reads, and his purchases arrive',
  async (id, prepare) => {
    const { client, channel } = await startOn(id, prepare);
    await client.enter();
    const said = toasts();
    const unit = takesNothing.includes(id) ? undefined : takesWholeMoney.includes(id) ? 1 : 100;
    for (const [price, words, open, button, ...more] of sellers) {
      App.ViewManager.closeAll();
      open();
      await client.wait(500);
      expect((partAt(button) as Button).label).toBe(words);
      channel.heard();
      await client.tap(partAt(button));
      await taps(client, ...more);
      await client.wait(500);
      expect(charged(channel.heard())).toBe(unit && unit * price);
    }
    expect(said.filter((text) => text === 'Your purchase has arrived')).toHaveLength(sellers.length);
    expect(client.logged).toEqual([]);
  },
);

/** What pages of events and packs say of money, on a channel. */
async function sumsOn(id: string): Promise<Record<string, string[]>> {
  const { client, server } = await startOn(id);
  const sums: Record<string, string[]> = {};
  const note = async (name: string, open: () => unknown) => {
    App.ViewManager.closeAll();
    open();
    await client.wait(1500);
    const texts = partsOf(stage).flatMap((part) => (part instanceof Label ? part.text : []));
    // With how much of a sum is reached.
    if (texts.some((text) => text.includes('$'))) sums[name] = texts.filter((text) => /\$|\d\/\d/.test(text));
  };
  // Gifts for a portal's own members are there only for who comes from it.
  const events = Object.keys(registry)
    .map(Number)
    .filter((event) => event !== ActivityIds.QQKJ_UPGRADE_GIFT);
  for (const event of events)
    if (ActivityUtil.getActivityView(event)) await note(String(event), () => openEvent(event));
  for (const pack of ['level', 'chapter'] as const) await note(pack, () => offers[pack](server.lord));
  return sums;
}

test('where a channel counts in whole money, all events and packs name the same sums', async () => {
  const usual = await sumsOn('debug');
  expect(Object.keys(usual).length).toBeGreaterThan(12);
  expect(await sumsOn('android')).toEqual(usual);
}, 60_000);
