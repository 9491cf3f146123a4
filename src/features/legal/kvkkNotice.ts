/*
 * Holds the privacy notice as plain data: an opening sentence, the day of the last change and the
 * numbered sections in the order they are shown. Nothing is fetched, so the text is there as soon
 * as the module has loaded. The operator's details come from the build environment and are worked
 * into the first and the last section at that moment. A later change of those settings therefore
 * needs a new build.
 */
import { AppSettings } from '~/core/constants/AppSettings';

/**
 * One numbered part of the notice. The screen maps over the sections and draws them in array
 * order, with nothing sorted or filtered on the way.
 */
interface NoticeSection {
  /**
   * Serves as the React key of its section too, so no two sections may share a heading. The number
   * is typed into the text, as in "3/A" or "6/B", and is not counted from the position: a section
   * put in between needs its number written by hand.
   */
  readonly heading: string;
  /**
   * Each string becomes one paragraph and is its own React key, so a text must not occur twice
   * within a section. React renders the strings as text, which means that markup in them would be
   * shown as typed.
   */
  readonly paragraphs: readonly string[];
}

/**
 * Comes from the app's settings and not from the environment like the operator's details. It still
 * passes through `contact`, so an empty value would leave out its line in the same way.
 */
const { supportEmail } = AppSettings;

/** Who runs this installation. What is not set is left out. */
const operator = {
  name: import.meta.env.VITE_OPERATOR_NAME || 'Ravelo',
  address: import.meta.env.VITE_OPERATOR_ADDRESS,
  registeredEmail: import.meta.env.VITE_OPERATOR_KEP,
  phone: import.meta.env.VITE_OPERATOR_PHONE,
};

/** What is not set for this installation is left out. */
const contact = (name: string, value?: string) => (value ? [`${name}: ${value}`] : []);

/**
 * Each call gives an array of one line or of none, and spreading an empty one adds nothing. With
 * the phone "123" and no postal address, the list gets "Telefon: 123" and no line for the address.
 * An empty string counts as not set. This has to stay above `kvkkNotice`, which spreads the list
 * into its last section while the module loads; a `const` read before its own line throws.
 */
const contacts = [
  ...contact('E-posta', supportEmail),
  ...contact('Kayıtlı elektronik posta (KEP)', operator.registeredEmail),
  ...contact('Telefon', operator.phone),
  ...contact('Posta adresi', operator.address),
];

/**
 * Shown exactly as written here, as day, month and year. Nothing derives it from the sections, so
 * whoever changes their wording has to change this as well.
 */
export const KVKK_UPDATED = '17.11.2026';

/**
 * Stands above the first section as a paragraph of its own. The two pieces are joined as they are,
 * so the space at the end of the first one keeps the words apart.
 */
export const kvkkOpening =
  'Bu metin, Ravelo uygulaması üzerinden işlenen kişisel veriler için 6698 sayılı Kişisel Verilerin Korunması Kanunu ' +
  '(KVKK) uyarınca hazırlanmıştır.';

/** What happens with personal data, in the order and with the periods that the operator has committed to. */
export const kvkkNotice: readonly NoticeSection[] = [
  {
    heading: '1. VERİ SORUMLUSU VE ROLLER',
    paragraphs: [
      `Platform hesaplarına ait kişisel verilerin veri sorumlusu ${operator.name} işletmecisidir.`,
      'Her işletme, kendi müşterilerine ait kayıtların veri sorumlusudur. Platform bu kayıtları yalnızca işletme adına, veri işleyen olarak işler.',
    ],
  },
  {
    heading: '2. İŞLENEN VERİLER',
    paragraphs: [
      'Hesap bilgileri: ad soyad, telefon, e-posta, şifrenin geri döndürülemeyen özeti, rol ve yetkiler.',
      'İşletme bilgileri: işletme adı, adres, telefon, vergi numarası ve meslekler.',
      'Servis kayıtları: araç, plaka, müşteri, iş emri, fotoğraf, ses, ödeme ve mesaj kayıtları.',
      'Konum: yalnızca park yeri kaydedilirken, vitrindeki tek seferlik “Konumumu al” düğmesine dokunulduğunda ve açık rızayla vardiya boyunca yaklaşık 5 dakikada bir alınır.',
      'İşlem günlüğü: uygulamada yapılan işlemler 365 gün, para ve yetki değişikliklerinin izleri 730 gün saklanır.',
      'Teknik kayıtlar: cihaz ve uygulama sürümü, bağlantı ve hata kayıtları.',
      'Fotoğrafla araç tanıma: izin verildiğinde araç fotoğrafı, plakası telefonda kapatıldıktan sonra yapay zekâ hizmetine gönderilir.',
    ],
  },
  {
    heading: '3. AMAÇLAR VE HUKUKİ SEBEPLER',
    paragraphs: [
      'Hesabın açılması ve hizmetin sunulması: sözleşmenin kurulması ve ifası.',
      'Fatura, ödeme ve saklama yükümlülükleri: kanunlarda öngörülmesi ve hukuki yükümlülüğün yerine getirilmesi.',
      'Güvenlik, hata giderme ve kötüye kullanımın önlenmesi: meşru menfaat.',
      'Vardiya konumu, fotoğrafla araç tanıma ve ticari iletiler: açık rıza. Rıza her zaman geri alınabilir.',
    ],
  },
  {
    heading: '3/A. TOPLAMA YÖNTEMİ',
    paragraphs: [
      'Veriler; uygulamaya ve web paneline girilen bilgilerden, çekilen fotoğraf ve ses kayıtlarından, izin verilen cihaz özelliklerinden ve sunucu kayıtlarından elektronik ortamda, tamamen ya da kısmen otomatik yollarla toplanır.',
    ],
  },
  {
    heading: '4. ORTAK ARAÇ GEÇMİŞİ',
    paragraphs: [
      'Tamamlanan servis işlemleri zorunlu ve anonim ortak araç geçmişine katılır. Bu geçmişte müşteri adı, tutar ve işletme adı yer almaz.',
    ],
  },
  {
    heading: '5. AKTARIM',
    paragraphs: [
      'Veriler, hizmetin gerektirdiği ölçüde barındırma, fotoğraf saklama, hata bildirimi, anlık bildirim iletimi, adres çözümleme ve yapay zekâ hizmeti sağlayıcılarına aktarılır.',
      'Diğer işletmeler yalnızca anonim ortak araç geçmişini görür. Yetkili kurumlara, kanunun zorunlu kıldığı hâllerde bilgi verilir.',
    ],
  },
  {
    heading: '6. SAKLAMA',
    paragraphs: [
      'Sunucu erişim günlüğü 14 gün saklanır.',
      'Güvenlik olayları 90 gün, ödeme olayları 365 gün, dış servis olayları 60 gün, ölçüm olayları 90 gün saklanır.',
      'E-posta, bildirim ve zamanlanmış iş kayıtları 30 gün saklanır.',
      'Diğer kayıtlar, hesap sürdükçe ve kanuni saklama süreleri boyunca tutulur; sonra silinir ya da anonimleştirilir.',
    ],
  },
  {
    heading: '6/A. VERİ GÜVENLİĞİ',
    paragraphs: [
      'Veriler şifreli bağlantıyla iletilir. Erişim, rol ve yetkilerle sınırlanır ve kaydedilir. Oturum anahtarları telefonun güvenli alanında tutulur.',
    ],
  },
  {
    heading: '6/B. YAŞ SINIRI',
    paragraphs: ['Uygulama 18 yaşından küçükler için değildir; bilerek onlara ait hesap açılmaz.'],
  },
  {
    heading: '7. HAKLARINIZ VE HESAP SİLME',
    paragraphs: [
      'KVKK’nın 11. maddesi uyarınca verilerinizin işlenip işlenmediğini öğrenme, bilgi isteme, düzeltilmesini, silinmesini ya da yok edilmesini isteme, aktarıldığı kişileri bilme, otomatik analiz sonucuna itiraz etme ve zararınızın giderilmesini talep etme hakkınız vardır.',
      'Hesabınızı “Ayarlar → Hesabımı Sil” bölümünden kendiniz silebilirsiniz. Neyin silindiği, neyin ne kadar saklandığı silmeden önce gösterilir.',
    ],
  },
  {
    heading: '8. İLETİŞİM',
    paragraphs: ['Başvurularınız en geç 30 gün içinde yanıtlanır.', ...contacts],
  },
];
