import { lightUp, noteLevel, playGrowth } from '#common/growth/growth.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { HeroController } from '../HeroController.ts';
import { HeroConfig } from '../hero/HeroConfig.ts';
import { HeroConst } from '../hero/HeroConst.ts';
import { mainAttributes } from '../hero/HeroRules.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { costOfStep, holds, type Need } from '../hero/rules/needs.ts';
import { noteHunted, showSources } from '../sources/hunt.ts';
import { crowned, footButton, tabBody, tabFoot, tabSize } from '../widgets/furniture.ts';
import { attrChange, ItemAttrChange } from '../widgets/ItemAttrChange.ts';
import { stockBar } from '../widgets/StockBar.ts';
import { constellation } from './Constellation.ts';

const HeroStarSoulSkin = skin(
  tabSize,
  group('skyGp', tabBody, frame('ui/panel-dark'), constellation('sky', whole)),
  rowGroup('breakList', { row: ItemAttrChange, ...tabBody, flow: 'column', rowWidth: 564, rowHeight: 52, gap: 6 }),
  tabFoot('costGp', stockBar('stock'), footButton('mainBtn')),
  crowned('topGp', tr(10116)),
);

/** The break item once all points are lit, until then his pieces. */
function needOf(hero: HeroData): Need | undefined {
  const step = HeroUtils.getSoulAdvParam(hero.star);
  return step && (hero.getIsFullStarSoul() ? costOfStep(step) : { id: hero.pieceid, num: step.pieceNum });
}

/** The tab in which a hero lights ten soul points with his pieces, and then gains a star. */
export class HeroStarSoulView extends viewOf(HeroStarSoulSkin)<HeroController> {
  protected override childrenCreated(): void {
    this.mainBtn.on('tap', () => this.withNeed(this.goOn));
    this.stock.addBtn.on('tap', () => this.withNeed(this.hunt));
    fingerWaitsAt(this.mainBtn, 'soul_activity_btn');
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override close(): void {
    super.close();
    noteHunted();
  }

  override updateByModel(): void {
    const hero = this.controller.model.getCurHero();
    if (!hero) return;
    const [isFull, need] = [hero.getIsFullStarSoul(), needOf(hero)];
    this.topGp.visible = isFull && hero.isStarMax();
    this.breakList.visible = isFull && !hero.isStarMax();
    this.skyGp.visible = !isFull;
    this.costGp.visible = !!need && !this.topGp.visible;
    if (isFull) {
      this.breakList.data = mainAttributes
        .flatMap((id) => hero.getAttrById(id) ?? [])
        .map((attribute) => attrChange(attribute, HeroUtils.calcHeroBaseAttr(hero, hero.star + 1, attribute.id)));
    } else this.sky.show(hero.getStarSoulDatas(), hero.soulStar);
    if (noteLevel(this, `${hero.id} ${hero.star}`, hero.soulStar)) {
      // The last point takes the constellation away.
      if (isFull) playGrowth();
      else lightUp(this.sky.pointAt(hero.soulStar - 1), 'round');
    }
    if (!need) return;
    this.stock.show(need);
    // Grey, not disabled: a tap leads to more.
    assign(this.mainBtn, { label: App.tr(isFull ? 10044 : 10033), dot: holds(need), grey: !holds(need) });
  }

  private withNeed(action: (hero: HeroData, need: Need) => void): void {
    const hero = this.controller.model.getCurHero();
    const need = hero && needOf(hero);
    if (need) action.call(this, hero, need);
  }

  private goOn(hero: HeroData, need: Need): void {
    const isFull = hero.getIsFullStarSoul();
    if (holds(need)) {
      this.applyFunc(isFull ? HeroConst.HERO_STAR_BREAK_REQ : HeroConst.HERO_STAR_ACTIVATE_REQ, hero.id);
      fingerTapped('soul_activity_btn');
    } else if (isFull) say(10039);
    else this.hunt(hero, need);
  }

  private hunt(hero: HeroData, need: Need): void {
    const isPiece = need.id === hero.pieceid;
    if (isPiece) noteHunted(need);
    const canExchange = isPiece && HeroConfig.getIsHeroPieceExChange(hero.id);
    showSources(need.id, canExchange ? { pieceId: need.id, heroId: hero.id } : undefined);
  }
}
