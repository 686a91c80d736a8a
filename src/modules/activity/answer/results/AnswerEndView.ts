import { button, commonDlg } from '#common/nodes.ts';
import { awardList } from '#common/rewards/AwardList.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AnswerConfig } from '../AnswerConfig.ts';
import { AnswerConst } from '../AnswerConst.ts';
import type { AnswerController } from '../AnswerController.ts';
import { shareQuiz } from './quizRanks.ts';

const AnswerEndSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7109), dlgHeight: 540 },
    group(
      { at: [34, 62, 524, 196] },
      frame('ui/panel-dark'),
      image({ source: 'ui/rays', at: [162, -2, 200] }),
      label({ at: [0, 16, 524, 30], look: 'c night b', text: tr(7113) }),
      label('rankLb', { at: [0, 54, 524, 84], look: 'title c', size: 72 }),
      label('resultLb', { at: [12, 152, 500, 30], look: 'c night s' }),
    ),
    awardList('itemList', { centerX: 0, top: 274, height: 108 }),
    button('rankBtn', { colour: 'blue', label: tr(7110), at: [34, 428, 160, 60] }),
    button('shareBtn', { colour: 'blue', label: tr(7112), at: [206, 428, 160, 60] }),
    button('getBtn', { colour: 'gold', label: tr(7111), at: [378, 428, 180, 60] }),
  ),
);

/** How the lord did in the quiz that has just ended. */
export class AnswerEndView extends viewOf(AnswerEndSkin)<AnswerController> {
  protected override childrenCreated(): void {
    this.rankBtn.on('tap', () => {
      App.ViewManager.open(ViewConst.AnswerMain, ViewConst.AnswerRankView);
      App.ViewManager.closeView(this);
    });
    this.getBtn.on('tap', () => {
      this.applyFunc(AnswerConst.ANSWER_GET_RANKAWARD_REQ);
      App.ViewManager.closeView(this);
    });
    this.shareBtn.on('tap', () => shareQuiz(this.shareBtn));
  }

  override open(): void {
    super.open();
    const { r = 0, cn, en, inte = 0 } = this.controller.model;
    this.rankLb.text = String(r);
    this.resultLb.text = App.tr(7114, cn, en, inte);
    this.itemList.showCentred(AnswerConfig.getRewards(r));
  }
}
