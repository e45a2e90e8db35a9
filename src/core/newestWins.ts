/** For answers that may come in the wrong order: an older one never replaces a newer one. */
export function newestWins() {
  let asked = 0;
  let taken = 0;
  return {
    /** Call it when asking; what it gives tells, when the answer is there, whether to take it. */
    ask() {
      asked += 1;
      const mine = asked;
      return () => {
        if (mine < taken) return false;
        taken = mine;
        return true;
      };
    },
    /** Something newer is there without asking. */
    overtake() {
      asked += 1;
      taken = asked;
    },
  };
}
