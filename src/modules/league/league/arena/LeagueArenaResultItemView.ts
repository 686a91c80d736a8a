import { avatarIcon } from '#common/heads/nodes.ts';
import { nameColour } from '#common/items/icons/nameColour.ts';
import { product } from '#common/text/decimals.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import { MailUtil } from '#modules/mail/mail/MailUtil.ts';
import type { AvaVo } from '#modules/mail/mail/records/AvaVo.ts';
import type { ReportMsg } from '#modules/mail/mail/records/ReportMsg.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import { getJobName } from '../myLeague.ts';
import type { LeagueArenaReportVo } from '../records/LeagueArenaReportVo.ts';

export interface RallySide {
  /** The share of his troops that is left. */
  readonly troops: number;
  readonly name: string;
  /** His alliance. */
  readonly ln: string;
  readonly avo: AvaVo;
}

/** One fight of a rally's report `rp`. `win` is 1 if the attacker has won, `blo` says that the rally is the player's side. */
export interface RallyFight {
  readonly type: 1;
  readonly win: number;
  readonly time: number;
  readonly atk: RallySide;
  readonly def: RallySide;
  readonly blo: boolean;
  readonly rp: ReportMsg;
  readonly index: number;
  readonly fromShare: boolean;
}

const side = <const Side extends 'atk' | 'def'>(name: Side, edge: 'left' | 'right', align: string) =>
  group(
    whole,
    avatarIcon(`${name}Icon` as const, { [edge]: 14, top: 12, width: 76, height: 76 }),
    image(`${name}ResultImg` as const, { [edge]: 4, top: 92, width: 96 }),
    label(`${name}NameLb` as const, { [edge]: 104, top: 18, width: 150, height: 30, look: `b${align}` }),
    label(`${name}JobLb` as const, { [edge]: 104, top: 50, width: 150, height: 26, look: `s muted${align}` }),
    label(`${name}TroopsLb` as const, { [edge]: 104, top: 90, width: 150, height: 28, look: `s b${align}` }),
  );

const LeagueArenaResultItemSkin = skin(
  { width: 564, height: 135 },
  rowPanel({}),
  rowPanel('chosenImg', { source: 'ui/panel-chosen' }),
  side('atk', 'left', ''),
  side('def', 'right', ' r'),
  image({ source: 'icon/swords', centerX: 0, top: 30, width: 46, height: 46 }),
  label('timeLb', { centerX: 0, top: 80, width: 56, height: 26, look: 'c s muted' }),
);

type Fight = RallyFight | LeagueArenaReportVo;
const isRally = (fight: Fight): fight is RallyFight => 'type' in fight;

/** How long a fight of the arena is marked before its report opens. */
const markTime = 100;

/** A fight of the alliance's arena, or of a rally: who fought whom, and how it ended. A tap opens its report. */
export class LeagueArenaResultItemView extends rowOf(LeagueArenaResultItemSkin)<Fight> {
  override touchEnabled = true;

  protected override childrenCreated(): void {
    this.on('tap', this.openFight, this);
    this.on('removed', () => App.TimerManager.removeAll(this));
  }

  protected override dataChanged(): void {
    const { data: fight } = this;
    this.name = `fight${isRally(fight) ? fight.index : fight.uid}`;
    this.chosenImg.visible = isRally(fight) && fight.blo && MailUtil.isPlayerFightById(fight.atk.avo.getId());
    this.timeLb.markup = App.tr(5303, DateUtils.formatByType(fight.time, 6));
    this.showSide('atk', fight.win === 1);
    this.showSide('def', fight.win !== 1);
  }

  protected originOf({ ln }: RallySide): string {
    return ln;
  }

  private showSide(name: 'atk' | 'def', hasWon: boolean): void {
    const lord = this.data[name];
    const left = Math.floor(product(lord.troops, 1000)) / 10;
    this[`${name}Icon`].setAvaVo('avo' in lord ? lord.avo : lord);
    this[`${name}Icon`].setIconGray(!hasWon);
    this[`${name}ResultImg`].source = hasWon ? 'v1_font_sl_png' : 'v1_font_sb_png';
    this[`${name}NameLb`].markup = App.tr(5302, escapeMarkup(lord.name));
    this[`${name}TroopsLb`].markup = App.tr(left > 0 ? 5075 : 5074, `${left}%`);
    const job = this[`${name}JobLb`];
    if ('avo' in lord) job.text = this.originOf(lord);
    else {
      const colour = nameColour(undefined, LeagueConfig.base[lord.job]?.quality, true);
      job.textFlow = [{ text: getJobName(lord.job), colour }];
    }
  }

  private openFight(): void {
    const { data: fight } = this;
    if (isRally(fight)) {
      this.openRally(fight);
      return;
    }
    // By then the row may show another fight.
    this.chosenImg.visible = true;
    App.TimerManager.doTimer(markTime, 1, () => this.openReport(fight), this);
  }

  protected openRally({ rp, index, fromShare }: RallyFight): void {
    controllerOf(ControllerConst.Mail)?.saveFightIndex(index);
    App.ViewManager.open(ViewConst.MailReportAttkDetail, rp, { index, rpMore: true, fromShare });
  }

  private openReport({ uid }: LeagueArenaReportVo): void {
    this.chosenImg.visible = false;
    const known = modelOf(ControllerConst.League)?.arenaData?.getFightReportByUid(uid);
    if (known) App.ViewManager.open(ViewConst.MailReportAttkDetail, known.msg, { rf: known.rf, uid });
    else App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_VIEW_REPORT_REQ, uid);
  }
}
