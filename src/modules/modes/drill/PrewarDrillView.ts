import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { drillEvent } from './discount.ts';
import { PrewarDrillConfig } from './PrewarDrillConfig.ts';
import type { PrewarDrillController } from './PrewarDrillController.ts';
import { PrewarDrillSkin } from './PrewarDrillSkin.ts';

const [head, line, perLine] = [50, 172, 3];
/** The list begins with the given row. */
const toRow = 3;

/** All chapters of the drill, the newest first. It opens at the lowest one that is still locked. */
export class PrewarDrillView extends viewOf(PrewarDrillSkin)<PrewarDrillController> {
  protected override childrenCreated(): void {
    this.setResGp('release_prewarDrill');
    this.addBtn.on('tap', () => {
      if ((this.controller.model.dataVo?.getSurBuyNum() ?? 0) > 0) App.ViewManager.open(ViewConst.PrewarDrillBuyView);
      else say(1570);
    });
  }

  override open(): void {
    super.open();
    this.updataView(true);
  }

  override updateByModel(): void {
    this.updataView(false);
  }

  private updataView(scrolls: boolean): void {
    const { dataVo } = this.controller.model;
    this.numLb.markup = App.tr(20417, dataVo?.rts ?? 0, PrewarDrillConfig.getInitValue('timeChallenge'));
    this.descLb.text = App.tr(drillEvent() ? 20428 : 20418);
    const rows = Object.values(PrewarDrillConfig.chapter).map((itemData) => {
      const stages = PrewarDrillConfig.getChapterListById(itemData.id);
      const isLocked = dataVo?.getIsLockById(itemData.id, stages[0]?.id ?? 0) ?? true;
      return { height: head + line * Math.ceil(stages.length / perLine), itemData, isLocked };
    });
    const target = scrolls ? rows.find(({ isLocked }) => isLocked) : undefined;
    this.list.refresh(rows.toReversed(), target && toRow, target);
  }
}
