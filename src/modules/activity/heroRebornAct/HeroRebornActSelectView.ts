import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg, selectSortView } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { cardSize, heroCardBase } from '#modules/hero/widgets/HeroCardBase.ts';
import { HeroRebornActConst, HeroRebornSelectState } from './HeroRebornActConst.ts';
import type { HeroRebornActController } from './HeroRebornActController.ts';
import { Bar, type Candidate } from './HeroRebornActVo.ts';

const HeroRebornActSelectItemSkin = skin(
  { width: cardSize.width, height: cardSize.height + 28 },
  heroCardBase('card', {}),
  label('tipLb', { at: [0, cardSize.height, cardSize.width, 26], look: 'c s b' }),
);

/** What stands below a hero: the colour of the text, and the text. */
const tips: Readonly<Record<HeroRebornSelectState, readonly [colour: number, text: number]>> = {
  [HeroRebornSelectState.canReborn]: [1419, 20594],
  [HeroRebornSelectState.canNotReborn]: [1420, 20595],
  [HeroRebornSelectState.noHave]: [1420, 10055],
};

/** A hero among those who may be reset. A tap chooses him, or says why he can't be. */
class HeroRebornActSelectItem extends rowOf(HeroRebornActSelectItemSkin)<Candidate> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override childrenCreated(): void {
    this.on('tap', this.choose, this);
  }

  protected override dataChanged(): void {
    const [colour, text] = tips[this.data.state];
    this.card.updateHero(this.data.hero);
    this.tipLb.markup = App.tr(colour, App.tr(text));
  }

  private choose(): void {
    const { hero, state, bar } = this.data;
    if (state === HeroRebornSelectState.canReborn) {
      App.ViewManager.close(ViewConst.HeroRebornActSelectView);
      modelOf(ControllerConst.HeroRebornAct)?.notify(HeroRebornActConst.chosen, hero.id);
    } else say(state === HeroRebornSelectState.noHave ? 20598 : bar === Bar.away ? 20597 : 20589);
  }
}

const kinds = [HeroKind.Infantry, HeroKind.Sowar, HeroKind.Archer, HeroKind.Adviser, HeroKind.All];
const orders: readonly HeroSortType[] = [HeroSortType.quality, HeroSortType.star, HeroSortType.combat];

const HeroRebornActSelectSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7020), dlgHeight: 860 },
    commonList('heroList', {
      at: [34, 70, 524, 660],
      row: HeroRebornActSelectItem,
      tileLayout: true,
      itemWidth: cardSize.width,
      itemHeight: cardSize.height + 28,
      horizontalGap: 10,
      verticalGap: 10,
      columnAlign: 'justify',
    }),
    windowButtons(
      button('sortBtn', { colour: 'blue', label: tr(7026) }),
      button('kindBtn', { colour: 'blue', label: tr(7027) }),
    ),
    group(
      'menuGp',
      { ...whole, visible: false },
      group('catcher', { ...whole, touchEnabled: true }),
      selectSortView('sortMenu', { left: 34, width: 252, bottom: 124 }),
      selectSortView('kindMenu', { left: 306, width: 252, bottom: 124 }),
    ),
  ),
);

/** All heroes of the event. */
export class HeroRebornActSelectView extends viewOf(HeroRebornActSelectSkin)<HeroRebornActController> {
  private kind: HeroKind = HeroKind.All;
  private order: HeroSortType = HeroSortType.quality;

  protected override childrenCreated(): void {
    this.sortBtn.on('tap', () => this.showMenu(this.sortMenu));
    this.kindBtn.on('tap', () => this.showMenu(this.kindMenu));
    this.catcher.on('tap', () => this.showMenu());
  }

  override open(): void {
    super.open();
    this.kind = HeroKind.All;
    this.order = HeroSortType.quality;
    this.showMenu();
    this.showHeroes();
  }

  private showHeroes(): void {
    this.heroList.refreshList(this.controller.model.actData?.getHeroList(this.kind, this.order) ?? []);
  }

  /** Without one, both are hidden. */
  private showMenu(menu?: typeof this.sortMenu): void {
    const { sortMenu, kindMenu } = this;
    this.menuGp.visible = !!menu;
    sortMenu.visible = menu === sortMenu;
    kindMenu.visible = menu === kindMenu;
    if (menu === sortMenu)
      sortMenu.updataView({
        names: orders.map((_, at) => App.tr(3257 + at)),
        selectIdx: orders.indexOf(this.order),
        callbackFunc: (at: number) => this.change({ order: orders[at] ?? this.order }),
      });
    else if (menu)
      kindMenu.updataView({
        names: kinds.map((_, at) => App.tr(3260 + at)),
        selectIdx: kinds.indexOf(this.kind),
        callbackFunc: (at: number) => this.change({ kind: kinds[at] ?? this.kind }),
      });
  }

  private change({ kind = this.kind, order = this.order }: { kind?: HeroKind; order?: HeroSortType }): void {
    this.kind = kind;
    this.order = order;
    this.showMenu();
    this.showHeroes();
    this.heroList.scrollToTop();
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notice === HeroRebornActConst.chosen) App.ViewManager.closeView(this);
    else this.showHeroes();
  }
}
