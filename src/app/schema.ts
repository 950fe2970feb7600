/** Every message record of the client. Whoever speaks for the server imports this file. */
import '../net/records';
import '../actor/schema';
import '../boss/schema';
import '../fb/schema';
import '../fight/schema';
import '../general/schema';
import '../guild/schema';
import '../hud/schema';
import '../items/schema';
import '../shop/schema';
import '../events/schema';
import '../recharge/schema';
import '../role_growth/schema';
import '../scene/schema';
import '../pvp/schema';
import '../pvp/teamSchema';
import '../social/schema';
