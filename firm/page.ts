import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { serveStatic } from '@hono/node-server/serve-static';
import { Hono, type Context } from 'hono';
import { html } from 'hono/html';

import { layout } from './layout';
import { meetingPassword } from './onlineMeetings';
import { people } from './people';
import type { Firm, State } from './state';

const pictures = join(__dirname, 'pictures');
const slug = (name: string) => name.toLowerCase().replace(/\W+/g, '-');

/** What the firms' web hosts hand out to anybody: the app's page, which lies in `folder`, logos and photos. */
export function page(state: State, folder: string) {
  const app = new Hono();

  app.get('/practice', (c) => c.html(phone(state.firms)));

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

  if (!existsSync(folder)) return app; // no page was built: `npm run dev` has another server for it
  app.get('/', async (c) => {
    // On a wide window the app is shown as a phone beside the list of people.
    const toPhone = "<script>if (self === top && innerWidth > 1100) location.replace('/practice')</script>";
    return c.html(readFileSync(join(folder, 'index.html'), 'utf8').replace('<head>', `$&${toPhone}`));
  });
  // A browser may keep the pieces, whose names change with what is in them; for all else it has to ask again.
  const onFound = (_: string, c: Context) =>
    c.header('Cache-Control', /^\/(_expo|assets)\//.test(c.req.path) ? 'max-age=31536000, immutable' : 'no-cache');
  app.get('/auth', serveStatic({ root: folder, path: 'index.html', onFound }));
  app.get('*', serveStatic({ root: folder, onFound }));
  return app;
}

const phone = (firms: Firm[]) =>
  layout(
    'Quorvane',
    html`<iframe src="/" title="Quorvane" allow="camera; microphone; geolocation"></iframe>
      <main>
        <h1>Who can sign in</h1>
        Everybody's password is <b>${people.noor.password}</b>, and <b>${meetingPassword}</b> for online meetings.<br />
        The app stays with its firm: <a href="/practice" onclick="forgetFirm()">start again</a> to see another one.
        <script>
          const forgetFirm = () => {
            document.querySelector('iframe').remove(); // it would keep what it knows
            for (const place of [localStorage, sessionStorage]) place.clear();
          };
        </script>
        ${firms.map(
          (firm) =>
            html`<h2>
                <img src="${firm.root}/Images/${firm.customerNumber}/Icons/Logo.png" alt="${firm.name}" />
                Customer number ${firm.customerNumber}
              </h2>
              <table>
                ${firm.people.map(
                  ({ userName, role, about }) =>
                    html`<tr>
                      <td>${userName}</td>
                      <td><b>${role}:</b> ${about}</td>
                    </tr>`,
                )}
              </table>`,
        )}
      </main>`,
  );
