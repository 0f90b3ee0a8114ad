import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { RichTextEditor } from './RichTextEditor';

/** What a phone's web view is given; the newest last. */
const mockPages: { props: any; ran: string[] }[] = [];

jest.mock('@expo/dom-webview', () => {
  const { useImperativeHandle, useState } = jest.requireActual('react');
  return {
    WebView({ ref, ...props }: any) {
      const [page] = useState({ props, ran: [] as string[] });
      page.props = props;
      if (!mockPages.includes(page)) mockPages.push(page);
      useImperativeHandle(ref, () => ({ injectJavaScript: (script: string) => page.ran.push(script) }));
      return null;
    },
  };
});
// What the bundler makes of a module that is marked "use dom".
jest.mock('@/component/basic/late', () => {
  const { WebView } = jest.requireActual('expo/dom/internal');
  return { late: () => (props: any) => <WebView {...props} dom={{ ...props.dom, overrideUri: 'surface.html' }} /> };
});

const tell = (type: string, data: unknown) =>
  act(async () => mockPages.at(-1)!.props.onMessage({ nativeEvent: { data: JSON.stringify({ type, data }) } }));
const load = () => tell('$$register_dom_imperative_handle_props', ['run']);
const type = (html: string) => tell('$$native_action', { actionId: 'onChange', args: [html] });
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

/** The text with which the page begins, and what its buttons did. */
const page = () => {
  const { props, ran } = mockPages.at(-1)!;
  return [props.injectedJavaScriptObject.initialProps.props.html, ran.filter((script) => script.includes('.run('))];
};

test('on phones the text and its buttons outlive the page that it is written on', async () => {
  let reset = () => {};
  function Form() {
    const [text, setText] = useState('');
    reset = () => setText('');
    return <RichTextEditor enableInput htmlText={text} onChange={setText} />;
  }
  render(<Form />);
  const bold = ['window._domRefProxy.run("bold")'];

  await press('Bold'); // too early
  await load();
  await press('Bold');
  expect(page()).toEqual(['', bold]);

  await type('<p>One</p>');
  await type('<p>One two</p>');
  expect(mockPages).toHaveLength(1);
  await act(async () => mockPages[0].props.onContentProcessDidTerminate());
  expect(page()).toEqual(['<p>One two</p>', []]);
  await load();
  await press('Bold');
  expect(page()[1]).toEqual(bold);

  await act(async () => reset());
  await load();
  await press('Bold');
  expect(page()).toEqual(['', bold]);
});
