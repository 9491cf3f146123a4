/**
 * For what the server takes twice, or refuses the second time, whoever sent it: after a failure it is asked first whether
 * the earlier attempt has arrived all the same. `find` gives what there is then, in the place of an answer.
 */
export function sendUnlessThere<Sent, Answer>(
  find: (sent: Sent) => Promise<Answer | undefined>,
  send: (sent: Sent) => Promise<Answer>,
): (sent: Sent) => Promise<Answer> {
  let isRepeated = false;
  return async (sent) => {
    const earlier = isRepeated ? await find(sent) : undefined;
    isRepeated = true;
    return earlier ?? send(sent);
  };
}
