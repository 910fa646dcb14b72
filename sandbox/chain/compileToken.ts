/*
 * Compiles `Token.sol` and writes its bytecode to `Token.hex`, which `anvil.ts` puts at each
 * token's address.
 */
import { readFileSync, writeFileSync } from 'node:fs';

import solc from 'solc';

const beside = (name: string) => new URL(name, import.meta.url);

/**
 * Asks for the deployed code, not the creation code, because `anvil_setCode` runs no constructor.
 */
const input = {
  language: 'Solidity',
  sources: { 'Token.sol': { content: readFileSync(beside('Token.sol'), 'utf8') } },
  settings: {
    evmVersion: 'shanghai',
    optimizer: { enabled: true },
    outputSelection: { '*': { Token: ['evm.deployedBytecode.object'] } },
  },
};
const { contracts, errors } = JSON.parse(solc.compile(JSON.stringify(input)));
if (!contracts) throw new Error(JSON.stringify(errors, null, 2));

writeFileSync(beside('Token.hex'), `0x${contracts['Token.sol'].Token.evm.deployedBytecode.object}\n`);
