// SPDX-License-Identifier: UNLICENSED
pragma solidity ^0.8.20;

/// The sandbox's ERC-20, cut down to what the app calls. It is never deployed: the sandbox plants its
/// code and writes its storage, so the order of the variables matters (see tokens.ts).
/// After a change, run `node sandbox/chain/compileToken.ts`.
contract Token {
    mapping(address => uint256) public balanceOf;
    uint256 private paused;

    event Transfer(address indexed from, address indexed to, uint256 value);

    function transfer(address to, uint256 value) external returns (bool) {
        require(paused == 0, "paused");
        balanceOf[msg.sender] -= value;
        balanceOf[to] += value;
        emit Transfer(msg.sender, to, value);
        return true;
    }
}
