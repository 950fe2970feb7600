/*
 * Checks what askToPay does when the offer changes while its question is still open. Each row
 * changes the shop or the day between asking and confirming, then compares the questions asked,
 * the prices paid and the number of tips.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Question, setDialogs } from '../registry/dialogs';
import { GG } from '../registry/GG';
import { GameServer } from '../time/GameServer';
import { askToPay } from './askToPay';

let asked: Question[];
let shop: { price: number; isOpen: boolean };

beforeEach(() => {
  asked = [];
  shop = { price: 50, isOpen: true };
  GameServer.serverOpenDay = 3;
  setDialogs({ ask: (question) => asked.push(question) });
});
afterEach(() => setDialogs());

test.each<[string, () => void, questions: string[], paid: number[], toasts: number]>([
  ['nothing', () => {}, ['50?'], [50], 0],
  ['a lower price', () => (shop.price = 20), ['50?'], [20], 0],
  ['a higher price', () => (shop.price = 90), ['50?', '90?'], [], 0],
  ['the end of the offer', () => (shop.isOpen = false), ['50?'], [], 1],
  ['midnight', () => GameServer.serverOpenDay!++, ['50?'], [], 1],
])('between question and answer comes %s', (_, change, questions, paid, toasts) => {
  const [payments, told]: [number[], string[]] = [[], []];
  Object.assign(GG, { UserTips: { InfoTip: (text: string) => told.push(text) } });
  askToPay({
    price: () => shop.price,
    text: (price) => (shop.isOpen ? `${price}?` : undefined),
    onConfirm: (price) => void payments.push(price),
  });
  change();
  // Only the first question is answered. At a price of 90 the second one, '90?', therefore stays
  // open and nothing is paid.
  asked[0]!.onConfirm!();
  expect([asked.map(({ text }) => text), payments, told.length]).toEqual([questions, paid, toasts]);
});
