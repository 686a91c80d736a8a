import { askPrice } from '#common/alerts/askPrice.ts';
import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { UIUtils } from '#common/look/UIUtils.ts';
import { button } from '#common/nodes.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import { ArenaConfig } from '../ArenaConfig.ts';
import { ArenaConst } from '../ArenaConst.ts';
import type { ArenaRankViewRes } from '../records/ArenaRankViewRes.ts';

interface Opponent {
  readonly show: ArenaRankViewRes;
  /** The opponent holds one of today's lucky places. */
  readonly isLucky: boolean;
  /** The row slides in once. */
  bAction: boolean;
}

const ArenaRankItemSkin = skin(
  { width: 564, height: 96 },
  group(
    'contentGp',
    { x: 0, y: 0, width: 564, height: 96 },
    rowPanel({}),
    label('rankLb', { at: [6, 0, 82, 96], look: 'c h b' }),
    avatarIcon('headIcon', { at: [94, 12, 72, 72] }),
    image('luckyImg', { source: 'v1_img_xingyun_png', left: 10, top: 4, height: 26 }),
    label('nameLb', { at: [180, 20, 242, 28], look: 'b', leastScale: 0.8 }),
    label('powerLb', { at: [180, 48, 242, 24], look: 's muted' }),
    iconLabel('costLb', { at: [432, 6, 120, 28], iconSize: 24, gap: 4, look: 's b', align: 'center' }),
    button('challengeBtn', { colour: 'blue', at: [432, 23, 120, 50] }),
  ),
);

/** Somebody whose place can be taken. */
export class ArenaRankItemView extends rowOf(ArenaRankItemSkin)<Opponent> {
  protected override childrenCreated(): void {
    this.challengeBtn.on('tap', this.challenge, this);
    this.headIcon.setClickHandler(this.challenge, this);
  }

  private get arena() {
    return controllerOf(ControllerConst.Arena);
  }

  protected override dataChanged(): void {
    const { show, isLucky, bAction } = this.data;
    if (show.isNpc()) this.headIcon.setNpcIcon({ icon: String(show.icon) });
    else this.headIcon.update(Number(show.icon), show.wid, IconViewType.ROLE, false, show.vipLv);
    this.rankLb.text = formatCount(show.rank);
    this.luckyImg.visible = isLucky;
    this.nameLb.text = App.tr(10421, show.name, show.level);
    this.powerLb.text = App.tr(10422, formatStock(show.score));
    this.showWait((this.arena?.model.getLeftTime() ?? 0) > 0);
    if (bAction) UIUtils.doAddToStageAction(this.contentGp, this.index);
    this.data.bAction = false;
  }

  /** Drawn once: the price stays until the list is drawn again. */
  private showWait(isWaiting: boolean): void {
    const { id, c } = ArenaConfig.getCDCosts();
    this.challengeBtn.label = App.tr(isWaiting ? 10482 : 3247);
    this.challengeBtn.top = isWaiting ? 36 : 23;
    this.costLb.visible = isWaiting;
    this.costLb.icon = ItemConfig.getItemIcon(id) ?? '';
    this.costLb.text = App.tr(10490, c);
  }

  private challenge(): void {
    const model = this.arena?.model;
    if (!model) return;
    if (model.c <= 0) {
      App.ViewManager.open(ViewConst.BuyArenaChallengeTime);
      say(10481);
    } else if (model.getLeftTime() > 0) this.askToEndWait();
    else {
      const arenaData = { myba: model.getArenaFightArray(), target: this.data.show };
      const battle = { battleType: EmbattleType.ARENAFIGHT, arenaData };
      App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, battle);
    }
  }

  private askToEndWait(): void {
    const { id: k, c: v } = ArenaConfig.getCDCosts();
    askPrice({ k, v }, 10476, () => this.arena?.applyFunc(ArenaConst.ARENA_ELIMINATE_CD_REQ));
  }
}
