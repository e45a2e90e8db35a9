import { NotBuilt } from '@/runtime/NotBuilt';

export default function NewLead() {
  return <NotBuilt />;
}
