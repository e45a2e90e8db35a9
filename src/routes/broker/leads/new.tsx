import { NotBuilt } from '@/runtime/NotBuilt';

export default function NewBrokerLead() {
  return <NotBuilt />;
}
