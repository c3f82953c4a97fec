import { ProblemNotice } from '@/design/notices/ProblemNotice';

/** Why the last post of a typed event came to nothing. */
export function PostProblem({ text }: { text: string | null }) {
  return <ProblemNotice testID="community-problem" text={text} />;
}
