import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { RewardCard } from '../RewardCard';

interface Option {
  title: string;
  /** Colour theme of the button. */
  theme?: string;
  callback?: () => void;
}

interface Props {
  title: string;
  subtitle: string;
  /** Address of the prize's picture. */
  image: string;
  ribbonText?: string;
  options?: readonly Option[];
}

/** Presents a prize, with a button for each option. */
export function PrizeModal({ title, subtitle, image, ribbonText, options = [] }: Props) {
  return (
    <RewardCard
      closeTestID="Close Prize Modal Button"
      testID="PrizeModal"
      title={title}
      subtitle={subtitle}
      image={image}
      progress={100}
      ribbon={ribbonText || 'Current Prize'}
    >
      {options.map(({ title: text, theme, callback }) => (
        <AwesomeButton
          key={text}
          text={text}
          theme={theme}
          style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
          onPress={() => {
            Lib.Modals.close();
            callback?.();
          }}
        />
      ))}
    </RewardCard>
  );
}
