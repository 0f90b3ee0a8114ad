import { html } from 'hono/html';

/** A page of the practice firm's own, beside those of the app. */
export const layout = (title: string, content: unknown) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <title>${title}</title>
        <style>
          body {
            display: flex;
            align-items: center;
            justify-content: safe center;
            gap: 72px;
            min-height: 100vh;
            margin: 0 24px;
            color: #3a3a4b;
            font:
              16px/24px 'Source Sans 3',
              'Source Sans Pro',
              system-ui,
              sans-serif;
          }
          h1 {
            font-size: 30px;
            line-height: 36px;
          }
          h2 {
            margin: 32px 0 8px;
            font-size: 16px;
          }
          img {
            display: block;
            height: 28px;
            margin-bottom: 8px;
          }
          ul {
            padding: 0;
            list-style: none;
          }
          a {
            display: block;
            padding: 10px 0;
            border-bottom: 1px dashed #d9d9e2;
            color: #4e00ff;
            font-weight: 600;
            text-decoration: none;
          }
          h1 ~ a {
            display: inline;
            border: none;
          }
          small {
            display: block;
            color: #68687c;
            font-size: 14px;
            font-weight: 400;
            line-height: 18px;
          }
          td {
            padding: 2px 24px 2px 0;
            font-size: 14px;
            line-height: 18px;
          }
          iframe {
            position: sticky;
            top: 3vh;
            bottom: 3vh;
            flex: none;
            box-sizing: border-box;
            width: 410px;
            height: min(864px, 94vh);
            border: 10px solid #1d1d29;
            border-radius: 44px;
          }
        </style>
      </head>
      <body>
        ${content}
      </body>
    </html>`;
