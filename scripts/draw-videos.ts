// Draws the practice firm's videos into firm/videos, with the Chromium that the tests use: npx tsx scripts/draw-videos.ts
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { chromium } from '@playwright/test';

import { findBrowser } from './browser.mjs';
import { box, carrier, shelves } from './thumbnails';

const picturesPerSecond = 5;

interface Video {
  seconds: number;
  /** What is seen when this share of the time has passed. */
  draw: (share: number) => string;
}

const warehouse = `<path fill="#e8e0fa" d="M0 0H320V180H0Z"/><path fill="#cfc2ee" d="M0 148H320V180H0Z"/>`;
const at = (x: number, y: number, content: string) => `<g transform="translate(${x} ${y})">${content}</g>`;
const between = (share: number, from: number, to: number) => Math.min(1, Math.max(0, (share - from) / (to - from)));

const videos: Record<string, Video> = {
  /** Somebody carries a box out of the warehouse. */
  lifting: {
    seconds: 8,
    draw: (share) =>
      warehouse + at(0, 18, shelves) + at(-90 + 130 * share, 18 - 2 * Math.abs(Math.sin(40 * share)), carrier),
  },
  /** Boxes are piled up. */
  packing: {
    seconds: 10,
    draw: (share) =>
      warehouse +
      [0, 1, 2, 3, 4, 5]
        .map((i) => {
          const fall = between(share, i / 6, (i + 0.7) / 6);
          return (
            fall && box(100 + (i % 3) * 44, -30 + fall * (i < 3 ? 150 : 122), 40, 28, i % 2 ? '#c68c48' : undefined)
          );
        })
        .join(''),
  },
  /** A contract is read line by line and signed. */
  contract: {
    seconds: 12,
    draw: (share) => `
      <path fill="#fdf0dc" d="M0 0H320V180H0Z"/><path fill="#fff" stroke="#e5cfa8" d="M100 12H220V168H100Z"/>
      ${[0, 1, 2, 3, 4, 5].map((i) => `<path fill="#d8d3e6" d="M114 ${28 + i * 16}h${i % 2 ? 74 : 92}v5H114Z"/>`).join('')}
      ${[0, 1, 2, 3, 4, 5]
        .map(
          (i) =>
            `<path fill="#7d5cd6" d="M114 ${28 + i * 16}h${(i % 2 ? 74 : 92) * between(share, i / 8, (i + 1) / 8)}v5H114Z"/>`,
        )
        .join('')}
      <path fill="none" stroke="#2c2a45" stroke-width="3" pathLength="1" stroke-dasharray="${between(share, 0.8, 0.95)} 1"
        d="M150 150q8 -22 14 -4t12 -6t10 6t14 -8"/>`,
  },
  /** A lock closes. */
  security: {
    seconds: 8,
    draw: (share) => `
      <path fill="#dff0f1" d="M0 0H320V180H0Z"/>
      <path fill="none" stroke="#1f7674" stroke-width="12" d="M134 ${60 + 24 * between(share, 0.3, 0.6)}v-16a26 26 0 0 1 52 0v30"/>
      <rect x="116" y="84" width="88" height="66" rx="9" fill="#1f9a8d"/>
      <circle cx="160" cy="112" r="9" fill="#fff"/><path fill="#fff" d="M156 114h8v20h-8Z"/>`,
  },
};

/** Runs in the browser: it has the encoder. */
async function encode({ pictures, rate }: { pictures: string[]; rate: number }) {
  const { Muxer, ArrayBufferTarget } = (globalThis as any).Mp4Muxer;
  const [width, height] = [640, 360];
  const target = new ArrayBufferTarget();
  const muxer = new Muxer({ target, video: { codec: 'avc', width, height }, fastStart: 'in-memory' });
  const encoder = new VideoEncoder({
    output: (chunk, meta) => muxer.addVideoChunk(chunk, meta),
    error: (error) => console.error(error),
  });
  encoder.configure({ codec: 'avc1.42001f', width, height, bitrate: 120_000, framerate: rate });
  const canvas = new OffscreenCanvas(width, height);
  for (const [i, picture] of pictures.entries()) {
    const image = Object.assign(new Image(), { src: `data:image/svg+xml,${encodeURIComponent(picture)}` });
    await image.decode();
    canvas.getContext('2d')!.drawImage(image, 0, 0, width, height);
    const frame = new VideoFrame(canvas, { timestamp: (i * 1e6) / rate, duration: 1e6 / rate });
    encoder.encode(frame, { keyFrame: i % (2 * rate) === 0 });
    frame.close();
  }
  await encoder.flush();
  muxer.finalize();
  return btoa(Array.from(new Uint8Array(target.buffer), (byte) => String.fromCharCode(byte)).join(''));
}

async function drawVideos() {
  const folder = join(__dirname, '../firm/videos');
  mkdirSync(folder, { recursive: true });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  // tsx names the functions within `encode` by this one.
  const body = '<script>globalThis.__name = (named) => named</script>';
  await page.route('http://localhost/', (route) => route.fulfill({ contentType: 'text/html', body }));
  await page.goto('http://localhost/'); // other pages have no encoder
  await page.addScriptTag({ path: require.resolve('mp4-muxer') });
  for (const [name, { seconds, draw }] of Object.entries(videos)) {
    const count = seconds * picturesPerSecond;
    const pictures = Array.from(
      { length: count },
      (_, i) =>
        `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180" width="640" height="360">${draw(i / count)}</svg>`,
    );
    const video = await page.evaluate(encode, { pictures, rate: picturesPerSecond });
    writeFileSync(join(folder, `${name}.mp4`), Buffer.from(video, 'base64'));
  }
  await browser.close();
}

void drawVideos();
