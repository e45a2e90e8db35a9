import { NotBuilt } from '@/runtime/NotBuilt';

export default function Workspace() {
  return <NotBuilt />;
}
