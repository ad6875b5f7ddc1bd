import '../advancements/late-writes';
import '../advancements/service-steps';
import '../awards/service';
import '../scout-logs/service';
