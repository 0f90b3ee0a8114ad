import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { html } from 'hono/html';

import { people } from './people';
import type { State } from './state';

const pictures = join(__dirname, 'pictures');
const slug = (name: string) => name.toLowerCase().replace(/\W+/g, '-');

/** What the firms' web hosts hand out to anybody: the app's page, which lies in `folder`, logos and photos. */
export function page(state: State, folder: string) {
  const app = new Hono();

  app.get('/', async (c) => {
    // On a wide window the app is shown as a phone beside the list of people.
    const toPhone = "<script>if (self === top && innerWidth > 1100) location.replace('/practice')</script>";
    return c.html(readFileSync(join(folder, 'index.html'), 'utf8').replace('<head>', `$&${toPhone}`));
  });
  app.get('/auth', serveStatic({ root: folder, path: 'index.html' }));
  app.get('/practice', (c) => c.html(phone));

  app.get('/:host/Images/:customerNumber/:kind/:file', (c) => {
    const { customerNumber, kind, file } = c.req.param();
    const firm = state.firms.find((one) => one.customerNumber === customerNumber);
    const person = firm?.people.find(({ id }) => file === `${id}.jpg`);
    const picture =
      kind === 'Photos' ? `people/${slug(person?.name ?? '')}.png` : `logos/${slug(firm?.name ?? '')}.png`;
    try {
      return c.body(readFileSync(join(pictures, picture)), 200, { 'Content-Type': 'image/png' });
    } catch {
      return c.body(null, 204); // a browser would report 404 as an error of the page
    }
  });

  app.get('*', serveStatic({ root: folder }));
  return app;
}

const phone = html`<!doctype html>
  <html lang="en">
    <head>
      <meta charset="utf-8" />
      <title>Quorvane</title>
      <style>
        body {
          display: flex;
          gap: 64px;
          align-items: center;
          justify-content: center;
          min-height: 100vh;
          margin: 0;
          background: #f4efff;
          color: #3a3a4b;
          font: 14px/1.4 system-ui;
        }
        iframe {
          flex: none;
          width: 390px;
          height: min(844px, 96vh);
          border: 10px solid #1d1d29;
          border-radius: 44px;
          background: white;
        }
        th,
        td {
          padding: 6px 24px 6px 0;
          text-align: left;
          vertical-align: top;
        }
        small {
          color: #68687c;
        }
      </style>
    </head>
    <body>
      <iframe src="/" title="Quorvane" allow="camera; microphone; geolocation"></iframe>
      <table>
        <caption>
          Everybody's password is welcome1.
        </caption>
        <tr>
          <th>Customer number</th>
          <th>Signs in as</th>
          <th>Who it is</th>
        </tr>
        ${Object.values(people).map(
          (person) =>
            html`<tr>
              <td>${person.customerNumber}</td>
              <td>${person.userName}</td>
              <td>${person.name}, ${person.role}<br /><small>${person.about}</small></td>
            </tr>`,
        )}
      </table>
    </body>
  </html>`;
