import { toPairList } from '#common/cells/pairs.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { getAttrValStr } from '#common/text/attributes.ts';
import { product, sum } from '#common/text/decimals.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import type { Label } from '#engine/display/Label.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { OfficerRow } from '#modules/build/build/tables/rows.ts';
import { AttrConfig } from '#modules/equip/attributes/AttrConfig.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { HeroIconView } from '#modules/hero/widgets/HeroIconView.ts';
import { OfficialConst } from './OfficialConst.ts';
import type { OfficialController } from './OfficialController.ts';
import { officeSlot } from './OfficialHeroAndNameView.ts';

const line = (top: number) => [230, top, 220, 28] as const;
const value = (top: number) => [450, top, 96, 28] as const;

const OfficialInteriorDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7017), dlgHeight: 880 },
    group({ at: [34, 64, 176, 236] }, frame('ui/panel-light'), officeSlot('officialIcon', { at: [8, 78] })),
    heading({ at: [218, 64], width: 340 }, tr(7014)),
    label('name1Lb', { at: line(104) }),
    label('value1Lb', { at: value(104), look: 'b r' }),
    label('name2Lb', { at: line(134) }),
    label('value2Lb', { at: value(134), look: 'b r' }),
    label('name3Lb', { at: line(164) }),
    label('value3Lb', { at: value(164), look: 'b r' }),
    heading({ at: [218, 204], width: 340 }, tr(7015)),
    label('effectLb', { at: line(248) }),
    label('effectValueLb', { at: value(248), look: 'b r' }),
    heading({ at: [34, 312], width: 524 }, tr(7016)),
    commonList('list', {
      at: [12, 356, 568, 398],
      row: HeroIconView,
      tileLayout: true,
      itemWidth: 100,
      itemHeight: 136,
      horizontalGap: 6,
      padding: 12,
      verticalGap: 8,
    }),
    windowButtons(button('okBtn', { colour: 'gold', label: tr(7013) })),
  ),
);

const write = (part: Label, text: number, value: string | undefined): void => {
  part.visible = value !== undefined;
  if (value !== undefined) part.textFlow = StringUtils.formatTextFlow(App.tr(text, value));
};

/** What a hero has a gift for. */
const giftsOf = ({ interior }: HeroData) =>
  toPairList(interior, true).filter(({ k }) => AttrConfig.getAttrDBData(k) !== undefined);

/** Looks for the right hero for an office of the city. */
export class OfficialInteriorDetailView extends viewOf(OfficialInteriorDetailSkin)<OfficialController> {
  private office: OfficerRow | undefined;
  /** The chosen hero has an office already, and stays there. */
  private isSilent = false;

  protected override childrenCreated(): void {
    this.okBtn.on('tap', this.confirm, this);
    this.list.onSelect = ({ id, ifc }) => this.choose(id, ifc === 1);
  }

  private get heroes() {
    return modelOf(ControllerConst.Hero);
  }

  override open(office: OfficerRow, holder?: HeroData): void {
    super.open();
    this.office = office;
    this.choose(holder?.id ?? 0, false);
  }

  override updateByModel(): void {
    this.refresh();
  }

  override close(): void {
    super.close();
    this.list.refreshList([]);
    if (this.heroes) this.heroes.ofHeroId = 0;
  }

  private choose(hero: number, isSilent: boolean): void {
    const { heroes } = this;
    if (!heroes) return;
    heroes.ofHeroId = hero || (heroes.getHerosOfficialDetailView()[0]?.id ?? 0);
    this.isSilent = isSilent;
    this.refresh();
  }

  private refresh(): void {
    const { office, heroes } = this;
    const chosen = heroes?.getHeroById(heroes.ofHeroId);
    if (!office || !heroes || !chosen) return;
    this.showHero(office, chosen);
    const all = heroes.getHerosOfficialDetailView();
    this.list.refreshList(
      all.map(({ id, name, icon, kind, nature, level, quality, star, meridiansNum, ifc, isSelected }) => ({
        ...{ id, name, icon, kind, nature, level, quality, star, meridiansNum, ifc, isSelected },
        showName: true,
        has: true,
      })),
    );
  }

  private showHero(office: OfficerRow, hero: HeroData): void {
    const statecraft = Math.trunc(hero.getAttrValById(AttrIds.MANAGE));
    const gifts = giftsOf(hero);
    this.officialIcon.officeLb.text = office.name;
    this.officialIcon.showHero(hero);
    write(this.name1Lb, 7024, App.tr(7025));
    write(this.value1Lb, 7023, String(statecraft));
    for (const [at, [name, amount]] of [
      [this.name2Lb, this.value2Lb] as const,
      [this.name3Lb, this.value3Lb] as const,
    ].entries()) {
      const gift = gifts[at];
      write(name, 7024, gift && AttrConfig.getAttrName(gift.k));
      write(amount, 7023, gift && getAttrValStr(gift.v, AttrType.PERCENT));
    }
    const own = gifts.find(({ k }) => k === office.inid)?.v ?? 0;
    const effect = sum(product(office.inparm, statecraft), own);
    write(this.effectLb, 7024, AttrConfig.getAttrName(office.inid));
    write(this.effectValueLb, 7023, `+${getAttrValStr(effect, AttrType.PERCENT)}`);
  }

  private confirm(): void {
    const hid = this.heroes?.ofHeroId ?? 0;
    if (this.office && hid && !this.isSilent)
      this.applyFunc(OfficialConst.BUILD_OFFICER_SET_REQ, { oid: this.office.id, hid });
    App.ViewManager.closeView(this);
  }
}
