import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { chooseWindow, showChoices } from '#common/choosing/chooseWindow.ts';
import { leadButton } from '#common/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { attrChoices } from '../../attributes/choices.ts';
import { FeatherConfig } from '../FeatherConfig.ts';
import { FeatherItemType, FeatherShowType, FeatherSortType } from '../FeatherConst.ts';
import type { FeatherController } from '../FeatherController.ts';
import { FeatherIconBase } from '../icons/FeatherIconBase.ts';
import { wearerText } from '../icons/FeatherStoreItem.ts';
import { FeatherVo } from '../records/FeatherVo.ts';
import type { SoulVo } from '../records/SoulVo.ts';

/** Wings, or a soul. */
class FeatherChoice extends choiceRow(FeatherIconBase)<FeatherVo | SoulVo> {
  protected override dataChanged(): void {
    const { data } = this;
    const attributes = data instanceof FeatherVo ? data.attrs : data.attr ? [data.attr] : [];
    this.icon.update(data);
    this.icon.showName(false);
    showChoice(this, { name: data.name, values: attrChoices(attributes), note: wearerText(data) });
  }
}

const SelectFeatherSkin = chooseWindow({
  title: '',
  row: FeatherChoice,
  scene: 'goods',
  hint: '',
  line: tr(20765),
  lead: [leadButton('drawBtn', { label: tr(20764), to: ViewMapingIndex.FeatherBuy })],
});

/** All wings or all souls, of which the player chooses one. */
export class SelectFeatherView extends viewOf(SelectFeatherSkin)<FeatherController> {
  /** `who`: the hero who is to get wings, or the uid of the wings whose `socket` is to get a soul. */
  override open(kind: FeatherItemType, who: number | string, socket?: number): void {
    super.open();
    const { model } = this.controller;
    const isWings = kind === FeatherItemType.Feather;
    const things = model.sortFeather<FeatherVo | SoulVo>(
      isWings ? model.getFeatherVos() : model.getSoulVos(),
      FeatherSortType.w_back,
    );
    this.dlg.title = App.tr(isWings ? 20740 : 20741);
    this.hintLb.text = App.tr(isWings ? 20731 : 20732);
    this.list.onSelect = (vo) => FeatherConfig.openDetailView(vo, FeatherShowType.operate, who, socket);
    showChoices(this, things);
  }
}
