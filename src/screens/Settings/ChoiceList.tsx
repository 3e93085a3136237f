import { NavigationRouteContext } from '@react-navigation/core';
import { useContext } from 'react';
import { View } from 'react-native';
import { useHasAppeared } from 'src/components/dialogs/useHasAppeared';
import type { Icon } from 'src/components/images/createIcon';
import { CheckIcon } from 'src/components/images/icons';
import { SettingsRowItem } from 'src/components/settings/SettingsRowItem';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { RouteParams } from 'src/services/navigation/screens';

export interface Choice {
  id: string;
  /** `title` and `subTitle` are text keys. */
  title: string;
  subTitle?: string;
  LeftIcon?: Icon;
  testID?: string;
}

interface ChoiceListProps<Item extends Choice> {
  choices: readonly Item[];
  chosenId?: string;
  onChoose: (choice: Item) => void;
}

/**
 * A list in which one row has a check mark. A press on a row changes the setting at once. While the page appears, the
 * list ignores presses: the second press of a double press on the previous page would change a setting by accident.
 */
export function ChoiceList<Item extends Choice>({ choices, chosenId, onChoose }: ChoiceListProps<Item>) {
  const { bodyColor } = usePageStyleOfOwnScreen();
  const translate = useTranslate();
  // The list has no title itself, so its accessible name is the title of the page.
  const page = useContext(NavigationRouteContext)?.params as RouteParams | undefined;
  const hasAppeared = useHasAppeared();
  return (
    <View
      role="radiogroup"
      aria-label={translate(page?.name || page?.title)}
      pointerEvents={hasAppeared ? 'auto' : 'none'}
    >
      {choices.map((choice, index) => {
        const isChosen = choice.id === chosenId;
        return (
          <SettingsRowItem
            // biome-ignore lint/suspicious/noArrayIndexKey: the configuration may list a choice twice
            key={index}
            item={choice}
            subTitle={choice.subTitle}
            subtitleNumberOfLines={3}
            SvgRightImage={isChosen ? CheckIcon : undefined}
            isChosen={isChosen}
            bodyColor={bodyColor}
            onPress={onChoose}
          />
        );
      })}
    </View>
  );
}
