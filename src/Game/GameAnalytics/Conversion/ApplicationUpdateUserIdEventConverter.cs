/*
 * Records a new or changed user id. The presence of old_user_id decides between them, not the
 * event type.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class ApplicationUpdateUserIdEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened) =>
        AddAllEventData(new ApplicationUpdateUserId(newUser: !happened.ContainsKey("old_user_id")), happened);
}
