import { commonList } from '#common/lists/nodes.ts';
import { buttonList } from '#common/nodes.ts';
import { ActivityRankAwardItem } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { canClaim } from '#common/rewards/rows/claimState.ts';
import type { ButtonList } from '#common/tabs/ButtonList.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { formatCount } from '#common/text/numbers.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { askForRanks, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import { LeagueUtil } from '#modules/league/league/LeagueUtil.ts';
import { allianceLine } from '../allianceContests/allianceLine.ts';
import { prizeRows } from '../hunts/prizesPage.ts';
import { ownPlace, yourPlace } from '../ranks/OwnPlace.ts';
import { tierHolds } from '../ranks/tiers.ts';
import { NanManConst, NanmanRankType } from './NanManConst.ts';
import { NanmanConfig } from './NanmanConfig.ts';

const { Person, League } = NanmanRankType;
const rankTypes = { [Person]: RankIds.NanmanPersonRank, [League]: RankIds.NanmanLeagueRank };

const kinds = () =>
  buttonList('kindTabs', {
    tabType: TabType.SECTAB,
    names: [tr(3009), tr(3440)],
    views: [Person, League],
    at: [38, 480, 564, 52],
  });
const foot = () => footer(84, ownPlace('own', { ...whole }));

const NanmanRankSkin = skin(
  { width: '100%', height: '100%' },
  kinds(),
  rankTable('table', { onlyAtEnd: true, ...between(544) }),
  foot(),
);

const points = (score: unknown) => App.tr(1487, formatCount(Number(score ?? 0)));

/** Which ranking a tab shows: each choice asks for it anew. */
class ChosenKind {
  value: NanmanRankType = Person;

  constructor(
    private readonly tabs: ButtonList,
    private readonly changed: () => void,
  ) {
    tabs.onSelectHandler = (kind) => kind !== this.value && this.choose(kind as NanmanRankType);
  }

  choose(kind: NanmanRankType): void {
    this.value = kind;
    this.tabs.openSeclect(kind);
    // No rows of the other kind stand there meanwhile.
    forgetRanks();
    this.ask();
    this.changed();
  }

  ask(): void {
    askForRanks(rankTypes[this.value]);
  }
}

/** The rankings of the lords and of the alliances. */
export class NanmanRankView extends viewOf(NanmanRankSkin) {
  private kind!: ChosenKind;

  protected override childrenCreated(): void {
    this.kind = new ChosenKind(this.kindTabs, () => {
      this.table.rankType = rankTypes[this.kind.value];
      this.updateByModel(ranking());
    });
    this.table.onMore = () => this.kind.ask();
  }

  override open(): void {
    super.open();
    this.kind.choose(Person);
  }

  override dataReloaded(): void {
    this.kind.choose(this.kind.value);
  }

  override updateByModel(model?: BaseModel): void {
    const ranks = ranking();
    if (model !== ranks) return;
    const me = ranks?.getMyRank();
    const ofAlliance = !me || LeagueUtil.getLeague() ? me?.r : 0;
    const isOfLords = this.kind.value === Person;
    this.own.show({
      name: isOfLords ? yourPlace(me?.r) : allianceLine(ofAlliance),
      score: me ? points(me.r ? me.ngx : 0) : '',
    });
    this.table.show(ranks?.getRankListDatas() ?? []);
  }

  override close(): void {
    super.close();
    forgetRanks();
  }
}

const NanmanRewardSkin = skin(
  { width: '100%', height: '100%' },
  kinds(),
  commonList('prizeList', { row: ActivityRankAwardItem, leadsTo: canClaim, gap: 8, isNest: true, ...between(544) }),
  foot(),
);

const claim = () => App.ControllerManager.applyFunc(ControllerConst.Nanman, NanManConst.TRIBES_GET_RANK_REQ);

/** What their places bring. Lords claim it when the event is over; alliances get it by letter. */
export class NanmanRewardView extends viewOf(NanmanRewardSkin) {
  private kind!: ChosenKind;

  protected override childrenCreated(): void {
    this.kind = new ChosenKind(this.kindTabs, () => this.updateByModel());
  }

  override open(): void {
    super.open();
    this.kind.choose(Person);
  }

  override dataReloaded(): void {
    this.kind.choose(this.kind.value);
  }

  override updateByModel(): void {
    const [model, ranks, isPerson] = [modelOf(ControllerConst.Nanman), ranking(), this.kind.value === Person];
    const event = model?.actData;
    if (!event) return;
    this.kindTabs.updateBtnRedPoint(Person, model.getPsRankRewardRed());
    const me = ranks?.getMyRank();
    const isOver = event.getActivityLeftCD() === 0;
    this.own.show({
      name: me ? App.tr(isPerson ? 1488 : 1486, me.r || App.tr(3015)) : '',
      score: me ? points(me.ngx) : '',
      tip: isOver ? '' : App.tr(isPerson ? 1477 : 20618),
    });
    const tiers = isPerson ? NanmanConfig.persRankAwards : NanmanConfig.pointRankAwards;
    const reached = isPerson && isOver && me ? tiers.find((tier) => tierHolds(tier, me.r)) : undefined;
    const rows = prizeRows(tiers, ranks?.getRankListDatas() ?? [], 'ngx', isPerson ? 'n' : 'tn').map((row) => {
      const state = event.pt === 0 ? AwardState.CAN_GET : event.pt === 1 ? AwardState.HAVE_GOT : AwardState.NO_SHOW;
      return row.award === reached ? { ...row, awardState: state, callback: claim } : row;
    });
    this.prizeList.refreshList(rows);
  }

  override close(): void {
    super.close();
    forgetRanks();
  }
}
