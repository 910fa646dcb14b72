/** "ZIBBO" is a conversation between a buyer and a store. */
export const ConversationTypeEnum = { PRIVATE: 'PRIVATE', GROUP: 'GROUP', ZIBBO: 'ZIBBO' } as const;
export type ConversationTypeEnum = keyof typeof ConversationTypeEnum;

/** For whom a message is deleted. */
export const DeteleMessageTypeEnum = { ALL: 'all', ME: 'me' } as const;
export type DeteleMessageTypeEnum = (typeof DeteleMessageTypeEnum)[keyof typeof DeteleMessageTypeEnum];

/** The list that a row belongs to. */
export const ChatTab = { MESSAGE: 'MESSAGE', GROUP: 'GROUP', ARCHIVE: 'ARCHIVE', ZIBBO: 'ZIBBO' } as const;
export type ChatTab = keyof typeof ChatTab;

/** The collections of the document database. */
export const COLLECTION = {
  USERS: 'users',
  ROOMS: 'rooms',
  MESSAGES: 'messages',
  ZIBBOMESSAGES: 'zibbo_messages',
  CONVERSATIONS: 'conversations',
  ZIBBOCONVERSATIONS: 'zibbo_conversations',
  NOTIFICATIONS: 'notifications',
  ARCHIVE: 'archives',
  ONLINE_USERS: 'online_users',
} as const;

/** The `typeMessage` of a group room document. */
export const TYPE_MESSAGE = { NFT: 0, DIRECT: 1 } as const;

/** The `type` of a message document. */
export const MessageType = {
  Text: 'Text',
  Image: 'Image',
  Video: 'Video',
  File: 'File',
  PDF: 'PDF',
  DOC: 'DOC',
} as const;
export type MessageType = keyof typeof MessageType;
