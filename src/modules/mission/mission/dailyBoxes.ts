export interface DailyBox {
  /** The activity score that opens it. */
  readonly score: number;
  readonly dropId: number;
}

/** Reads the setting `dailyTask`, `1-19=20:501;40:502|20-39=…`: the boxes of the first tier that holds the level. */
export function boxesAt(setting: string, level: number): DailyBox[] {
  for (const tier of setting.split('|')) {
    const [range = '', boxes] = tier.split('=');
    const [low = 0, high = 0] = range.split('-').map(Number);
    if (!boxes || level < low || level > high) continue;
    return boxes.split(';').map((box) => {
      const [score = 0, dropId = 0] = box.split(':').map(Number);
      return { score, dropId };
    });
  }
  return [];
}
