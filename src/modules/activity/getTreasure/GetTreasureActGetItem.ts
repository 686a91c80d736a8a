import { button } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { GetTreasureActConst } from './GetTreasureActConst.ts';

/** The guards in their order: portrait and text id of what they say. */
const guards = [
  ['v1_img_hydb_cszd_png', 20175],
  ['v1_img_hydb_lsxj_png', 20176],
  ['v1_img_hydb_ddyq_png', 20177],
] as const;
/** Milliseconds for which a guard speaks. */
const speech = 3000;

const GetTreasureActGetItemSkin = skin(
  { width: 180, height: 350 },
  frame('ui/popup'),
  group(
    { at: [8, 8, 164, 236], clip: true, clipCorner: 6 },
    image({ source: 'hero/backdrop-4', at: [0, 0, 164, 236] }),
    image('heroImg', { centerX: 0, bottom: -6, height: 224 }),
    image({ source: 'ui/shade-foot', at: [0, 176, 164, 60] }),
  ),
  label('tipLab', { at: [8, 212, 164, 30], look: 'c b lit' }),
  button('clickBtn', { colour: 'blue', label: tr(20180), at: [14, 256, 152, 56] }),
  group(
    'talkGroup',
    { at: [4, 4, 172, 62], visible: false },
    frame('ui/panel-light'),
    label('talkLb', { left: 10, right: 10, top: 8, height: 46, look: 'c s lines' }),
  ),
);

/** A guard. To challenge him costs the lord `k` points. */
export class GetTreasureActGetItem extends rowOf(GetTreasureActGetItemSkin)<{ readonly k: number }> {
  protected override childrenCreated(): void {
    this.clickBtn.on('tap', this.challenge, this);
    this.on('added', this.hush, this);
    this.on('removed', this.hush, this);
  }

  private get canPay(): boolean {
    return (modelOf(ControllerConst.GetTreasureAct)?.actData?.igt ?? 0) >= this.data.k;
  }

  protected override dataChanged(): void {
    const [portrait, words] = guards[this.index] ?? [];
    this.heroImg.source = portrait;
    this.talkLb.text = words ? App.tr(words) : '';
    this.tipLab.text = App.tr(20185, this.data.k);
    this.tipLab.look = this.canPay ? 'c b lit' : 'c b lit bad';
    this.clickBtn.grey = !this.canPay;
  }

  private challenge(): void {
    if (!this.canPay) {
      say(20191);
      return;
    }
    this.talkGroup.visible = this.talkLb.text !== '';
    App.TimerManager.remove(this.hush, this);
    App.TimerManager.doTimer(speech, 1, this.hush, this);
    App.ControllerManager.applyFunc(
      ControllerConst.GetTreasureAct,
      GetTreasureActConst.CHESTACT_MERRO_REQ,
      this.data.k,
    );
  }

  private hush(): void {
    App.TimerManager.remove(this.hush, this);
    this.talkGroup.visible = false;
  }
}
