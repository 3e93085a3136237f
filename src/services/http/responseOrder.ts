/**
 * Recognises late responses. Responses may arrive in another order than their requests were sent, and a response lacks
 * what the viewer has changed since its request. Without this, the last one to arrive would count as the newest.
 */
export function createResponseOrder() {
  let lastRequest = 0;
  let newest = 0;
  return {
    /**
     * Call this right before you send a request. When its response has arrived, the returned function accepts it, or
     * returns false if it is late: a response to a later request, or a change, was there first.
     */
    startRequest() {
      const thisRequest = ++lastRequest;
      return (): boolean => {
        if (thisRequest < newest) return false;
        newest = thisRequest;
        return true;
      };
    },
    /** Call this when the back end has accepted a change by the viewer. Responses to earlier requests are then late. */
    noteChange() {
      newest = ++lastRequest;
    },
  };
}
