/**
 * Holds the legal texts as HTML and records which versions user 1 has accepted. legalTexts returns
 * both lists side by side; they are linked by key and version, not by reference, so an acceptance
 * can name a version whose text is not in the list. The seeds give that user three situations: an
 * older version of the terms, the current privacy notice, and no acceptance of the data processing
 * agreement. The fourth text is meant for customers.
 */
const OWNER = 1;

/**
 * The list has one text per key, in its current version. Of earlier versions it tells no more than
 * what changes says.
 */
interface LegalDocument {
  /**
   * Joins a text to its acceptances, so it has to stay the same when title, version or html
   * change.
   */
  readonly key: string;
  readonly title: string;
  /**
   * A string, because 2.0 as a number would become 2 and no longer equal the accepted '2.0'.
   */
  readonly version: string;
  /** What differs from the version before, for those who accepted that one. */
  readonly changes: readonly string[];
  /**
   * Separates the texts for workshop users from those for vehicle owners; the last of the four is
   * the only one for customers.
   */
  readonly acceptedBy: 'members' | 'customers';
  /**
   * Quotation marks and apostrophes are already written as entities, so this has to be inserted as
   * HTML; escaping it again would show tags and entities to the reader. The texts use headings,
   * nested lists, tables, quotes and line breaks, which a renderer or a filter has to let through.
   */
  readonly html: string;
}

/**
 * Holds for one user and one version: an acceptance of terms 2.3 does not cover 3.0.
 */
interface LegalAcceptance {
  readonly user_id: number;
  readonly key: string;
  readonly version: string;
  /**
   * UTC time in ISO form. The seeds give fixed times and do not count back from today, so these
   * acceptances grow older with the demo.
   */
  readonly accepted_at: string;
}

/** The legal texts, and who has accepted which version of them. */
export function legalTexts(): { legalDocuments: LegalDocument[]; legalAcceptances: LegalAcceptance[] } {
  // The four texts are constants declared further down. This works because they are read when the
  // function is called; a call made while the module is still loading, before those declarations
  // have run, would throw a ReferenceError.
  return {
    legalDocuments: [terms, privacyNotice, dataProcessing, customerPrivacyNotice],
    legalAcceptances: [
      { user_id: OWNER, key: 'terms', version: '2.3', accepted_at: '2025-02-10T07:42:00Z' },
      { user_id: OWNER, key: 'privacy_notice', version: '2.0', accepted_at: '2025-02-10T07:42:00Z' },
    ],
  };
}

/**
 * The seeds accept version 2.3, so the two changes are what the owner has not yet agreed to. They
 * cite articles by number: 5 on reading plates and registration papers, 8 on the 60 days for
 * export. Whoever renumbers the headings or alters that period has to adjust changes as well.
 */
const terms: LegalDocument = {
  key: 'terms',
  title: 'Kullanım Koşulları',
  version: '3.0',
  changes: [
    'Plaka ve ruhsat okuma özelliğinin kullanım kuralları eklendi (madde 5).',
    'Hesap kapatıldığında kayıtların dışa aktarılması için süre 30 günden 60 güne çıkarıldı (madde 8).',
  ],
  acceptedBy: 'members',
  html: `
<h1>Ravelo Kullanım Koşulları</h1>
<p>Bu koşullar, Ravelo Yazılım Anonim Şirketi (&quot;Ravelo&quot;) ile Ravelo uygulamasını kullanan işletme ve işletmenin
çalışanları (&quot;Kullanıcı&quot;) arasındaki ilişkiyi düzenler. Uygulamayı kullanmaya başlamadan önce lütfen tamamını
okuyun.</p>

<h2>1. Hizmetin kapsamı</h2>
<p>Ravelo; oto servislerinin araç kabulü, iş emri, parça, randevu ve müşteri iletişimi kayıtlarını tutmasına yarayan bir
yazılımdır. Ravelo bir servis işletmesi değildir; aracınıza yapılan işlemlerin tarafı olmaz.</p>

<h2>2. Hesap ve yetkiler</h2>
<ul>
  <li>Hesabı işletme adına açan kişi, işletmeyi temsile yetkili olduğunu beyan eder.</li>
  <li>Her çalışan kendi hesabıyla giriş yapar:
    <ul>
      <li>Şifre ve davet kodu başkasıyla paylaşılmaz.</li>
      <li>İşten ayrılan çalışanın erişimini kapatmak işletmenin sorumluluğundadır.</li>
    </ul>
  </li>
  <li>Yetkisiz bir girişten şüphelenirseniz destek ekibine gecikmeden haber verin.</li>
</ul>

<h2>3. Kullanıcının yükümlülükleri</h2>
<ol>
  <li>Kayıtları doğru ve güncel tutmak.</li>
  <li>Müşteriden alınan bilgileri yalnızca verilen hizmet için kullanmak.</li>
  <li>Müşterinin onayı olmadan tanıtım mesajı göndermemek.</li>
  <li>Uygulamanın güvenliğini zorlayacak girişimlerde bulunmamak.</li>
</ol>

<h2>4. Ücretler</h2>
<table>
  <thead><tr><th>Paket</th><th>Kullanıcı sayısı</th><th>Faturalama</th></tr></thead>
  <tbody>
    <tr><td>Başlangıç</td><td>2</td><td>Ücretsiz</td></tr>
    <tr><td>Usta</td><td>10</td><td>Aylık</td></tr>
    <tr><td>Çok Şubeli</td><td>Sınırsız</td><td>Yıllık</td></tr>
  </tbody>
</table>
<p>Ücret değişiklikleri en az 30 gün önce uygulama içinden duyurulur ve yenileme tarihinde geçerli olur.</p>

<h2>5. Plaka ve ruhsat okuma</h2>
<p>Uygulama, kamerayla çekilen plaka ve ruhsattaki yazıları tanıyabilir. Okunan bilgi bir öneridir; kaydı onaylayan
Kullanıcı, doğruluğunu kontrol etmekle yükümlüdür.</p>
<blockquote>Yalnızca servise kabul edilen ya da sahibinin izin verdiği araçların plakasını ve belgelerini
okutun.</blockquote>

<h2>6. Fikri haklar</h2>
<p>Yazılımın tüm hakları Ravelo&#39;ya, işletmenin girdiği kayıtların hakları işletmeye aittir.</p>

<h2>7. Kesinti ve sorumluluk</h2>
<p>Planlı bakımlar önceden duyurulur. Ravelo, mücbir sebeplerden ve internet bağlantısından kaynaklanan kesintilerden
sorumlu tutulamaz. Ağır kusur hâlleri saklıdır.</p>

<h2>8. Sözleşmenin sona ermesi</h2>
<p>Hesabınızı dilediğiniz zaman uygulama içinden kapatabilirsiniz. Kapanıştan sonra 60 gün boyunca kayıtlarınızı dışa
aktarabilirsiniz; bu sürenin sonunda, saklanması yasal olarak zorunlu olanlar dışındaki kayıtlar silinir.</p>

<h2>9. Uygulanacak hukuk</h2>
<p>Bu koşullara Türkiye Cumhuriyeti hukuku uygulanır. Uyuşmazlıklarda İstanbul Anadolu mahkemeleri ve icra daireleri
yetkilidir.</p>
<h3>İletişim</h3>
<p>Ravelo Yazılım A.Ş.<br>Dudullu OSB Mah. 2. Cadde No: 14, Ümraniye / İstanbul<br>hukuk@ravelo.example</p>`,
};

/**
 * Version 2.0 is the one accepted in the seeds, so raising it here would leave the owner without
 * an acceptance of the current text. The single change matches the location row of the table,
 * which limits processing to working hours. The storage periods are plain text in that table; no
 * constant feeds them.
 */
const privacyNotice: LegalDocument = {
  key: 'privacy_notice',
  title: 'Aydınlatma Metni (işletme kullanıcıları)',
  version: '2.0',
  changes: ['Konum verisinin yalnızca mesai sırasında işlendiği açıklandı.'],
  acceptedBy: 'members',
  html: `
<h1>İşletme Kullanıcıları için Aydınlatma Metni</h1>
<p>6698 sayılı Kişisel Verilerin Korunması Kanunu uyarınca, Ravelo Yazılım A.Ş. veri sorumlusu olarak işletme
kullanıcılarının kişisel verilerini aşağıda açıklanan biçimde işler.</p>

<h2>İşlenen veriler ve amaçları</h2>
<table>
  <thead><tr><th>Veri</th><th>Amaç</th><th>Saklama süresi</th></tr></thead>
  <tbody>
    <tr><td>Ad, telefon, e-posta</td><td>Hesabın açılması ve güvenliği</td><td>Hesap açık kaldıkça</td></tr>
    <tr><td>Giriş kayıtları</td><td>Yetkisiz erişimin saptanması</td><td>2 yıl</td></tr>
    <tr><td>Konum</td><td>Açık rızayla, yalnızca mesai sırasında ekip takibi</td><td>30 gün</td></tr>
    <tr><td>Destek yazışmaları</td><td>Taleplerin yanıtlanması</td><td>3 yıl</td></tr>
  </tbody>
</table>

<h2>Hukuki sebepler</h2>
<ul>
  <li>Sözleşmenin kurulması ve ifası</li>
  <li>Hukuki yükümlülüğün yerine getirilmesi</li>
  <li>Ravelo&#39;nun meşru menfaati</li>
  <li>Konum verisi için açık rıza</li>
</ul>

<h2>Aktarım</h2>
<p>Veriler Türkiye&#39;deki veri merkezlerinde saklanır. Yetkili kamu kurumlarının talepleri dışında, hizmetin
yürütülmesi için zorunlu olmayan hiç kimseyle paylaşılmaz.</p>

<h2>Haklarınız</h2>
<p>Kanunun 11. maddesi uyarınca şunları isteyebilirsiniz:</p>
<ol>
  <li>Verilerinizin işlenip işlenmediğini öğrenmek</li>
  <li>Yanlış ya da eksik verilerin düzeltilmesi</li>
  <li>Verilerin silinmesi ya da yok edilmesi</li>
  <li>Zarara uğramanız hâlinde zararın giderilmesi</li>
</ol>
<blockquote>Başvurunuzu kvkk@ravelo.example adresine iletebilirsiniz. En geç 30 gün içinde yanıtlanır.</blockquote>`,
};

/**
 * The key is dpa, unlike the constant's name, and no seeded acceptance uses it. The roles differ
 * from the notice above: for customers' records the workshop is the controller and the provider
 * acts on its instructions. The last section promises an export before deletion without naming a
 * period; the 60 days stand in the terms, of which this agreement calls itself a part.
 */
const dataProcessing: LegalDocument = {
  key: 'dpa',
  title: 'Veri İşleme Sözleşmesi',
  version: '1.0',
  changes: [],
  acceptedBy: 'members',
  html: `
<h1>Veri İşleme Sözleşmesi</h1>
<p>Servis müşterilerine ait kayıtlarda veri sorumlusu işletmedir. Ravelo bu verileri işletme adına, yalnızca onun
talimatıyla işler (&quot;veri işleyen&quot;).</p>

<h2>1. Konu ve süre</h2>
<p>Bu sözleşme, Kullanım Koşullarının ayrılmaz parçasıdır ve hesap açık kaldığı sürece geçerlidir.</p>

<h2>2. Ravelo&#39;nun yükümlülükleri</h2>
<ul>
  <li>Verileri işletmenin talimatı dışında kullanmamak</li>
  <li>Erişimi görevi gerektiren personelle sınırlamak</li>
  <li>Teknik ve idari önlemleri almak:
    <ul>
      <li>aktarımda ve saklamada şifreleme</li>
      <li>günlük yedekleme</li>
      <li>erişim kayıtlarının tutulması</li>
    </ul>
  </li>
</ul>

<h2>3. İşletmenin yükümlülükleri</h2>
<p>İşletme, müşterilerini aydınlatmakla ve gereken hâllerde açık rızalarını almakla yükümlüdür.</p>

<h2>4. Alt işleyenler</h2>
<table>
  <thead><tr><th>Hizmet</th><th>İşlenen veri</th><th>Yer</th></tr></thead>
  <tbody>
    <tr><td>Barındırma</td><td>Tüm kayıtlar</td><td>Türkiye</td></tr>
    <tr><td>SMS gönderimi</td><td>Telefon numarası, mesaj metni</td><td>Türkiye</td></tr>
  </tbody>
</table>

<h2>5. Veri ihlali</h2>
<blockquote>Ravelo, öğrendiği her veri ihlalini gecikmeden ve en geç 24 saat içinde işletmeye bildirir.</blockquote>

<h2>6. Sona erme</h2>
<p>Hesap kapandığında veriler, işletmeye dışa aktarma imkânı tanındıktan sonra silinir.</p>`,
};

/**
 * Divides the roles: the provider is the controller for the vehicle owner's account, the workshop
 * for its repair records, in line with the agreement above. The seeds hold no acceptance of this
 * text. Its changes are empty although the version is 1.2, so code that lists changes has to cope
 * with none, even past a first version.
 */
const customerPrivacyNotice: LegalDocument = {
  key: 'customer_privacy_notice',
  title: 'Aydınlatma Metni (araç sahipleri)',
  version: '1.2',
  changes: [],
  acceptedBy: 'customers',
  html: `
<h1>Araç Sahipleri için Aydınlatma Metni</h1>
<p>Ravelo Yazılım A.Ş., araç sahibi olarak açtığınız hesaba ait kişisel verileri 6698 sayılı Kanun kapsamında veri
sorumlusu sıfatıyla işler. Servislerin tuttuğu bakım ve onarım kayıtlarında veri sorumlusu ilgili servistir.</p>

<h2>Hangi verileri işliyoruz?</h2>
<table>
  <thead><tr><th>Veri</th><th>Neden</th></tr></thead>
  <tbody>
    <tr><td>E-posta, telefon</td><td>Hesabınızı açmak ve korumak</td></tr>
    <tr><td>Plaka, marka, model</td><td>Garajınızı ve bakım hatırlatmalarını göstermek</td></tr>
    <tr><td>Teklif ve randevu talepleri</td><td>Seçtiğiniz servislere iletmek</td></tr>
  </tbody>
</table>

<h2>Kimlerle paylaşıyoruz?</h2>
<ul>
  <li>Talep gönderdiğiniz servislerle, talebi yanıtlamaya yetecek kadarını</li>
  <li>Yasal olarak yetkili kamu kurumlarıyla</li>
</ul>
<blockquote>Telefon numaranız, siz paylaşmayı seçmedikçe hiçbir servise gösterilmez.</blockquote>

<h2>Haklarınız</h2>
<p>Verilerinizi görebilir, düzeltebilir ve silinmesini isteyebilirsiniz. Hesabınızı uygulamadan kapatabilir ya da
kvkk@ravelo.example adresine yazabilirsiniz.</p>`,
};
