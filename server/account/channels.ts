import { Channels } from '#resource/tables/src/ids/channels.ts';

const { cents, wholeMoney, centsWithCharge, wholeMoneyWithCharge } = Channels;

const channels: Readonly<Record<string, number>> = {
  debug: cents,
  englishDebug: cents,
  fantiDebug: cents,
  koreanDebug: cents,
  english: centsWithCharge,
  englishferro: centsWithCharge,
  englishyk: centsWithCharge,
  fanti8264: centsWithCharge,
  instantGame: centsWithCharge,
  iosweiduan: centsWithCharge,
  englishtest: wholeMoneyWithCharge,
  fanti: wholeMoneyWithCharge,
};

/** The channel code that a client with this adapter is configured with. */
export const channelOf = (platform: string): number => channels[platform] ?? wholeMoney;

export const needsCharge = (channel: number): boolean =>
  channel === centsWithCharge || channel === wholeMoneyWithCharge;
