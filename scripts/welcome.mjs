/** Where the app is, and who can sign in. */
export function printWelcome(address) {
  console.log(`
  Ravelo: ${address}

  Patron   kemal@aydinoto.example   ravelo123
`);
}
