/** The drawing of a Material icon; "-fill" at the end of the name gives the filled one. */
declare module 'icon:*' {
  const path: string;
  export default path;
}

declare module '*.module.css' {
  const classes: Readonly<Record<string, string>>;
  export default classes;
}
