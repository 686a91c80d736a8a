import { tallRowList } from '#common/lists/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { LeagueHWar } from '../../hegemony/LeagueHConst.ts';
import type { LeagueHBattleVo } from '../war/LeagueHBattleVo.ts';
import type { WarController } from '../war/War.ts';
import { type BattleEntry, LeagueHegemonyBattleItem } from './LeagueHegemonyBattleItem.ts';

const LeagueHegemonyBattleContSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'tips',
    { at: [42, 236, 556, 48] },
    label({ at: [0, 0, 556, 24], look: 'c s muted', text: tr(5456) }),
    label({ at: [0, 24, 556, 24], look: 'c s muted', text: tr(5457) }),
  ),
  emptyNote('emptyGp', { scene: 'reports', title: tr(7473), line: tr(5360), visible: false }),
  tallRowList('list', { row: LeagueHegemonyBattleItem, gap: 6, ...between(300) }),
);

const heights = { plain: 134, withPlace: 180, withWinner: 200 };
/** `scrollToBottom` of the list. */
const toEnd = 2;

function heightOf({ ql, fln }: LeagueHBattleVo, list: LeagueHWar): number {
  if (list !== LeagueHWar.Server || !ql) return heights.plain;
  return fln ? heights.withWinner : heights.withPlace;
}

/** One list of battles. Each page that comes scrolls it to its end, and there it asks for the next one: so all of them come. */
export class LeagueHegemonyBattleContView extends viewOf(LeagueHegemonyBattleContSkin)<WarController> {
  private kind: LeagueHWar = LeagueHWar.Server;
  private shown: readonly LeagueHBattleVo[] | undefined;

  protected override childrenCreated(): void {
    this.list.setListEndCallback(() => this.askForMore(true));
  }

  override open(view: ViewId): void {
    super.open();
    const { Server, League, People } = LeagueHWar;
    const at = this.controller.war.lists.findIndex(([id]) => id === view);
    this.kind = [Server, League, People][at] ?? Server;
    this.shown = undefined;
    this.draw();
    this.dataReloaded();
    this.showNote();
  }

  override dataReloaded(): void {
    this.applyFunc(this.controller.war.ask.reportWindow, this.kind);
    this.askForMore();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const { news, loadNews } = this.controller.war;
    if (news.some((key) => key === notice)) this.draw();
    // Only now it may be known how many there are, or the battles have begun.
    else if (notice === loadNews || !this.shown?.length) this.askForMore(true);
    this.showNote();
  }

  /** `isRepeated`: after each battle that comes the list asks by itself. */
  private askForMore(isRepeated = false): void {
    const page = this.controller.model.nextPage(this.kind);
    if (page) this.applyFunc(this.controller.war.ask.reports, this.kind, page.start, page.size, isRepeated);
  }

  private draw(): void {
    const battles = this.controller.model.getBattles(this.kind);
    // News of other lists would cut short the entrance of a battle.
    if (battles === this.shown) return;
    this.shown = battles;
    this.tips.visible = battles.length > 0;
    this.list.refresh(
      battles.map((battle) => this.entryOf(battle)),
      toEnd,
    );
  }

  private showNote(): void {
    this.emptyGp.visible = this.controller.model.hasNoBattles(this.kind);
  }

  /** Rows copy what they are given: the report itself, which is large, stays outside. */
  private entryOf(battle: LeagueHBattleVo): BattleEntry {
    const { kind } = this;
    const { rps, isTx, ...told } = battle;
    return {
      ...told,
      ...(this.controller.war.isOfServer && { asn: '', dsn: '' }),
      height: heightOf(battle, kind),
      isOfAll: kind === LeagueHWar.Server,
      attacker: rps?.getSn() ?? '',
      defender: rps?.getTn() ?? '',
      look: () => rps && App.ViewManager.open(ViewConst.MailReportAttkDetail, rps),
      takeEntrance: () => {
        if (!battle.isTx) return false;
        this.controller.model.setRpIsShowEffect(kind, battle.getRpId());
        return true;
      },
    };
  }
}
