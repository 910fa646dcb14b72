import { parse } from 'csv-parse/sync';

import { refuse } from '../../kit/refuse.ts';
import { type FeedRow, fixtureFeed } from './outsideShops.ts';

/** Each field that a column can be matched to, with the headers that the server knows it by. */
const HEADERS: Record<string, string[]> = {
  id: ['id', 'g:id', 'product id'],
  title: ['title', 'name', 'g:title'],
  description: ['description', 'g:description'],
  price: ['price', 'g:price'],
  sale_price: ['sale_price', 'sale price'],
  currency: ['currency'],
  stock: ['stock', 'quantity'],
  availability: ['availability'],
  image: ['image', 'image_link', 'image link'],
  additional_images: ['additional_images', 'additional_image_link'],
  category: ['category', 'product_type'],
  brand: ['brand'],
  ean: ['ean', 'gtin'],
  sku: ['sku'],
  weight: ['weight'],
  item_group_id: ['item_group_id'],
  color: ['color'],
  size: ['size'],
  condition: ['condition'],
  link: ['link'],
};

const FIELDS = Object.keys(HEADERS);

export const FEED_TEMPLATE = `${FIELDS.join(',')}\n`;

interface Feed {
  format: string;
  headers: string[];
  rows: FeedRow[];
}

function readTable(text: string): FeedRow[] {
  try {
    return parse(text, {
      bom: true,
      columns: true,
      delimiter: [',', ';', '\t'],
      relax_column_count: true,
      skip_empty_lines: true,
      trim: true,
    });
  } catch {
    return refuse(400, 'FEED_INVALID');
  }
}

function toFeed(format: string, rows: FeedRow[]): Feed {
  const [first] = rows;
  return first ? { format, headers: Object.keys(first), rows } : refuse(400, 'FEED_EMPTY');
}

/** Tables are read for real. An XML or XLSX file holds what every such file does here. */
export async function readFeedFile(file: File): Promise<Feed> {
  const format = /\.(csv|tsv|xml|xlsx)$/i.exec(file.name)?.[1]?.toUpperCase();
  if (!format) refuse(400, 'FEED_INVALID');
  const isTable = format === 'CSV' || format === 'TSV';
  return toFeed(format, isTable ? readTable(await file.text()) : fixtureFeed());
}

export function readFeedAt(url: string): Feed {
  const { host } = siteOf(url);
  return host === 'feeds.example' ? toFeed('XML', fixtureFeed()) : refuse(400, 'SITE_UNREACHABLE');
}

/** An address that the server would call: a public one, over HTTPS. */
export function siteOf(url: string): URL {
  const site = URL.parse(url) ?? refuse(400, 'INVALID_URL');
  if (/^(localhost|127\.|10\.|192\.168\.)/.test(site.hostname)) refuse(400, 'URL_NOT_ALLOWED');
  if (site.protocol !== 'https:') refuse(400, 'HTTPS_REQUIRED');
  return site;
}

/** The column that most likely fills each field. */
export const proposedMapping = (headers: string[]) =>
  Object.fromEntries(
    FIELDS.map((field) => [
      field,
      headers.find((header) => HEADERS[field]?.includes(header.toLowerCase())) ?? null,
    ]),
  );
