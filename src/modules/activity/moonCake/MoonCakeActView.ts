import { commonList } from '#common/lists/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { eventHead, eventTabs } from '../activity/hub/nodes.ts';
import { MoonCollectItem, sourcesOf } from '../festivals/MoonCollectItem.ts';
import { festival } from './festival.ts';
import { MoonBuyItem } from './MoonBuyItem.ts';
import { MoonCakeActViewType } from './MoonCakeActConst.ts';
import type { MoonCakeActVo } from './MoonCakeActVo.ts';
import { MoonGiveItem } from './MoonGiveItem.ts';
import { MoonMakeItem } from './MoonMakeItem.ts';

const { collect, make, give, buy } = MoonCakeActViewType;

interface Tab {
  readonly row: RowClass<string>;
  readonly entries: (event: MoonCakeActVo) => readonly string[];
  /** Id of the text above the list. */
  readonly tip?: number;
}
const tabs: Readonly<Record<MoonCakeActViewType, Tab>> = {
  [collect]: { row: MoonCollectItem, entries: ({ otherParam }) => sourcesOf(otherParam), tip: 20437 },
  [make]: { row: MoonMakeItem, entries: (event) => event.getMoonIdList(), tip: 20438 },
  [give]: { row: MoonGiveItem, entries: (event) => event.getMoonIdList(), tip: 20439 },
  [buy]: { row: MoonBuyItem, entries: (event) => event.getShopIdList() },
};

const MoonCakeActViewSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  eventTabs('tabs', { names: [tr(20433), tr(20434), tr(20435), tr(20436)], views: [collect, make, give, buy] }),
  label('tipLb', { at: [46, 474, 548, 28], look: 'c s muted' }),
  commonList('listGrp', { row: MoonCollectItem, gap: 10, isNest: true, ...between(508, 0) }),
);

/** The page of the event. */
export class MoonCakeActView extends viewOf(MoonCakeActViewSkin) {
  protected override _resGroup = 'release_10072';
  private kind: MoonCakeActViewType | undefined;

  /** `kind`: the tab to begin with. */
  override open(kind: MoonCakeActViewType = collect): void {
    super.open();
    this.tabs.onSelectHandler = (chosen) => this.openSelectView(chosen as MoonCakeActViewType);
    this.openSelectView(kind);
  }

  openSelectView(kind: MoonCakeActViewType): void {
    if (kind === this.kind) return;
    this.kind = kind;
    this.tabs.openSeclect(kind);
    const { row, tip } = tabs[kind];
    this.tipLb.text = tip ? App.tr(tip) : '';
    this.listGrp.top = tip ? 508 : 480;
    this.listGrp.refreshList([]);
    this.listGrp.initList(row);
    this.listGrp.scrollToTop();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = festival()?.actData;
    if (!event || !this.kind) return;
    this.head.show(event);
    this.tabs.updateBtnRedPoint(make, Number(event.isHasCanMakeMoon()));
    this.tabs.updateBtnRedPoint(give, Number(event.isHasCanSendMoon()));
    this.listGrp.refreshList(tabs[this.kind].entries(event));
  }
}
