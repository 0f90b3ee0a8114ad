// Each of these adds its calls to the services.
import './session';
import './openid';
import './passwords';
import './documents';
import './waiting';
import './attendance';
import './home';
import './leave';
import './approvals';
import './timesheet';
import './travel';
import './expense';
import './training';
import './workplace';
import './helpdesk';
import './recruitment';
import './meetings';
