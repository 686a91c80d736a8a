import { costText } from '#common/costs/costText.ts';
import { lightUp, noteLevel, playGrowth, shine } from '#common/growth/growth.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { restIfMoved } from '#common/lists/restIfMoved.ts';
import { formatCount, formatLevel, formatShare } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { GuideSpecialstep } from '#framework/ids/GuideConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { numbersOf } from '#modules/mission/guide/GuideVo.ts';
import type { HeroController } from '../HeroController.ts';
import { HeroConst } from '../hero/HeroConst.ts';
import { withPlus } from '../hero/HeroLookRules.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { flashHero } from '../widgets/flashHero.ts';
import { shownAttributes } from './AttributePanel.ts';
import { HeroLvUpSkin } from './HeroLvUpSkin.ts';

const books = [ItemIds.JUNIOREXP, ItemIds.MIDDLEEXP, ItemIds.SENIOREXP] as const;
const mostAtOnce = 100;
const isHeld = (item: number) => getItemCount(item) > 0;
const progressOf = (hero: HeroData | undefined) => [hero?.id, hero?.level, hero?.exp].join();

/** Feeds books of experience to the selected hero, and shows beforehand what they will bring. */
export class HeroLvUpView extends viewOf(HeroLvUpSkin)<HeroController> {
  private curItemId: number = ItemIds.JUNIOREXP;
  /** The hero, and how far he was, when a count was proposed for him. */
  private proposedFor = '';

  private get isCapped(): boolean {
    return Number(this.controller.model.getCurHero()?.level) >= HeroUtils.getHeroCanLvUpMax();
  }

  private get icons() {
    return [this.book0, this.book1, this.book2];
  }

  protected override childrenCreated(): void {
    this.costImg.source = ItemConfig.getItemIcon(ItemIds.COIN);
    this.heroList.onSelect = ({ id }) => {
      this.controller.model.heroId = id;
    };
    for (const icon of this.icons) {
      icon.setTouchFunc(() => {
        if (icon.itemId !== this.curItemId) this.choose(icon.itemId);
      });
    }
    this.count.on('change', this.preview, this);
    this.useBtn.on('tap', this.use, this);
    this.useBtn.on('tapDisabled', () => this.isCapped && say(10082));
    fingerWaitsAt(this.useBtn, 'heroLv_use_btn');
    this.dlg.setCloseNewGudie('HeroLvUpViewClose');
  }

  override open(): void {
    super.open();
    const { model } = this.controller;
    this.updateByModel(model);
    this.heroList.scrollToItem(model.getCurHero());
    const [step, item = 0, count] = numbersOf(App.NewGuideManager?.currStep?.specialstep);
    if (step === GuideSpecialstep.Hero_Lv_View) this.choose(item, count);
    else this.choose(books.find(isHeld) ?? ItemIds.JUNIOREXP);
  }

  override updateByModel(changed: BaseModel): void {
    const { model } = this.controller;
    const hero = model.getCurHero();
    for (const [at, book] of books.entries()) this.icons[at]?.update(book, getItemCount(book), true);
    const item = isHeld(this.curItemId) ? this.curItemId : (books.find(isHeld) ?? this.curItemId);
    if (changed === model && hero) this.showHeroes(hero);
    // The books are used up, and the button goes on with dearer ones.
    if (item !== this.curItemId) this.useBtn.turn();
    // Whatever else has changed leaves the count as the player set it: he may be about to tap the button.
    if (item !== this.curItemId || progressOf(hero) !== this.proposedFor) this.choose(item);
    else {
      this.showUse();
      this.preview();
    }
    if (hero && noteLevel(this, hero.id, hero.level)) this.celebrate(hero);
  }

  private showHeroes(chosen: HeroData): void {
    const before = this.heroList.listData;
    this.heroList.refreshList(this.controller.model.getHerosInDetailView());
    // Who has risen may pass others.
    restIfMoved(this.heroList, before, this.heroList.listData, ({ id }) => id);
    this.bgImg.source = HeroUtils.getHeroImgBgByQuality(chosen.id);
    for (const picture of [this.heroImg, this.glow1, this.glow2]) picture.source = chosen.img;
    this.nameLb.text = withPlus(chosen.name, chosen.getQualityPlusStr());
  }

  /** The row of heroes stays where the player has moved it: the next one may be under his finger. */
  private celebrate(hero: HeroData): void {
    playGrowth();
    lightUp(this.heroList.itemList.rowAt(this.heroList.getItemIndex(hero))?.find('iconView'));
    flashHero(this.heroImg, this.glow1, this.glow2);
    Tween.remove(this.lightImg);
    Tween.get(this.lightImg).set({ alpha: 0.9 }).to({ alpha: 0 }, 600);
    for (const at of shownAttributes.keys()) shine(this.gainList.rowAt(at), 1);
  }

  private choose(item: number, count = 0): void {
    const hero = this.controller.model.getCurHero();
    this.curItemId = item;
    this.proposedFor = progressOf(hero);
    for (const icon of this.icons) icon.selectItem = icon.itemId === item;
    if (!hero) return;
    const useful = HeroUtils.getHeroLvUpItemMaxNum(item, HeroUtils.getHNeedHeroExpTpMaxLv(hero.level, hero.exp));
    const most = Math.max(1, Math.min(useful, mostAtOnce, getItemCount(item) || mostAtOnce));
    this.count.most = most;
    this.count.propose(count || most, `${hero.id} ${item}`);
    this.showUse();
    this.preview();
  }

  private showUse(): void {
    const mustBuy = !isHeld(this.curItemId);
    this.costGp.visible = mustBuy && !this.isCapped;
    this.capLb.visible = this.isCapped;
    this.useBtn.colour = mustBuy ? 'gold' : 'jade';
    this.useBtn.label = App.tr(mustBuy ? 10088 : 10087);
  }

  private preview(): void {
    const hero = this.controller.model.getCurHero();
    if (!hero) return;
    const count = this.count.value;
    const added = this.isCapped ? 0 : HeroUtils.expOfItem(this.curItemId) * count;
    const { level, exp } = HeroUtils.getLvUpTotal(hero.level, hero.exp, added);
    this.lvLb.text = App.tr(10078, formatLevel(hero.level));
    this.nextLvLb.text = App.tr(10080, formatLevel(level));
    for (const part of [this.becomesImg, this.nextLvLb]) part.visible = level > hero.level;
    const needed = HeroUtils.getNextLvExp(level);
    const label = added > 0 ? App.tr(10079, formatCount(added)) : formatShare(exp, needed);
    assign(this.expBar, { maximum: needed, value: exp, label });
    this.gainList.data = shownAttributes
      .flatMap((id) => hero.getAttrById(id) ?? [])
      .map(({ id, icon, name, value }) => ({
        icon,
        text: name,
        now: formatCount(Math.floor(value)),
        next: level > hero.level ? `+${HeroUtils.calcAttrChange(hero, level, id)}` : '',
      }));

    const price = Number(ItemConfig.getItemData(this.curItemId)?.price) * count;
    this.costLb.markup = costText(price, getItemCount(ItemIds.COIN));
    this.useBtn.enabled = count > 0 && !this.isCapped;
  }

  private use(): void {
    const hero = this.controller.model.getCurHero();
    const [item, count] = [this.curItemId, this.count.value];
    if (!hero) return;
    if (this.isCapped) {
      say(10082);
      return;
    }
    if (getItemCount(item) >= count) this.applyFunc(HeroConst.HERO_USE_ITEM_UPGRADE_REQ, item, count, hero.id);
    else ItemUtils.buyItem(item, count);
    fingerTapped('heroLv_use_btn');
  }
}
