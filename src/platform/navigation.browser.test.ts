import { expect, test } from 'vitest';
import { prepareNavigation } from './navigation';

const file = new DataTransfer();
file.items.add(new File(['%PDF-1.7'], 'bill.pdf'));
const link = new DataTransfer();
link.setData('text/uri-list', 'https://example.org/');

test('what is let go over the page is not opened in its place, and a field takes texts', () => {
  prepareNavigation();
  const field = document.body.appendChild(document.createElement('input'));
  const isRefused = (dataTransfer: DataTransfer, place: Element) =>
    !place.dispatchEvent(new DragEvent('drop', { dataTransfer, bubbles: true, cancelable: true }));
  expect([isRefused(file, document.body), isRefused(link, document.body)]).toEqual([true, true]);
  expect([isRefused(file, field), isRefused(link, field)]).toEqual([true, false]);
});
