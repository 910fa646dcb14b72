// Imported with the type "text", these give what is written in the file.
declare module 'leaflet/dist/*' {
  const text: string;
  export default text;
}

declare module 'leaflet.markercluster/dist/*' {
  const text: string;
  export default text;
}
