import { expect, test } from 'vitest';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ChatConst } from '#modules/chat/chat/ChatConst.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { post } from '#server/modules/mail/mailbox.ts';
import { startClient } from './support/client.ts';
import { sampleBattle } from './support/sampleReports.ts';

test('what one lord has left on the page does not show to the next', async () => {
  const client = await startClient({ account: 'mid' });
  const { server } = client;
  server.lord.gain([
    [30001, 1],
    [30009, 1],
  ]);
  App.ControllerManager.applyFunc(ControllerConst.Chat, ChatConst.CHAT_HORN_REQ, 1, 'Hear, hear');
  post(server.lord, { reports: [sampleBattle(RpTargetType.PLAYER)] });
  await client.wait(3000);
  const shown = () => ({
    'new things in the bag': !!client.find('bag').dot,
    'his horn': App.ViewManager.isOpen(ViewConst.HornScrolling),
    'the card of his battle': !!client.find('card'),
  });
  expect(Object.values(shown())).toEqual([true, true, true]);
  const hasNews = () => !!client.find('overViewGp').dot;
  const before = hasNews();
  App.ViewManager.open(ViewConst.OverView);
  await client.wait(500);
  await client.changeLord('midSecond');
  expect(Object.entries(shown()).filter(([, isShown]) => isShown)).toEqual([]);
  expect([before, hasNews()], 'what he has looked at is news to the next').toEqual([true, true]);
});

test('the bars work as before for who logs in again out in the world', async () => {
  const client = await startClient({ account: 'mid', tutorial: true });
  await client.wait(1000);
  const works = () => [
    client.find('food').numLb.text !== '',
    Tween.of(client.find('zjm1')).length,
    !!App.NewGuideManager?.getFingerUi(GuideConst.world_enter_btn),
  ];
  const before = works();
  await client.tap('city');
  await client.wait(3000);
  await client.changeLord('mid');
  expect([before, works()]).toEqual([
    [true, 1, true],
    [true, 1, true],
  ]);
});
