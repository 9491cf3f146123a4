type Answer = (request: Request) => Promise<Response>;

/**
 * When a connection that was in use before breaks, browsers send its request again by themselves, also a write that has
 * been carried out. The second one gets the reply to the first, which may still be at work.
 */
export function answerOnce(answer: Answer): Answer {
  const replies = new Map<string, Promise<Response>>();
  return async (request) => {
    const { method, headers } = request;
    const id = headers.get('X-Request-Id');
    if (method === 'GET' || !id) return answer(request);
    // What breaks off on the way here ends with this line, and is no first one.
    const sent = await request.clone().text();
    // An id alone opens nothing, as it stands in logs. Without a token, what is sent tells who it is, such as a password.
    const sender = headers.get('Authorization') ?? headers.get('X-Support-Chat-Token') ?? sent;
    const key = JSON.stringify([id, sender]);
    const reply = replies.get(key) ?? answer(request);
    replies.set(key, reply);
    const { status } = await reply;
    // It has failed, and may go better the next time.
    if (status >= 500) replies.delete(key);
    return (await reply).clone();
  };
}
