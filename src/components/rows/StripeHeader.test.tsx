import { screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import * as accessibility from 'src/platform/accessibility';
import { StripeHeader } from './StripeHeader';

test.each([
  ['with', true],
  ['without', false],
])(
  'a screen reader can jump to the title of a row %s a collection, and doesn’t call it disabled',
  (_, needsCollection) => {
    jest.spyOn(accessibility, 'useScreenReader').mockReturnValue(true);
    showComponent(<StripeHeader title="Films" needsCollection={needsCollection} />);
    const headings = screen.getAllByRole('heading', { name: 'Films' });
    // Within an accessible element, VoiceOver finds nothing else.
    const found = screen.root.props.accessible ? screen.root : headings[0]!;
    expect(found.props.role).toBe('heading');
    expect(found.props.accessibilityState?.disabled).not.toBe(true);
  },
);

test('automated tests find a title by its place on the page, even if its test ID is another one', () => {
  showComponent(<StripeHeader title="Fjordkino" index={3} testId="Fjordkino" />);
  expect(screen.getByLabelText('stripe_title_3').props.testID).toBe('Fjordkino');
});
