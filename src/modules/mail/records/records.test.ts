import { beforeEach, expect, test } from 'vitest';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { clock } from '#engine/clock.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { sampleMail } from '#tests/support/sampleReports.ts';
import { rallyRows } from '../fights/MailReportTeamAttackView.ts';
import { MailReportType, MailSenderType } from '../mail/MailConst.ts';
import type { MailModel } from '../mail/MailModel.ts';
import { MailUtil } from '../mail/MailUtil.ts';
import { topPerformer } from '../mail/reports/sections/MailReportDetailInfoView.ts';
import { FighterVo } from './FighterVo.ts';
import { MailConfig } from './MailConfig.ts';
import { MailMsg } from './MailMsg.ts';
import { ReportMsg } from './ReportMsg.ts';

const { WOOD, FOOD, MEDAL } = ResourceConst;
const { ATTACK, DEFENCE, DETECT } = MailReportType;
let client: Client;
let model: MailModel;
beforeEach(async () => {
  client = await startClient({ account: 'new' });
  model = loadedModel(ControllerConst.Mail);
});

const item = { k: 30_001, v: 2 };

test.each([
  ['a lost resource', [{ k: FOOD, v: 300 }], [{ id: FOOD, value: 300, type: 2 }], [item]],
  ['a lost item', [item], [{ id: WOOD, value: 500, type: 1 }], [item, item]],
])('of gains and %s the report lists', (_, lo, resources, items) => {
  const report = new ReportMsg({ id: 1, ob: [{ k: WOOD, v: 500 }, item], lo });
  expect([report.getFightObtainAndTool(1), report.getFightObtainAndTool(2)]).toEqual([resources, items]);
});

test('an update keeps what it lacks, and a saved copy has the life left, the fights and a mark of its own', async () => {
  const offF = [
    { id: 20_001, tx: 1000, tl: 333 },
    { id: 20_004, tx: 500 },
  ];
  const record = {
    id: 7,
    rc: ATTACK,
    ep: 5000,
    f: [{ offF }],
    ob: [
      { k: MEDAL, v: 10 },
      { k: MEDAL, v: 20 },
    ],
    rid: 4,
  };
  model.pushReportMails([record]);
  await client.wait(2000);
  model.pushReportMails([{ id: 7, rc: ATTACK, ir: 1 }]);
  model.saveOneReport(7);
  const [copy] = model.getCollectMailList();
  copy.isCollect = true;
  model.saveOneReport(7);

  const fight = copy.getFightTop()?.[0];
  expect([
    fight?.getOffLeftTroopPercent(),
    fight?.getOffLeftTroopPercent(3000),
    fight?.getDefeLeftTroopPercent(),
  ]).toEqual([77.8, 38.9, 0]);
  expect(copy).toMatchObject({ rid: 4, ir: 1, is: 1, isCollect: true });
  expect([copy.getJunGong(), copy.isAllTool(), model.getReportById(7)?.isCollect]).toEqual([20, [], false]);
  expect(copy.getEndTime()).toBeCloseTo(3000, -2);
  expect([model.getReportListByType(ATTACK)?.length, model.getReTotalByType(ATTACK), model.getCollectNum()]).toEqual([
    1, 0, 0,
  ]);
});

test('reading and deleting touch one box, and only what the server names', () => {
  model.pushReportMails([7, 9, 12, 13].map((id) => ({ id, rc: id === 13 ? DEFENCE : ATTACK })));
  model.setReTotal(4, ATTACK);
  model.seReportRead([], ATTACK);
  expect([7, 13].map((id) => model.getReportById(id)?.getIsRead())).toEqual([true, false]);
  expect([MailUtil.attRed(), MailUtil.defRed()]).toEqual([0, 1]);
  model.pushReportMails([{ id: 14, rc: ATTACK }]);
  model.delReportByType([7], ATTACK);
  expect([model.getReTotalByType(ATTACK), MailUtil.attRed()]).toEqual([3, 1]);
  model.delReportByType([9, 14], ATTACK);
  expect([12, 13].map((id) => !!model.getReportById(id))).toEqual([true, true]);
  expect([MailUtil.attRed(), MailUtil.defRed()]).toEqual([0, 1]);
  // The server has others that were not loaded.
  model.setUnReadAttReportByNum(1);
  model.delReportByType([12], ATTACK);
  expect(MailUtil.attRed()).toBe(1);
});

test('of the saved reports all go that the server names, and no other', () => {
  model.pushReportMails([1, 2, 3, 4].map((id) => ({ id, rc: ATTACK })));
  for (const id of [1, 2, 3, 4]) model.saveOneReport(id);
  model.setCollectTotal(4);
  model.delCollectReport([2, 3]);
  expect([model.getCollectMailList().map(({ id }) => id), model.getCollectNum()]).toEqual([[4, 1], 2]);
  expect([1, 2, 3].map((id) => model.getReportById(id)?.getSave())).toEqual([true, false, false]);
});

test('pushed mails keep their order, and all that expire in one second go', async () => {
  model.pushInboxMails([1, 2, 3, 4].map((id) => sampleMail(0, { id, ep: id === 3 ? 9000 : 500 })));
  model.pushInboxMails([sampleMail(0, { id: 3 })]);
  const held = () => [model.getMailList().map((mail) => mail.getId()), model.getTotal()];
  expect(held()).toEqual([[1, 2, 3, 4], 4]);
  await client.wait(2000);
  expect(held()).toEqual([[3], 1]);
});

test('a scout’s report holds for its kind of target and for a time, whatever the device’s clock says', () => {
  const ep = 1000 * MailConfig.getInitValue('mailTime') - 200_000;
  model.pushReportMails([{ id: 1, rc: DETECT, ty: 4, tp: { x: 2, y: 3 }, st: clock.date() - 7_200_000, ep }]);
  const asked = [
    [4, 300_000],
    [3, 300_000],
    [4, 100_000],
  ];
  expect(asked.map(([kind, limit]) => !!model.getTempDetectReport(2003, kind, limit))).toEqual([true, false, false]);
});

test('the values of a mail are escaped, but not the colour of its losses', () => {
  const mail = new MailMsg(sampleMail(0, { tid: 62, fi: ['<u>', `${WOOD}:12345;${FOOD}:5;`] }));
  const lost = (id: number, amount: string) => `${ItemConfig.getItemName(id)} <font color='0xBF4949'>-${amount}</font>`;
  expect(mail.getFill()).toEqual(['&lt;u&gt;', `${lost(WOOD, '12.3K')}, ${lost(FOOD, '5')}`]);
});

test('an invitation lapses by its first receipt', async () => {
  const record = sampleMail(0, { ty: MailSenderType.LEAGUEINVITE, liRes: { cd: 2000, vo: { id: 3 } } });
  const mail = new MailMsg(record);
  await client.wait(1500);
  mail.update(record);
  expect(mail.getLiRes()?.isDis()).toBe(false);
  await client.wait(600);
  expect(mail.getLiRes()?.isDis()).toBe(true);
});

test.each([
  ['a rally', 'a lord’s largest start on that side', false, [0.6, 0.25, 0]],
  ['a team war', 'the start of the same fight', true, [0.6, 0.5, 0]],
])('in %s the troops left count against %s', (_, __, isTeam, left) => {
  const fight = (attacker: number, tx: number, tl: number) => ({
    off: { id: attacker },
    offF: [{ id: 1 }],
    defe: { id: 5 },
    defeF: [{ id: 2, tx, tl }],
  });
  const rows = rallyRows(
    new ReportMsg({ id: 1, f: [fight(1, 1000, 400), fight(2, 500, 250), fight(3, 250, 250)] }),
    true,
    false,
    isTeam,
  );
  expect(rows.map(({ atk, def }) => [atk.troops, def.troops])).toEqual(left.map((share) => [0, share]));
});

test.each([
  [
    [
      [5, 0, 0],
      [1, 2, 3],
    ],
    1,
  ],
  [
    [
      [1, 4, 0],
      [2, 0, 3],
    ],
    1,
  ],
  [
    [
      [0, 0, 0],
      [0, 0, 0],
    ],
    0,
  ],
])('of the feats %j the best is number %i', (feats, best) => {
  expect(topPerformer(feats.map(([d, s, c], id) => new FighterVo({ id, d, s, c })))?.getId()).toBe(best);
});
