import { CommunityPostFull } from './community-post-full';
import { CommunityPostShort } from './community-post-short';
import type { PostProps } from './community-post.types';

/** A post of the community feed, as a row or as a card. */
export const CommunityPost = ({ type = 'full', ...post }: PostProps & { type?: 'short' | 'full' }) => {
  if (type === 'short') return <CommunityPostShort {...post} />;
  return type === 'full' ? <CommunityPostFull {...post} /> : null;
};
