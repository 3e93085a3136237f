import type { ComponentType } from 'react';
import Svg, { Rect, TSpan, Text as VectorText } from 'react-native-svg';
import type { DictionaryLanguage } from 'src/translations/dictionaries';

interface LabelSize {
  width?: number;
  height?: number;
}

const LETTER_COLORS = ['#FF8A3D', '#2E9BFF', '#34B35A', '#B44BFF', '#FF3D7F'];

/** A colourful word on a white label, narrow enough for the round avatar behind it. */
function KidsLabel({ word, ...size }: LabelSize & { word: string }) {
  return (
    <Svg width={104} height={33} viewBox="0 0 104 33" {...size}>
      <Rect x={20} y={6} width={64} height={22} rx={11} fill="#FFFFFF" />
      <VectorText x={52} y={22} fontSize={14} fontWeight="bold" textAnchor="middle">
        {[...word].map((letter, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a letter may stand twice in a word, and none ever moves.
          <TSpan key={position} fill={LETTER_COLORS[position % LETTER_COLORS.length]}>
            {letter}
          </TSpan>
        ))}
      </VectorText>
    </Svg>
  );
}

const English = (size: LabelSize) => <KidsLabel word="KIDS" {...size} />;
const Finnish = (size: LabelSize) => <KidsLabel word="LAPSET" {...size} />;
const Danish = (size: LabelSize) => <KidsLabel word="BØRN" {...size} />;
const NorwegianOrSwedish = (size: LabelSize) => <KidsLabel word="BARN" {...size} />;

/** The label over the avatar of a kids profile, by app language. Other languages have none. */
export const KidsTextImage: Readonly<Record<string, ComponentType<LabelSize> | undefined>> = {
  en: English,
  fi: Finnish,
  da: Danish,
  no: NorwegianOrSwedish,
  sv: NorwegianOrSwedish,
} satisfies Record<DictionaryLanguage, ComponentType<LabelSize>>;
