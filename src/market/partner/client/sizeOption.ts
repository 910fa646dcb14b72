/** Finds "size" in the name of an option, in the languages that the shops write. */
export const SIZE_RE =
  /size|taglia|misura|talla|tama[ñn]o|taille|pointure|größe|grösse|große|grosse|koko|maat|storlek|størrelse|storrelse|rozmiar|tamanho|размер|サイズ|尺码|尺寸|사이즈/i;
