import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, tapGroup } from '#common/nodes.ts';
import { showPrizes } from '#common/rewards/showPrizes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { toDailyQuests } from '../activity/toDailyQuests.ts';
import { gameGround } from '../games/nodes.ts';
import { GetTreasureActGetItem } from './GetTreasureActGetItem.ts';

const prizes = <const Name extends string>(name: Name, left: number, chest: string, words: string) =>
  tapGroup(
    name,
    { left, bottom: 14, width: 262, height: 84 },
    frame('ui/popup'),
    image({ source: chest, at: [14, 10, 64, 64] }),
    label({ at: [92, 24, 160, 36], look: 'night b', text: words }),
  );

const GetTreasureActGetSkin = skin(
  { width: '100%', height: '100%' },
  gameGround(
    { top: 480 },
    commonList('dataGrp', {
      row: GetTreasureActGetItem,
      direction: ListDirection.horizontal,
      gap: 6,
      left: 6,
      right: 6,
      centerY: -40,
      height: 350,
    }),
    prizes('clickRect1', 14, 'icon/chestGold', tr(20172)),
    prizes('clickRect2', 288, 'icon/chest', tr(20684)),
  ),
  footer(
    128,
    label('tip', { at: [24, 22, 330, 36], look: 'night h' }),
    label('tipLab', { at: [24, 64, 330, 44], look: 'night s muted lines' }),
    button('goBtn', { colour: 'gold', label: tr(20182), at: [362, 34, 190, 60] }),
  ),
);

const record = () => modelOf(ControllerConst.GetTreasureAct)?.actData;

/** The guards, and what can be won from them. */
export class GetTreasureActGetView extends viewOf(GetTreasureActGetSkin) {
  protected override childrenCreated(): void {
    this.goBtn.on('tap', toDailyQuests);
    this.clickRect1.on('tap', () => this.preview('victory'));
    this.clickRect2.on('tap', () => this.preview('fail'));
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const event = record();
    if (!event) return;
    this.tipLab.text = App.tr(20183, event.time, 1);
    this.tip.text = App.tr(20189, event.igt);
    this.dataGrp.refreshList(event.cost);
  }

  private preview(outcome: 'victory' | 'fail'): void {
    const event = record();
    if (event) showPrizes(event[outcome], { topLab: App.tr(20190), btnData: { label: App.tr(10516) } });
  }
}
