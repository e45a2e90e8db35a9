import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentQuotes() {
  return <NotBuilt />;
}
