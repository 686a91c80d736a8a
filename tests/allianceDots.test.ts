import { App } from '#framework/App.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { treasure } from '#server/modules/league/treasure.ts';
import { mailbox } from '#server/modules/mail/mailbox.ts';
import { reports } from '#server/modules/mail/reports.ts';
import { enterAlliance } from './support/alliance.ts';
import type { Client } from './support/client.ts';
import { reload } from './support/deeds/places.ts';
import { type News, testNews } from './support/deeds/testNews.ts';

const [single, rally] = [1, 2];
/** He leads an alliance that is too small for a fort. */
const nothing: readonly News[] = [
  ['LEAGUE_SCIENCE_UPDATE_PUSH', { d: 0 }],
  ['LEAGUE_WAR_RED_PUSH', { t: single, r: 0 }],
  ['LEAGUE_WAR_RED_PUSH', { t: rally, r: 0 }],
  ['LOAD_LEAGUE_BASEMSG_PUSH', { wf: 0 }],
  ['LEAGUE_RESOURCE_UPDATE_PUSH', { rs: [{ k: 3, v: 5 }], gr: [{ k: 3, v: 5 }] }],
  ['LEAGUE_INFO_UPDATE_PUSH', { vo: { jt: 10 ** 9, of: LeagueJobId.level4, apn: 0, mb: 0 } }],
];
async function isQuietMember(client: Client): Promise<void> {
  await enterAlliance(client);
  Object.assign(client.server.lord.of(treasure), { freeAt: 10 ** 10 });
  for (const seen of [ViewConst.LeagueShop, ViewConst.LeagueTreasureView]) App.ViewManager.open(seen);
  client.server.push('LEAGUE_LOAD_BUILD_RES', { builds: [] });
  await client.wait(100);
}

testNews(
  'mid',
  nothing,
  [
    ['league sysGp/1', ['LEAGUE_SCIENCE_UPDATE_PUSH', { d: 99 }]],
    ['league sysGp/5', ['LOAD_LEAGUE_BASEMSG_PUSH', { myTre: 1 }]],
    ['league sysGp/5', ['LOAD_LEAGUE_BASEMSG_PUSH', { hpTre: 1 }]],
    ['league managerBtn', ['LEAGUE_INFO_UPDATE_PUSH', { vo: { apn: 1 } }]],
    ['league sysGp/4', ['LOAD_LEAGUE_BASEMSG_PUSH', { wf: 1 }]],
    ['league sysGp/8', ['LEAGUE_RESOURCE_UPDATE_PUSH', { rs: [{ k: 3, v: 6 }] }]],
    ['league sysGp/0', ['LEAGUE_WAR_RED_PUSH', { t: single, r: 1 }]],
    ['league sysGp/0', ['LEAGUE_WAR_RED_PUSH', { t: rally, r: 1 }]],
    ['league sysGp/2', ['LEAGUE_SHOP_UPDATE_PUSH', { lst: 1 }]],
  ],
  isQuietMember,
);

testNews(
  'mid',
  [],
  [
    [
      'mail tabs/1',
      ['MAIL_PUSH', { msgs: [{ id: 90, ty: MailSenderType.SYSTEM, tid: 20, fi: ['3'], st: 1, ep: 10 ** 9 }] }],
    ],
  ],
  async (client) => {
    client.server.lord.renew(mailbox);
    client.server.lord.of(reports).isDue = false;
    await reload(client);
  },
);
