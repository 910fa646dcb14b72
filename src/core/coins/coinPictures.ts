/**
 * Holds the bundled coin pictures that the coin list and the icon lookup share. Metro resolves
 * each `require` while bundling, so a path must be a literal string and its picture must exist.
 */
export const coinPictures = {
  vcvqLogo: require<number>('@/assets/coins/vcvq.png'),
  usdcIcon: require<number>('@/assets/coins/usdc.png'),
  usdtIcon: require<number>('@/assets/coins/usdt.png'),
  polIcon: require<number>('@/assets/coins/pol.png'),
  ethTokenIcon: require<number>('@/assets/coins/eth.png'),
  btcTokenIcon: require<number>('@/assets/coins/btc.png'),
  bitMartIcon: require<number>('@/assets/coins/generic.png'),
  xrpIcon: require<number>('@/assets/coins/xrp.png'),
  pepeIcon: require<number>('@/assets/coins/pepe.png'),
  zuredTokenIcon: require<number>('@/assets/coins/zured_token.png'),
  zuredIcon: require<number>('@/assets/coins/zured.png'),
};
