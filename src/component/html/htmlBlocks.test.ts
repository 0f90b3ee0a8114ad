import { htmlBlocks, type Block } from './htmlBlocks';

/** Each paragraph in a line; a link's goal stands behind its text. */
const written = (blocks: Block[]): string =>
  blocks
    .map((block) =>
      Array.isArray(block)
        ? `| ${block.map(written).join(' | ')} |`
        : [
            '  '.repeat(block.depth),
            block.marker ? `${block.marker} ` : '',
            ...block.runs.map(({ text, link }) => (link ? `${text}(${link})` : text)),
          ].join(''),
    )
    .join('\n');

test.each([
  ['<p>Dear  all,</p>\n<p>see <b>you</b> at\n5 &amp; later<br>Noor</p>', 'Dear all,\nsee you at 5 & later\nNoor'],
  [
    '<ol start="3"><li><p>one</p></li><li>two<ul><li>deep</li></ul></li></ol>end',
    '  3. one\n  4. two\n    • deep\nend',
  ],
  ['<table><tr><th>Day</th><td>Monday</td></tr><tr><td>Room<td>4', '| Day | Monday |\n| Room | 4 |'],
  ['10<sup>-3</sup> tons of CO<sub>2</sub>, x<sup>n+1</sup>', '10⁻³ tons of CO₂, xn+1'],
  ['one<p><br></p><div>two</div>', 'one\n\u00a0\ntwo'],
  // Its markup is written as entities; these are decoded once, not twice.
  ['&lt;p&gt;Hello &amp;amp; goodbye&lt;/p&gt;&lt;p&gt;you&lt;/p&gt;', 'Hello & goodbye\nyou'],
  ['<p>&amp;lt;b&gt; is bold</p>', '&lt;b> is bold'],
  ['Ships &amp;amp; people at M&amp;uuml;ller', 'Ships & people at Müller'],
  // A text without markup keeps its lines.
  ['Prices &amp; dates\r\n\nWho meets them: 2 < 3\n', 'Prices & dates\n\nWho meets them: 2 < 3'],
  ['Ana <ana@post.example>\nand &lt;https://post.example&gt;', 'Ana <ana@post.example>\nand <https://post.example>'],
  ['Sales <last year of all', 'Sales <last year of all'],
  ['<p>See <a href="https://po', 'See'],
  // What somebody hides in it.
  [
    'Hi<img src=x onerror=alert(1)><script>alert(2)</script><iframe srcdoc="<script>alert(3)</script>">x</iframe>',
    'Hi',
  ],
  ['&lt;svg onload=alert(1)&gt;&lt;text&gt;pay&lt;/text&gt;&lt;/svg&gt;there', 'there'],
  [
    '<a href="https://quorvane.com/a b">page</a> <a href="MAILTO:hr@vlm.com">mail</a>',
    'page(https://quorvane.com/ab) mail(MAILTO:hr@vlm.com)',
  ],
  [
    '<a href="www.quorvane.com:8443/a?b=c:d">page</a> <a href="hr@vlm.com">mail</a> <a href="/news">none</a>',
    'page(https://www.quorvane.com:8443/a?b=c:d) mail(mailto:hr@vlm.com) none',
  ],
  [
    '<a href="javascript:alert(1)">a</a><a href=" java&#10;script:alert(1)">b</a><a href="data:text/html,x">c</a>',
    'abc',
  ],
])('%s', (html, expected) => {
  expect(written(htmlBlocks(html))).toBe(expected);
});

test('a long text full of signs holds up nobody', () => {
  const text = '<'.repeat(300_000);
  expect(written(htmlBlocks(text)) === text).toBe(true);
});

test('of its looks only colours and sizes are taken, and none that hides the screen', () => {
  const html =
    '<span style="position:fixed;top:0;color:#b92300;font-size:9000px">a</span><font color="transparent" size="2">b</font>';
  expect(htmlBlocks(html)).toMatchObject([
    { runs: [{ style: { color: '#b92300', fontSize: 48 } }, { style: { fontSize: 13 } }] },
  ]);
  expect(Object.keys((htmlBlocks(html)[0] as any).runs[0].style)).toEqual(['color', 'fontSize']);
});
