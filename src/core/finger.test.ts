import { lastAlert } from '@/platform/lastAlert';

import { forgetPressed, isMeant, lastPressed, leaveSpot, uncover, wayBack } from './finger';
import { window } from './scaling';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

const control = () => ({ since: performance.now() });
const at = (pageX: number, pageY: number) => ({ pageX, pageY, detail: 1 });
const wait = (time: number) => jest.advanceTimersByTime(time);

test('what has just come under the finger takes no press for half a second', () => {
  wait(10_000);
  const send = control();
  wait(1000);
  expect(isMeant(send, at(100, 100))).toBe(true);
  expect(isMeant(send, at(100, 100))).toBe(true); // as a month's arrow
  wait(3000); // until the firm has answered
  const remove = control();
  wait(200);
  expect(isMeant(remove, at(110, 95))).toBe(false);
  expect(isMeant(remove, at(100, 160))).toBe(true); // with the next finger
  expect(isMeant(send, at(100, 100))).toBe(true);
  for (let taps = 0; taps < 3; taps++) {
    wait(300);
    expect(isMeant(remove, at(100, 100))).toBe(false); // somebody goes on tapping without a look
  }
  wait(400);
  expect(isMeant(remove, at(100, 100))).toBe(true);
});

test('what lay below a popup is new to the finger too, but not to keys or a screen reader', () => {
  wait(10_000);
  const [close, remove] = [control(), control()];
  wait(1000);
  isMeant(close, at(100, 100));
  wait(1000);
  uncover();
  expect(isMeant(remove, at(100, 100))).toBe(false);
  expect(isMeant(remove, { pageX: 0, pageY: 0, detail: 0 })).toBe(true);
  expect(isMeant(remove, {})).toBe(true);
});

test('people go back as quickly as they like, but for a double tap', () => {
  const goBack = (pause: number) => {
    wait(pause);
    const isTaken = isMeant(wayBack, at(30, 60));
    if (isTaken) uncover();
    return isTaken;
  };
  expect([10_000, 400, 400, 200, 400].map(goBack)).toEqual([true, true, true, false, true]);
});

test('whoever has typed meanwhile picks what has just been found at once', () => {
  wait(10_000);
  const field = control();
  wait(1000);
  isMeant(field, at(100, 100));
  wait(2000);
  leaveSpot();
  expect(isMeant(control(), at(100, 100))).toBe(true);
  wait(200);
  expect(isMeant(control(), at(100, 100))).toBe(false);
});

test('who taps on while a month loads has the arrow again at once, and presses nothing that has come meanwhile', () => {
  wait(10_000);
  const arrow = control();
  wait(1000);
  isMeant(arrow, at(100, 100));
  const layer = lastPressed()!;
  for (const target of [layer, arrow, layer]) {
    wait(250);
    expect(isMeant(target, at(100, 100))).toBe(true);
  }
  wait(250);
  expect(isMeant(control(), at(100, 100))).toBe(false);
  wait(10_000);
  isMeant(wayBack, at(30, 60));
  uncover();
  expect(lastPressed()).toBeUndefined();
});

test('what lay below a message can be pressed soon after it, but not with a double tap', () => {
  const below = control();
  for (const [pause, isTaken] of [
    [250, false],
    [400, true],
  ] as const) {
    wait(10_000);
    isMeant(control(), at(200, 300));
    forgetPressed();
    wait(pause);
    expect(isMeant(below, at(200, 300))).toBe(isTaken);
  }
});

test("a second tap on a phone's own alert presses nothing below it", () => {
  wait(10_000);
  const row = control();
  wait(1000);
  lastAlert.closedAt = performance.now();
  wait(300);
  const [x, y] = [window.width / 2, window.height / 2];
  expect(isMeant(row, at(x + 60, y + 80))).toBe(false);
  expect(isMeant(row, at(x, 40))).toBe(true); // as "Back"
  wait(200);
  expect(isMeant(row, at(x + 60, y + 80))).toBe(true);
});
