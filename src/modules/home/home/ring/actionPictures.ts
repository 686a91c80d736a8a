import { BuildId } from '#framework/ids/BuildId.ts';
import { BuildActionType as Action } from '#modules/build/build/BuildActionType.ts';

/** Pictures of the ring's buttons; the word is part of each. */
const pictures: Readonly<Record<Action, string>> = {
  [Action.INFO]: 'v1_btn_xiangqing_png',
  [Action.CREATE]: 'v1_btn_jianzao_png',
  [Action.LVUP]: 'v1_btn_shengji_png',
  [Action.LVUPSPEED]: 'v1_btn_shengjijiasu_png',
  [Action.ENTER]: 'v1_img_jz_kuozhantiaojian_png',
  [Action.REFORM]: 'v1_btn_gaizao_png',
  [Action.REMOVE]: 'v1_btn_chaichu_png',
  [Action.BuildDecorate]: 'v1_img_zhuangban_png',
  [Action.WOODCREATE]: 'v1_btn_mucai_png',
  [Action.ROCKCREATE]: 'v1_btn_shiliao_png',
  [Action.IRONCREATE]: 'v1_btn_tiekuang_png',
  [Action.FARMCREATE]: 'v1_btn_nongtian_png',
  [Action.TRAIN]: 'v1_btn_xunlian_png',
  [Action.TRAINSPEED]: 'v1_btn_xunlianjiasu_png',
  [Action.HOSPITAL]: 'v1_btn_yizhi_png',
  [Action.HOSPITALSPEED]: 'v1_btn_zljs_png',
  [Action.HEROREVIVAL]: 'v1_btn_fhwj_png',
  [Action.TNOLYSPEED]: 'v1_btn_yanjiujiasu_png',
  [Action.CITYDEFEND]: 'v1_btn_chengfang_png',
  [Action.CITYTRAP]: 'v1_btn_xianjing_png',
  [Action.CITYTRAPSPEED]: 'v1_btn_xianjingjiasu_png',
  [Action.PRODUCTSPEED]: 'v1_btn_shengchanjiasu_png',
};
/** What the player enters. */
const entrances: Readonly<Record<number, string>> = {
  [BuildId.TECHNOLOGY]: 'v1_btn_yanjiu_png',
  [BuildId.PALACE]: 'v1_btn_guanzhi_png',
};

export const actionPicture = (action: Action, building: number): string =>
  (action === Action.ENTER ? entrances[building] : undefined) ?? pictures[action];
