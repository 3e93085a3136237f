const startUp = () => {
  jest.resetModules();
  return (require('./index.web') as typeof import('./index.web')).deviceInfo.uniqueId;
};

test('a browser keeps its id, and one that refuses storage gets a new one at each visit', () => {
  expect(startUp()).toBe(startUp());
  const refused = jest.spyOn(localStorage, 'getItem').mockImplementation(() => {
    throw new Error('denied');
  });
  expect(startUp()).toMatch(/^[\da-f-]{36}$/);
  expect(startUp()).not.toBe(startUp());
  refused.mockRestore();
});
