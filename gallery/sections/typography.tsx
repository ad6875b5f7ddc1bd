/*
 * Prints one line in each text style of the kit, then one body text for each value in VARIANTS.
 */
import { TvBodyText, TvCaption, TvH1, TvH2, TvH3, TvH4, TvSubtitle, TvSubtitle2, TvText } from 'kit';
import { VARIANTS } from 'kit/constants';
import { Sample } from '../parts';

/**
 * The shorthand keys double as the visible names and React keys.
 */
const STYLES = { TvH1, TvH2, TvH3, TvH4, TvSubtitle, TvSubtitle2, TvBodyText, TvCaption, TvText };

export const TypographySection = () => (
  <>
    {Object.entries(STYLES).map(([name, Style]) => (
      <Style key={name}>{name}: every trail starts at the door</Style>
    ))}
    <Sample title="Variants">
      {Object.values(VARIANTS).map((variant) => (
        <TvBodyText key={variant} variant={variant}>
          {variant}
        </TvBodyText>
      ))}
    </Sample>
  </>
);
