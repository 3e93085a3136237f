import { fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { option } from 'src/platform/accessibility';
import { createDataDayPicker } from '../model/guideDays';
import { DatePickerEpgModal } from './DatePickerEpgModal';

test('VoiceOver finds each day, because no element around the list hides it', () => {
  const choose = jest.fn();
  const dates = createDataDayPicker();
  showComponent(
    <DatePickerEpgModal
      opener={{ current: null }}
      isDatePickerVisible
      setIsDatePickerVisible={() => {}}
      dates={dates}
      selectedDate={new Date()}
      setSelectedDate={choose}
    />,
  );
  const tomorrow = screen.getByRole(option(false).role!, { name: 'Tomorrow' });
  for (let outer = tomorrow.parent; outer; outer = outer.parent) {
    if (typeof outer.type === 'string' && outer !== tomorrow) expect(outer.props.accessible).not.toBe(true);
  }
  fireEvent.press(tomorrow);
  expect(choose).toHaveBeenCalledWith(dates[8]);
});
