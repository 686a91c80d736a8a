import { button, buttonList, fullDlg } from '#common/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

const { CrossChat, AnswerRankView, AnswerRewardView } = ViewConst;

export const AnswerMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'fullDlg',
    { title: tr(7116) },
    buttonList('tabs', {
      names: [tr(4234), tr(7117), tr(7118)],
      views: [CrossChat, AnswerRankView, AnswerRewardView],
    }),
    group('chatGp', { ...between(172) }),
    group('pageGp', { ...whole }),
    group(
      'inputGp',
      { ...whole },
      button('socialBtn', { colour: 'blue', label: tr(1025), at: [30, 56, 116, 48] }),
      footer(
        84,
        button('emojiBtn', { face: 'chat/smile', at: [16, 16, 50, 50] }),
        image({ source: 'ui/field', at: [78, 16, 330, 52] }),
        textInput('input', { at: [92, 17, 304, 50] }),
        label('limitLb', { at: [92, 17, 304, 50], look: 's muted' }),
        button('sendBtn', { colour: 'gold', label: tr(1026), at: [420, 12, 132, 60] }),
      ),
    ),
  ),
);
