import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { loadedModel } from '#tests/support/models.ts';
import { sampleBattle, sampleFight, sampleGoods, sampleMail, sampleScouting } from '#tests/support/sampleReports.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { MailMsg } from '../records/MailMsg.ts';
import { ReportMsg } from '../records/ReportMsg.ts';
import { RpTargetType } from '../records/RpTargetType.ts';
import type { ReportRecord } from '../records/wire.ts';
import { MailSenderType } from './MailConst.ts';
import { Fold } from './reports/frame/Fold.ts';

const { PLAYER, MINE, REBEL } = RpTargetType;
const kinds = Object.entries(RpTargetType);
const report = (record: ReportRecord) => new ReportMsg(record);
const traps = () =>
  Object.values(BuildConfig.trap)
    .slice(0, 9)
    .filter((_, at) => at % 4 === 0);

const siege = () =>
  report(
    sampleBattle(PLAYER, true, {
      f: [
        {
          ...sampleFight(),
          jail: sampleFight().defeF?.slice(0, 2) ?? [],
          traps: traps().map(({ id }) => ({ id, c: 820, n: 12_345, k: 2400 })),
        },
      ],
    }),
  );

/** Opens the attacker's feats, and scrolls down `by` units. */
const scrolled = (by: number) => () => {
  const view = App.ViewManager.getOpenView(ViewConst.MailReportAttkDetail);
  const feats = view?.scrCont.children.at(-2);
  if (feats instanceof Fold) feats.setOpen(true);
  if (view) view.scContent.scrollY = by;
};

function rally(): ReportMsg {
  const first = { ...sampleFight(false), off: { id: 78, n: 'Red Crane', lv: 35, ic: 2, ln: 'Jade River' } };
  return report(sampleBattle(PLAYER, true, { h: 1, f: [first, sampleFight()] }));
}

export const openings: Openings = {
  Mail: [],
  'Mail.inbox': [ViewConst.MailInbox],
  'Mail.saved': [ViewConst.MailSave],
  'Mail.thousand'() {
    const [won, lost] = [sampleBattle(REBEL), sampleBattle(REBEL, false)];
    const many = Array.from({ length: 1000 }, (_, id) => ({ ...(id % 3 > 0 ? won : lost), id: 7000 + id, ir: id % 2 }));
    loadedModel(ControllerConst.Mail).pushReportMails(many);
    return [];
  },

  MailDetail: () => [new MailMsg(sampleMail(4))],
  'MailDetail.five': () => [new MailMsg(sampleMail(5))],
  'MailDetail.none': () => [new MailMsg(sampleMail(0, { tid: 62, fi: ['Black Tiger', '7:26400;4:18100;'] }))],
  'MailDetail.alliance': () => [
    new MailMsg(
      sampleMail(0, {
        ty: MailSenderType.ALLIANCE,
        sn: 'Wenzhao',
        lv: 42,
        v: 4,
        t: 'Tonight',
        c: 'We march on the pass. '.repeat(30),
      }),
    ),
  ],
  'MailDetail.notice': () => [report(sampleBattle(REBEL, true, { co: 1, imt: 1, tid: 56 })), 2],
  ReportQuick: () => [report(sampleBattle(PLAYER))],
  'ReportQuick.partly': () => [
    report(sampleBattle(REBEL, false, { f: [true, true, false].map((isWon) => sampleFight(isWon, false)) })),
  ],

  MailReportAttkDetail: () => [siege()],
  'MailReportAttkDetail.troops': { args: () => [siege()], after: scrolled(560) },
  'MailReportAttkDetail.feats': { args: () => [siege()], after: scrolled(5000) },
  'MailReportAttkDetail.shared': () => [
    report(sampleBattle(PLAYER, true, { tid: 1011, fill: ['Wenzhao', 'Black Tiger'] })),
    { fromShare: true },
  ],
  'MailReportAttkDetail.ofRally': () => [siege(), { rpMore: true }],
  'MailReportAttkDetail.plundered': () => [
    report(sampleBattle(PLAYER, true, { blo: 0, tid: 14, ob: [], lo: sampleGoods })),
  ],
  'MailReportAttkDetail.gathered': () => [
    report(
      sampleBattle(MINE, true, {
        tid: 39,
        f: [],
        fill: ['Silver Vein'],
        tn: 'Silver Vein',
        tlv: 1,
        ob: sampleGoods.slice(0, 1),
      }),
    ),
  ],
  ...Object.fromEntries(
    kinds.flatMap(([name, kind]) => [
      [`MailReportAttkDetail.${name}`, () => [report(sampleBattle(kind))]],
      [`MailReportAttkDetail.${name}-lost`, () => [report(sampleBattle(kind, false))]],
    ]),
  ),

  MailReporDetDetail: () => [report(sampleScouting(PLAYER, { trap: traps().map(({ id }) => ({ k: id, v: 420 })) }))],
  'MailReporDetDetail.notice': () => [
    report(sampleScouting(PLAYER, { co: 1, tid: 17, sn: 'Black Tiger', sln: 'Iron Claw' })),
  ],
  'MailReporDetDetail.unseen': () => [report(sampleScouting(MINE, { armys: [], heroCount: 4 }))],
  ...Object.fromEntries(
    kinds
      .filter(([, kind]) => kind > 2 && kind <= RpTargetType.SNOW)
      .map(([name, kind]) => [`MailReporDetDetail.${name}`, () => [report(sampleScouting(kind))]]),
  ),

  MailReportTeamAttkDetail: () => [rally()],
  'MailReportTeamAttkDetail.rebels': () => [
    report(
      sampleBattle(REBEL, true, { h: 1, ob: sampleGoods, f: [sampleFight(true, false), sampleFight(true, false)] }),
    ),
  ],
  'MailReportTeamAttkDetail.shared': () => [rally(), { fromShare: true }],
};
