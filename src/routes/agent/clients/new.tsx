import { NotBuilt } from '@/runtime/NotBuilt';

export default function NewAgentClient() {
  return <NotBuilt />;
}
