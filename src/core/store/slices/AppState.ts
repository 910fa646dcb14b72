import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import type { User } from '@/core/user/User';
import type { Id } from '@/lib/sameId';
import type { StoreRecord } from '@/market/store/StoreRecord';
import type { SellerAnalytics, SellerInfo } from '@/seller/home/SellerInfo';
import type { Post } from '@/social/post/Post';

export interface ChatList {
  list: ChatRoomSummary[];
  pagination: { currentPage: number; firstPage: number; lastPage: number; limit: number; total: number };
}

export interface Country {
  id: number;
  name: string;
  code?: string;
  isSelected?: boolean;
}

/** A post of the feed list, with the comments that were loaded for it. */
export type ListedPost = Post & { comments?: ListedComment[] };

export interface ListedComment {
  id: Id;
  isLike?: boolean;
}

export interface ListedLocation {
  id: string;
  name: string;
  isSelected?: boolean;
}

export interface ListedPerson {
  id: string;
  name: string;
  username: string;
  userProfilePicture: string;
  isJoined: boolean;
}

export interface ListedMedia {
  id: string;
  url: string;
}

export interface NotificationEntry {
  id: Id;
  image: string;
  username: string;
  /** What happened. */
  status: string;
  time?: string;
}

export interface NotificationSection {
  id: Id;
  title: string;
  /** A "header" section belongs to a group, whose members are in `list`. */
  type?: string;
  list?: Pick<NotificationEntry, 'image' | 'username'>[];
  data: NotificationEntry[];
}

export interface AppState {
  user: User | null;
  /** A copy for screens to watch. The session itself lives in the token store. */
  userToken: string;
  postList: ListedPost[];
  selectedPost: ListedPost | null;
  locationList: ListedLocation[];
  /** The country list with its marks. */
  selectedLocation: (Country & { isSelected?: boolean })[] | null;
  followersList: ListedPerson[];
  followingsList: ListedPerson[];
  mediaList: ListedMedia[];
  notificationList: NotificationSection[];
  /** The dollar price of one QVR. */
  prices: { usd: number } | null;
  countryList: Country[];
  storeDetails: StoreRecord | null;
  /** Asks the feed to scroll to its top. */
  shouldScroll: boolean;
  is_Light: boolean;
  singleChatList: ChatList;
  zibboChatList: ChatList;
  groupChatList: ChatList;
  archivedChatList: ChatList;
  unseenChat: number;
  muteVideo: boolean;
  /** Feed videos hold still while a story plays. */
  isStoryPlaying: boolean;
  myCountry: string;
  sellerInfo: Partial<SellerInfo>;
  analytics: Partial<SellerAnalytics>;
  theme: 'dark' | 'light';
}
