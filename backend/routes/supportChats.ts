/*
 * Runs support chats for visitors and answers them from a set of prepared texts. Opening a chat
 * gives a token, and the routes under current find the chat by that token in a header. Posting a
 * message does not bring an answer: one is written when the visitor next fetches the chat, if the
 * last message has waited long enough. The list of messages is the shared state, since who wrote
 * last and how many answers were given decide what comes next.
 */
import { api, body, type Call, data, once, query, refuse } from '../api.ts';
import { email, oneOf, optional, text, textUpTo, whole } from '../fields.ts';
import { now } from '../figures.ts';
import type { ChatMessageRow, SupportChatRow } from '../seeds/supportChats.ts';
import { nextId } from '../world.ts';

const TOPICS: Record<string, string> = { problem: 'Problem', question: 'Soru', idea: 'Fikir' };
const AGENT = 'Elif, Ravelo destek';
const READING_MS = 3_000;

/** What is said to a message in which one of the words stands. */
const ANSWERS: readonly (readonly [words: RegExp, answer: string])[] = [
  [/teşekkür|sağ ?ol|eyvallah|tamamdır/, 'Rica ederim, kolay gelsin! Başka bir şey olursa buradan yazabilirsiniz.'],
  [
    /plaka|kamera|okut/,
    'Telefonu plakaya paralel tutup bir iki adım yaklaşmayı dener misiniz? Plaka ıslak ya da tozluysa silmek de yetiyor. Yine okumazsa plakayı elle yazabilirsiniz, kaydınız aynı olur.',
  ],
  [
    /şifre|giriş|oturum/,
    'Giriş ekranındaki "Şifremi unuttum" ile yeni şifre alabilirsiniz. Personelinizse, işletme sahibi de kullanıcılar ekranından şifresini sıfırlayabilir.',
  ],
  [/ödeme|tahsilat|fatura|ücret/, 'Hemen bakıyorum. İlgili iş emrinin plakasını yazar mısınız?'],
  [
    /yazıcı|etiket|tablet|cihaz/,
    'Cihazı kapatıp açınca düzeliyor mu? Düzelmiyorsa arkasındaki seri numarasını yazın, kontrol edeyim.',
  ],
];
const OTHERWISE = [
  'Hangi ekranda olduğunuzu ve ekranda ne yazdığını da yazar mısınız?',
  'Anladım, teşekkürler. Ekibe ilettim; bir gelişme olunca buradan haber vereceğim.',
  'Şu an inceliyoruz. Beklerken uygulamayı kullanmaya devam edebilirsiniz.',
];

const words = textUpTo(1_000);

function write(chat: SupportChatRow, sender: ChatMessageRow['sender'], author: string, words: string): ChatMessageRow {
  const message = { id: nextId(), sender, author, body: words, at: now() };
  chat.messages.push(message);
  return message;
}

const countAnswers = ({ messages }: SupportChatRow): number =>
  messages.filter(({ sender }) => sender === 'support').length;

function answerTo(chat: SupportChatRow, question: string): string {
  // Turkish rules turn İ into a plain i, so "ŞİFRE" becomes "şifre" and meets its pattern. The
  // default rules would leave a combining dot behind.
  const heard = question.toLocaleLowerCase('tr');
  const given = countAnswers(chat);
  // The first entry that matches wins, so a message about both a password and a payment gets the
  // password answer. Without a match the default takes over and rotates with the number of answers
  // given: after none comes the first text, after three the first again.
  const [, answer = OTHERWISE[given % OTHERWISE.length]!] = ANSWERS.find(([words]) => words.test(heard)) ?? [];
  // Only the first answer greets, with the first word of the visitor's name.
  return given === 0 ? `Merhaba ${chat.name.split(' ')[0]}, ben Elif. ${answer}` : answer;
}

/** The support team writes. */
export function answerChat(chat: SupportChatRow, words: string): void {
  write(chat, 'support', AGENT, words);
}

/** Answers what has been waiting for as long as it takes to read. */
function answerInTime(chat: SupportChatRow): void {
  const last = chat.messages.at(-1);
  // Once an answer is written the last sender is support, so further fetches add nothing. Several
  // messages in a row get a single answer, to the last of them, and each new one starts the wait
  // of three seconds again.
  const waits = chat.status === 'open' && last?.sender === 'visitor' && Date.now() - Date.parse(last.at) >= READING_MS;
  if (waits) answerChat(chat, answerTo(chat, last.body));
}

/**
 * Sends the messages whose id is above since, which relies on later messages having higher ids. Of
 * the email address, only whether there is one is shown.
 */
const show = (c: Call, chat: SupportChatRow, since = 0) => ({
  chat: {
    reference: `D-${chat.id}`,
    status: chat.status,
    topic_label: TOPICS[chat.topic],
    email_set: chat.email !== null,
  },
  messages: chat.messages.filter(({ id }) => id > since),
  online: c.var.world.supportOnline,
});

function current(c: Call): SupportChatRow {
  const token = c.req.header('X-Support-Chat-Token');
  return c.var.world.supportChats.find((chat) => chat.token === token) ?? refuse(404, 'Sohbet bulunamadı.');
}

/** Talks with the support team, for whoever holds the token of one. */
export const supportChats = api()
  .get('/public/support-chats/status', (c) => data(c, { online: c.var.world.supportOnline }))
  .post('/public/support-chats', once, async (c) => {
    // The fields source and form_ms must pass their checks but are not stored, and website serves
    // only for the refusal below.
    const {
      message,
      email: address = null,
      name,
      topic,
      website,
    } = await body(c, {
      name: text,
      topic: oneOf(Object.keys(TOPICS)),
      message: words,
      email: optional(email),
      source: oneOf(['mobile', 'web']),
      website: optional(text),
      form_ms: whole,
    });
    if (website) refuse(422, 'Mesajınız gönderilemedi.');
    // Only the answer to this request carries the token, as show leaves it out; the visitor has to
    // keep it to come back.
    const token = crypto.randomUUID();
    const chat: SupportChatRow = { id: nextId(), token, name, topic, email: address, status: 'open', messages: [] };
    c.var.world.supportChats.push(chat);
    // The notice has to come before the visitor's message. The other way round the last sender
    // would be system, and the opening message would get no answer.
    write(chat, 'system', '', 'Mesajınız destek ekibine ulaştı.');
    write(chat, 'visitor', name, message);
    return data(c, { token, ...show(c, chat) }, 201);
  })
  .get('/public/support-chats/current', (c) => {
    const chat = current(c);
    const { since } = query(c, { since: whole });
    // Runs before show, so a new answer is part of this very response. While support is offline
    // the message just waits, and the first fetch afterwards answers it.
    if (c.var.world.supportOnline) answerInTime(chat);
    return data(c, show(c, chat, since));
  })
  .post('/public/support-chats/current/messages', async (c) => {
    const chat = current(c);
    if (chat.status !== 'open') refuse(409, 'Bu sohbet kapandı.');
    const sent = await body(c, { body: words });
    return data(c, { message: write(chat, 'visitor', chat.name, sent.body) }, 201);
  })
  .post('/public/support-chats/current/close', (c) => {
    const chat = current(c);
    // Closing twice is harmless: the notice is written only while the chat is still open.
    if (chat.status === 'open') write(chat, 'system', '', 'Sohbet kapatıldı.');
    chat.status = 'closed';
    return data(c, show(c, chat));
  });
