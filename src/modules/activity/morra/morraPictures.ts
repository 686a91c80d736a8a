import { MorraType } from './MorraConst.ts';

const pictures: Readonly<Record<MorraType, string>> = {
  [MorraType.stone]: 'v1_button_shitou_xz_png',
  [MorraType.scissor]: 'v1_button_jiandao_xz_png',
  [MorraType.paper]: 'v1_button_bubu_xz_png',
};

export const getMorraImg = (shape: MorraType): string => pictures[shape];
