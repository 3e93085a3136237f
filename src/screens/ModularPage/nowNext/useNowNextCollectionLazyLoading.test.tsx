import { act, renderHook } from '@testing-library/react-native';
import * as rowRequest from 'src/components/data/useRowRequest';
import { useNowNextCollectionLazyLoading } from './useNowNextCollectionLazyLoading';

const channels = { stripe: { channel: { channels: { items: [{ id: 'c1' }] } } } };
jest.mock('react-redux', () => ({ useSelector: (select: (state: unknown) => unknown) => select(channels) }));

const datasource = { Service: 'Tv', request: { method: 'nowandnext' }, params: {} };
const respondingWith = (title: string) => jest.fn(async () => ({ items: [{ channel_id: 'c1', title }] }));

test('the list loads again at once after a change of language or age limit', async () => {
  let request = respondingWith('Vær');
  jest.spyOn(rowRequest, 'useRowRequest').mockImplementation(() => request as never);
  const { result, rerender } = renderHook(() => useNowNextCollectionLazyLoading({ datasource }));
  await act(async () => {});
  expect(result.current.items).toMatchObject([{ title: 'Vær' }]);

  request = respondingWith('Sää');
  await act(async () => rerender(undefined));
  expect(result.current.items).toMatchObject([{ title: 'Sää' }]);
  expect(request).toHaveBeenCalledTimes(1);
});
