/** The same in every language. */
export const folderTexts = {
  all: 'Tutte',
  newFolder: 'Nuova cartella',
  editFolder: 'Modifica cartella',
  name: 'Nome cartella',
  onlyUnread: 'Solo chat non lette',
  rooms: 'Chat nella cartella',
  delete: 'Elimina',
  save: 'Salva',
};
