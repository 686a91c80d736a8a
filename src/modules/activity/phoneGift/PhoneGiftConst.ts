import type { FunctionOf } from '#framework/BaseController.ts';

type FunctionId<Form> = FunctionOf<'PhoneGift', Form>;

/** Functions of the module `PhoneGift`. */
export const PhoneGiftConst = {
  PHONE_GIFT_REQ: 1 as FunctionId<(area: PhoneGiftDistrict, phoneNum: string) => void>,
} as const;

/** Where a phone number belongs. */
export const PhoneGiftDistrict = { TaiWan: 1, HongKong: 2, Macau: 3, Other: 4 } as const;
export type PhoneGiftDistrict = (typeof PhoneGiftDistrict)[keyof typeof PhoneGiftDistrict];

/** Numbers have ten digits in Taiwan, and nine to twelve elsewhere. */
export const isPhoneNumber = (area: PhoneGiftDistrict, text: string): boolean =>
  (area === PhoneGiftDistrict.TaiWan ? /^[0-9]{10}$/ : /^[0-9]{9,12}$/).test(text);
