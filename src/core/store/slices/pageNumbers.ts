export interface PageRequest {
  /** The first page is 1, also as text. */
  page_number: number | string;
}

export interface PageNumbers {
  currentPage?: number;
  lastPage?: number;
}

export const asksForFirstPage = (request: PageRequest) => Number(request.page_number) === 1;
