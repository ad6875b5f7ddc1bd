/*
 * Draws the award linked to a requirement as a badge that opens the award's details, or nothing if
 * no award is linked.
 */
import type { TvRequirementItemProps } from 'kit/components/tv-requirement-item';
import { useNavigate } from 'app/services/navigation-ref';
import { progressFromPercent } from 'app/state/advancements/entries';
import type { RequirementNode } from 'app/state/advancements/types';
import { Badge } from '../library/badge';
import { awardImages } from '../pictures/awards';

/** The tile of an award that a requirement asks for. */
export const AwardRequirement = ({ item }: Pick<TvRequirementItemProps, 'item'>) => {
  const { navigate } = useNavigate();
  // An item is a pair of level and requirement, so the node is at index 1. The cast gives access
  // to `linkedAward`.
  const { linkedAward } = item[1] as RequirementNode;
  if (!linkedAward) return null;
  const { id, name, status, imageUrl100, percentCompleted } = linkedAward;
  return (
    <Badge
      dateAwarded={linkedAward.awardedDate as string | undefined}
      dateCompleted={linkedAward.dateEarned as string | undefined}
      id={id}
      image={id === undefined ? undefined : awardImages[id]}
      imageStyle={PICTURE}
      imageUrl={imageUrl100}
      name={name}
      onPress={() => navigate('AwardDetails', { id, status })}
      progress={percentCompleted == null ? undefined : progressFromPercent(percentCompleted)}
      status={status}
      style={TILE}
    />
  );
};

/**
 * Both style objects live outside the component, so the badge gets the same ones in each render.
 */
const PICTURE = { width: 80, height: 80 };
const TILE = { paddingVertical: 8 };
