/*
 * Pins the exact text of the generated links, including how codes are escaped and which separator
 * joins each value.
 */
import { generateReferralLink, generateShortLink, generateShortLinkCustom, Link } from './shareLinks';

test('links carry the referral code and the language', () => {
  expect(generateShortLink(Link.post, 12)).toBe(`${Link.BaseLink}/getPost=12?lang=en`);
  expect(generateShortLink(Link.store, '3', { refCode: 'A B' })).toBe(
    `${Link.BaseLink}/getStore=3?ref=A%20B&lang=en`,
  );
  expect(generateShortLinkCustom('userId=5&story=9')).toBe(`${Link.BaseLink}/userId=5&story=9?lang=en`);
  // The path already has a `ref`, so the code 2 is dropped and only the language is added.
  expect(generateShortLinkCustom('x?ref=1', { refCode: '2' })).toBe(`${Link.BaseLink}/x?ref=1&lang=en`);
  expect(generateReferralLink('77')).toBe('https://corvanta.example/join?ref=77');
  expect(generateReferralLink('')).toBeNull();
});
