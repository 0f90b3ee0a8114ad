import { fireEvent, render, screen } from '@testing-library/react-native';

import { DocumentList } from './DocumentList';

test('a document can be opened, downloaded and deleted; without a download of its own the icon opens it', () => {
  const documents = [
    { DocumentId: 7, FileName: 'Invitation\u202e.pdf' }, // with a sign that turns the direction of what follows
    { DocumentId: 8, FileName: null },
  ];
  const [open, download, remove] = [jest.fn(), jest.fn(), jest.fn()];
  const list = (onDownload?: typeof download) => (
    <DocumentList
      items={documents}
      keyExtractor={(document) => document.DocumentId}
      valueExtractor={(document) => document.FileName}
      onPress={open}
      canDownload
      onDownload={onDownload}
      canDelete
      onDelete={remove}
    />
  );
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  render(list());
  press('Invitation.pdf');
  press('Download Invitation.pdf');
  press('Document'); // has no name
  press('Delete Invitation.pdf');
  screen.rerender(list(download));
  press('Download Invitation.pdf');
  expect([open, download, remove].map((action) => action.mock.calls.length)).toEqual([3, 1, 1]);
  expect(remove).toHaveBeenCalledWith(documents[0], 0);
});
