/** One item of the chat room lists. @provisional */
export interface ChatRoomSummary {
  id: string;
}
