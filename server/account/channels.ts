import { Channels, productOn, wholeMoneyChannels } from '#resource/tables/src/ids/channels.ts';
import type { Lord } from '../core/Lord.ts';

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

/** The channel under whose number the tables have products for a client: channel 0 serves all that they don't know. */
export const shopOf = (channel: string | number): number =>
  wholeMoneyChannels.find((known) => known === Number(channel)) ?? 0;

/**
 * Modules name products as channel 0 does, and count money in cents. What a client is told of either goes through these two:
 * a lord may come through one channel today and through another tomorrow.
 */
export const productFor = ({ channel }: Pick<Lord, 'channel'>, product: number): number => productOn(channel, product);
export const moneyFor = ({ channel }: Pick<Lord, 'channel'>, cents: number): number =>
  channel === 0 ? cents : cents / 100;
