/** One pay-in, pay-out or transfer. @provisional */
export interface PayTransaction {
  id: string;
}
