import type { ButtonColour } from '#engine/controls/Button.ts';

/** Looks that a screen chooses while it is open. */
export const ButtonType = {
  BIGGREEN: 1,
  BIGRED: 2,
  BIGYELLOW: 3,
  JJCGREEN: 4,
  JJCYELLOW: 5,
  SGREEN: 6,
  SYELLOW: 7,
} as const;
export type ButtonType = (typeof ButtonType)[keyof typeof ButtonType];

/** Pictures of buttons that are one of the kit's colours, and so have pictures for all their states. */
export const kitColours: Readonly<Record<string, ButtonColour>> = {
  v1_btn_biggreen_png: 'jade',
  v1_btn_sgreen_png: 'jade',
  jjc_btn_sgreen_png: 'jade',
  v1_btn_bigred_png: 'red',
  v1_btn_sred_png: 'red',
  v1_btn_bigyellow_png: 'gold',
  v1_btn_syellow_png: 'gold',
  v1_btn_zyellow_png: 'gold',
  jjc_btn_syellow_png: 'gold',
};

/** Picture and colour of the line round the letters. */
export const typeLooks: Readonly<Record<ButtonType, readonly [bgStr: string, skColor: string]>> = {
  [ButtonType.BIGGREEN]: ['v1_btn_biggreen_png', '0x556a20'],
  [ButtonType.BIGRED]: ['v1_btn_bigred_png', '0x8f342b'],
  [ButtonType.BIGYELLOW]: ['v1_btn_bigyellow_png', '0x83501d'],
  [ButtonType.JJCGREEN]: ['jjc_btn_sgreen_png', '0x556a20'],
  [ButtonType.JJCYELLOW]: ['jjc_btn_syellow_png', '0x83501d'],
  [ButtonType.SGREEN]: ['v1_btn_sgreen_png', '0x556a20'],
  [ButtonType.SYELLOW]: ['v1_btn_syellow_png', '0x83501d'],
};
