import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { ArmorOpenType } from '#modules/equip/armor/ArmorConst.ts';
import { ArmorVo } from '#modules/equip/armor/ArmorVo.ts';
import { ArtifactMode } from '#modules/equip/artifact/ArtifactConst.ts';
import { ArtifactVo } from '#modules/equip/artifact/ArtifactVo.ts';
import { BookConfig } from '#modules/equip/book/BookConfig.ts';
import { BookBtnType } from '#modules/equip/book/BookConst.ts';
import { BookVo } from '#modules/equip/book/BookVo.ts';
import { EquipUtils } from '#modules/equip/equip/EquipUtils.ts';
import { FeatherConfig } from '#modules/equip/feather/FeatherConfig.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import { ReportMsg } from '#modules/mail/mail/records/ReportMsg.ts';
import { openReport } from '#modules/mail/mail/reports/openReport.ts';
import { hasRegaliaRoom } from '#modules/modes/teamwar/lobby/startGuard.ts';
import { TeamwarConfig } from '#modules/modes/teamwar/TeamwarConfig.ts';
import { TeamwarConst } from '#modules/modes/teamwar/TeamwarConst.ts';
import { TeamwarReportVo } from '#modules/modes/teamwar/TeamwarReportVo.ts';
import { ArenaFightRepotRes } from '#modules/pvp/arena/records/ArenaFightRepotRes.ts';
import { ChallengeFightRepotRes } from '#modules/pvp/bloodWar/records/ChallengeFightRepotRes.ts';
import { KingBattleReportVo } from '#modules/pvp/duel/records/KingBattleReportVo.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { SharedKind } from '../ChatConst.ts';
import type { SharedThing } from '../messages.ts';

function showPlace(place: Point): void {
  if (App.ViewManager.isOpen(ViewConst.WorldBase)) App.ViewManager.close(ViewConst.ChatMain);
  App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.JUMP_TO_WROLD, place);
}

function showFeather(record: SharedThing['fvo' | 'svo']): void {
  const piece = record && FeatherConfig.getFeatherOrSoulVo(record.i, record);
  if (piece) FeatherConfig.openDetailView(piece);
}

function showReport({ rpt, arvo, kbvo, cvo }: SharedThing): void {
  const fromShare = true;
  if (rpt) openReport(new ReportMsg(rpt), { fromShare });
  else if (arvo)
    App.ViewManager.open(ViewConst.ArenaReportDetailView, { report: new ArenaFightRepotRes(arvo), fromShare });
  else if (kbvo)
    App.ViewManager.open(ViewConst.KingBattleReportDetail, { report: new KingBattleReportVo(kbvo), fromShare });
  else if (cvo) {
    const report = new ChallengeFightRepotRes(cvo);
    controllerOf(ControllerConst.BloodWar)?.setCurOpenReport(report);
    App.ViewManager.open(ViewConst.BloodWarReportDetail, report, fromShare);
  }
}

function showTeamBattle(record: NonNullable<SharedThing['rpt']>): void {
  const report = new TeamwarReportVo({ reportMsg: record, tid: record.twTid });
  App.ViewManager.open(ViewConst.TeamwarAtkDetailView, report, true);
}

function joinTeamWar({ tid, uid }: NonNullable<SharedThing['tvo']>): void {
  const teamWar = modelOf(ControllerConst.Teamwar);
  const level = modelOf(ControllerConst.Avatar)?.getLv() ?? 0;
  if (level < (TeamwarConfig.getConfVo(tid)?.open ?? 0)) say(1367);
  else if (!teamWar?.count) teamWar?.openBuyView();
  else if (hasRegaliaRoom())
    App.ControllerManager.applyFunc(ControllerConst.Teamwar, TeamwarConst.TEAMWAR_JOIN_REQ, tid, uid);
}

/** What each kind of share opens. */
const openers: Readonly<Record<number, ((thing: SharedThing) => unknown) | undefined>> = {
  [SharedKind.gear]({ evo }) {
    const piece = evo && EquipUtils.createEquipVo(evo.i ?? 0);
    if (!piece) return;
    piece.updateByServer(evo);
    App.ViewManager.open(ViewConst.EquipShareView, piece);
  },
  [SharedKind.hero]({ hvo }) {
    const hero = hvo && HeroUtils.heroOf(hvo);
    if (hero) App.ViewManager.open(ViewConst.HeroShareView, hero);
  },
  [SharedKind.report]: showReport,
  [SharedKind.place]: ({ pv }) => pv && showPlace(pv),
  [SharedKind.war]: ({ wid }) => wid !== undefined && WorldUtils.showLeagueWarMoreView(wid),
  [SharedKind.artifact]: ({ avo }) =>
    avo && App.ViewManager.open(ViewConst.ArtifactDetail, new ArtifactVo(avo), ArtifactMode.SHARED),
  [SharedKind.book]({ bvo }) {
    const row = bvo && BookConfig.getBookById(bvo.tid);
    if (!row) return;
    const book = new BookVo(row);
    book.refreshItemDataByService(bvo);
    App.ViewManager.open(ViewConst.BookOperate, book, BookBtnType.show);
  },
  [SharedKind.wings]: ({ fvo }) => showFeather(fvo),
  [SharedKind.soul]: ({ svo }) => showFeather(svo),
  [SharedKind.teamWar]({ tvo, rpt }) {
    if (tvo) joinTeamWar(tvo);
    else if (rpt) showTeamBattle(rpt);
  },
  [SharedKind.godsuit]: ({ gvo }) =>
    gvo && App.ViewManager.open(ViewConst.GodsuitPerView, modelOf(ControllerConst.Godsuit)?.voOf(gvo)),
  [SharedKind.device]: ({ dvo }) =>
    dvo &&
    App.ViewManager.open(ViewConst.DevicesDetailView, {
      vo: modelOf(ControllerConst.Devices)?.voOf(dvo),
      isShare: true,
    }),
  [SharedKind.armor]: ({ mvo }) =>
    mvo &&
    App.ViewManager.open(ViewConst.ArmorDetailView, { type: ArmorOpenType.PREVIEW_TYPE, armor: new ArmorVo(mvo) }),
};

/** Opens what was loaded for a share of that `SharedKind`. */
export function checkShareData(loaded: { readonly share?: SharedThing } | undefined, kind: number): void {
  if (loaded?.share) openers[kind]?.(loaded.share);
}
