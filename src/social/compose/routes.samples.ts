/*
 * Example parameters for opening the composer and the post editor in each of the ways they
 * support.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';
import type { Post } from '@/social/post/Post';

/**
 * The mention in the text carries the id 2, and `tagUserIds` lists the same one; change them
 * together.
 */
const post: Post = {
  id: '101',
  content: 'Sunrise with @[liam](2) #travel',
  files: [],
  link: '',
  postType: 'friend',
  venue: { id: 'lake', name: 'Lago di Braies' },
  countries: [],
  tagUserIds: ['2'],
  taggedStores: [],
  taggedProducts: [],
  numberOfLikes: 0,
  numberOfComments: 0,
  numberOfShares: 0,
  numberOfReposts: 0,
  alreadyLiked: false,
  isLike: false,
  alreadySaved: false,
  alreadyHidden: false,
  alreadyReposted: false,
  isFollowed: false,
  canRepost: false,
  canDownload: true,
  parent: null,
};

/**
 * The first entry for `CreatePost` passes no parameters at all, while the second passes an empty
 * list, which starts an empty post. The made video names its job both on the file and beside it,
 * so the two ids have to stay equal. The draft id "gone" is meant to find nothing.
 */
export const samples: RouteSamples = {
  CreatePost: [
    {},
    { way: 'a text alone', params: { paramsData: [] } },
    {
      way: 'from the camera',
      params: {
        paramsData: {
          files: [{ url: '/files/seed/photos/latte.jpg', mimetype: 'image/jpeg', width: 1080, height: 1350 }],
        },
        music: { trackId: 1, title: 'Sunday Market', artist: 'Trio Limone' },
      },
    },
    {
      way: 'from a made video',
      params: {
        paramsData: {
          files: [
            {
              url: '/files/seed/clips/sailing.mp4',
              mimetype: 'video/mp4',
              filename: 'corvanta-ai-8001.mp4',
              thumbnailUrl: '/files/seed/clips/sailing.jpg',
              aiVideoJobId: '8001',
            },
          ],
        },
        aiVideoJobId: '8001',
      },
    },
    { way: 'a draft that has gone', params: { draftId: 'gone' } },
  ],
  Editpost: { params: { post }, member: 'maya' },
};
