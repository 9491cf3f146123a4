/** Where the app is, and who can sign in. Only the development server has the page that shows the app's parts. */
export function printWelcome({ local, network }, { hasKit = false } = {}) {
  const [address] = [...network, ...local];
  console.log(`
  Ravelo: ${address}${hasKit ? `\n  Parçalar: ${address}kit/` : ''}

  "Hesap" > "İşletme girişi":
  Patron     kemal@aydinoto.example
  Usta       mustafa@aydinoto.example
  Çalışan    emre@aydinoto.example
  Muhasebe   selin@aydinoto.example
  "Hesap" > "Giriş yap":
  Müşteri    zeynep@example.com (araç sahibi; e-postayla giden kodlar burada görünür)

  Şifre: ravelo123     Davet kodu: IC-A3K7M2
`);
}
