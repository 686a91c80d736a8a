import { costType } from '#common/alerts/costType.ts';
import { button } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { switchRow } from '#engine/controls/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SetOpt } from '#framework/ids/SetOpt.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';
import { modelOf } from '#framework/modelOf.ts';
import { CurrencyConst } from '#modules/avatar/currency/CurrencyConst.ts';
import { SetConst } from './SetConst.ts';

const SetGameItemSkin = skin(
  { width: '100%', height: 76 },
  rowPanel({}),
  image('iconImg', { at: [14, 14, 48, 48] }),
  label('descLb', { left: 76, right: 150, top: 0, bottom: 0, look: 'b' }),
  switchRow('checkBox', { ...whole }),
  button('timeBtn', { colour: 'blue', label: tr(7526), right: 12, centerY: 0, width: 128, height: 50 }),
);

const { MESSAGE_FREE, BGM_MUSIC, BTN_EFFECT, GOLD_COST, GOLD_COIN_COST } = SetOpt;

const looks = {
  [MESSAGE_FREE]: [7542, 'icon/bell'],
  [BGM_MUSIC]: [7517, 'icon/music'],
  [BTN_EFFECT]: [7518, 'icon/sound'],
  [GOLD_COST]: [7519, 'icon/ingot'],
  [GOLD_COIN_COST]: [7527, 'icon/coin'],
} as const;

function flip(option: number): ServerRequest | undefined {
  const { ControllerManager: modules } = App;
  if (option !== GOLD_COST && option !== GOLD_COIN_COST)
    return modules.applyFunc(ControllerConst.Set, SetConst.SETTING_SELECT_REQ, option);
  return modules.applyFunc(
    ControllerConst.Currency,
    CurrencyConst.AVATAR_CANCEL_TIP_REQ,
    option === GOLD_COST ? costType.GOLD : costType.COIN,
  );
}

/** One option of `SetOpt`. */
export class SetGameItemRender extends rowOf(SetGameItemSkin)<keyof typeof looks> {
  protected override childrenCreated(): void {
    this.timeBtn.on('tap', () => App.ViewManager.open(ViewConst.SetGameTimeView));
    // However the request ends, the switch then shows what holds.
    this.checkBox.on(
      'change',
      () =>
        void flip(this.data)
          ?.done()
          .then(() => this.onStage && this.dataChanged()),
    );
  }

  protected override dataChanged(): void {
    const model = modelOf(ControllerConst.Set);
    const isOn = !!model?.getOptState(this.data);
    const isHours = this.data === MESSAGE_FREE;
    const [word, icon] = looks[this.data];
    this.iconImg.source = icon;
    this.descLb.text = isHours && isOn ? App.tr(7539, model?.times?.k ?? 0, model?.times?.v ?? 0) : App.tr(word);
    this.timeBtn.visible = isHours;
    assign(this.checkBox, { visible: !isHours, selected: isOn });
  }
}
