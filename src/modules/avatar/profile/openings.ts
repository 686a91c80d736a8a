import { FunctionID } from '#boot/platform/FunctionID.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { AvatarDetailItem } from './lord/AvatarDetailItem.ts';

const player = () => lordRecord();

function comeBack(): [] {
  const [res, rob] = [7, 4].map((last) => [3, 4, 5, 6, 7].filter((k) => k <= last).map((k) => ({ k, v: 2345 * k })));
  loadedModel(ControllerConst.Avatar).setOfflineEarnData({ t: 29_700, ae: 20, as: 10, res, rob });
  return [];
}

export const openings: Openings = {
  AvatarDetailView: [],
  'AvatarDetailView.opened': {
    after() {
      const sections = App.ViewManager.getOpenView(ViewConst.AvatarDetailView)?.content.contents.children ?? [];
      for (const section of [...sections].slice(0, 2)) (section as AvatarDetailItem).headGrp.emit('tap', {} as never);
    },
  },
  SelectedResView: [() => true],
  SelectedPieceView: [() => true, { heroId: 20001, pieceId: 31001 }],
  TalentDetailView: [{ talentid: 1001, pagIdx: 0 }],
  TalentSearchView: [undefined, FunctionID.REPORT],
  ResExchangeView: [2031, { 3: 2, 4: 1, 5: 1, 6: 1, 7: 1 }],
  CongratulateLvUpView: () => [player(), player().lv + 1, [{ k: 2, v: 100 }]],
  AvatarUnlockView: [[{ kind: 1, name: 'Arena', open: 'Lord level 20', icon: 'icon/sword' }]],
  VipUpgrade: [12],
  'BuyProsperityView.damaged'() {
    player().pro = 0.6 * player().pm;
    return [];
  },
  OfflineEarn: comeBack,
  'OfflineEarn.full'() {
    const most = 10 ** 9;
    assign(player(), { w: most, st: most, i: most, f: most, sil: most });
    return comeBack();
  },
};
