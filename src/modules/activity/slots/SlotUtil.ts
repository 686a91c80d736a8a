/** How many signs the reels have; they are numbered from 1. */
export const signs = 4;

/** What the signs of the reels mean. */
export const SlotUtil = {
  /** The signs of the first reels: "2", "2" for 22. Nothing for anything but one to three equal digits. */
  getThreeSlotImgMap(suit: number): string[] {
    const digits = typeof suit === 'number' ? String(suit) : '';
    return /^([1-4])\1{0,2}$/.test(digits) ? [...digits] : [];
  },

  /** Any sign but these two. */
  getRandomNum(one: number, other: number): number {
    const left = Array.from({ length: signs }, (_, at) => at + 1).filter((sign) => sign !== one && sign !== other);
    return left[Math.floor(Math.random() * left.length)] ?? 1;
  },

  /** What lies round a sign on a reel that has come to rest: the one above it, the one below it, and one more. */
  getSlotById: (sign: number): [number, number, number] => [sign === 1 ? signs : sign - 1, (sign % signs) + 1, 2],
};
