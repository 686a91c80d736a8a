import { toNumbers } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { buttonList, commonDlg } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { getAttrValStr } from '#common/text/attributes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BuffConfig } from '#modules/avatar/buff/BuffConfig.ts';
import { isCityWarOn } from '../menus/ring/actionsOf.ts';
import type { ViewDotMsg } from '../world/records/ViewDotMsg.ts';
import { showShare } from '../world/showShare.ts';
import type { CityRow } from '../world/tables/rows.ts';
import { WorldConfig } from '../world/WorldConfig.ts';

const fact = <const Name extends string>(name: Name, y: number) => label(name, { at: [242, y, 306, 28], look: 's' });
const bonus = <const Name extends string>(name: Name, at: number) =>
  label(name, { at: [46 + 256 * (at % 2), 318 + 30 * Math.floor(at / 2), 250, 28], look: 's' });

const [capture, prefect] = [1, 2];

const SysCityDetailViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { dlgHeight: 700 },
    image({ source: 'ui/field', at: [34, 62, 524, 200] }),
    image('cityImg', { at: [38, 76, 196] }),
    fact('allianceLb', 76),
    fact('taishouLb', 108),
    fact('resLb', 140),
    fact('defArmyLb', 172),
    label('wallDefLb', { at: [242, 212, 60, 28], look: 's', text: tr(3421) }),
    progressBar('wallDefBar', { at: [296, 213, 248, 26], colour: 'lake', slideDuration: 0 }),
    heading({ at: [34, 274, 524, 36] }, tr(3422)),
    bonus('addLb1', 0),
    bonus('addLb2', 1),
    bonus('addLb3', 2),
    bonus('addLb4', 3),
    buttonList('tabList', { tabType: TabType.SECTAB, views: [capture, prefect], at: [34, 390, 524, 52] }),
    group(
      'awdTitleGp',
      { at: [34, 398, 524, 36] },
      frame('ui/heading'),
      label('awdTitleLb', { at: [40, 0, 484, 36], look: 'b' }),
    ),
    commonList('itemList', {
      row: CommIconRender,
      direction: ListDirection.horizontal,
      itemWidth: 120,
      itemHeight: 136,
      gap: 8,
      at: [44, 456, 504, 136],
    }),
    label('descLb', { at: [34, 602, 524], look: 'c s muted lines' }),
  ),
);

/** Who holds a system city, how strong it is, and what it brings. */
export class SysCityDetailView extends viewOf(SysCityDetailViewSkin) {
  private city: CityRow | undefined;
  private isFirstCapture = false;

  protected override childrenCreated(): void {
    this.tabList.onSelectHandler = (tab) => this.changeTab(tab);
  }

  override open(dot: ViewDotMsg): void {
    super.open();
    const city = WorldConfig.getCity(dot.getSid());
    if (!city) return;
    const hasPrefect = city.prefect === 1;
    [this.city, this.isFirstCapture] = [city, dot.fc === 1];
    this.commonDlg.title = city.name;
    this.cityImg.source = city.cityicon;
    const holder = dot.getAllianceName();
    this.allianceLb.text = holder ? App.tr(3425, holder) : App.tr(21399);
    this.taishouLb.text = App.tr(3427, hasPrefect ? dot.getTaishouName() || App.tr(3435) : App.tr(3478));
    this.resLb.text = App.tr(3430, WorldConfig.getBlock(city.map)?.name ?? '');
    this.showStrength(dot, city);
    this.showBonuses(city);
    this.awdTitleGp.visible = !hasPrefect;
    this.awdTitleLb.text = App.tr(this.isFirstCapture ? 3479 : 3480);
    this.tabList.visible = hasPrefect;
    this.tabList.names = [App.tr(this.isFirstCapture ? 3428 : 3481), App.tr(3429)];
    this.changeTab(capture);
  }

  changeTab(tab: number): void {
    const { city, isFirstCapture } = this;
    if (!city) return;
    const ofCapture = isFirstCapture ? [city.attackreward, 21] : [city.allreward, 23];
    const [drop = 0, help = 0] = tab === capture ? ofCapture : [city.prefectreward, 22];
    this.tabList.openSeclect(tab);
    this.itemList.refreshList(ItemConfig.getDropById(drop).map((item) => ({ item, showNum: true, showName: true })));
    this.descLb.textFlow = StringUtils.formatTextFlow(TipsConfig.getHelpContent(help));
  }

  /** Between two wars a city is whole again. */
  private showStrength(dot: ViewDotMsg, { armynum, durable }: CityRow): void {
    const [guards = 0, wall = 0] = isCityWarOn() ? [dot.getNpcDef(), dot.getWallDef()] : [armynum, durable];
    this.defArmyLb.text = App.tr(3426, formatStock(guards), formatStock(armynum));
    showShare(this.wallDefBar, wall, durable);
  }

  private showBonuses({ citybuff }: CityRow): void {
    const buffs = toNumbers(citybuff, ';');
    for (const [at, line] of [this.addLb1, this.addLb2, this.addLb3, this.addLb4].entries()) {
      const buff = buffs[at];
      line.visible = !!buff;
      if (!buff) continue;
      const value = getAttrValStr(BuffConfig.getBuffEffectValue(buff), BuffConfig.getBuffValTypeById(buff));
      line.text = App.tr(3477, BuffConfig.getBase(buff)?.desc ?? '', value);
    }
  }
}
