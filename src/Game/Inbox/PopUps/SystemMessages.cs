/*
 * Holds what a fetch brought and shows it on request. GetUnreadSuccess files the records by
 * trigger, and ShowQueue picks those that are due, pairs them with a registered template and
 * starts ShowInTurn on the parent host. Display connects each pop-up's callbacks, and its OnHide
 * lets the run go on. Templates, parent and messages are kept per player, so all three must be set
 * before anything can show.
 */
using System.Collections;
using Brindlex.Protocol.Inbox;
using Google.Protobuf.Reflection;

namespace Brindlex.Inbox;

/// <summary>The system messages of the last fetch by their triggers, and the runs that show those of one trigger in turn.</summary>
public static class SystemMessages
{
    sealed class State
    {
        public OrderedDictionary<string, Func<BaseSystemMessage>> Templates { get; } = [];
        /// <summary>
        /// Null until the first fetch; ShowQueue then returns at once.
        /// </summary>
        public ILookup<string, SystemMessageWrapper>? MessagesByTrigger { get; set; }
        public Func<ModalHost>? GetParent { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static void SetTemplate(MessageDescriptor descriptor, Func<BaseSystemMessage> template)
    {
        if (Held.Templates.ContainsKey(descriptor.FullName))
            InboxLog.Warning($"Inbox: Already have a template for {descriptor.FullName}. It will be replaced.");
        Held.Templates[descriptor.FullName] = template;
    }

    /// <summary>Says on whose stack pop-ups are shown. Their runs end with it.</summary>
    public static void SetCustomParentRetriever(Func<ModalHost> getParent) => Held.GetParent = getParent;

    public static void GetUnreadSuccess(IEnumerable<UserSystemMessageResponse> records)
    {
        List<(string Trigger, SystemMessageWrapper Wrapper)> filed = [];
        foreach (var record in records)
        {
            // A message whose claim is still unconfirmed counts as read, even if the service says
            // otherwise.
            record.Read |= PersistTools.UnfinalizedReadMessageIds.Contains(record.Id);
            // A message with two triggers is filed twice, with the same wrapper under both.
            if (SystemMessageWrapperFactory.Create(record) is { } wrapper)
                filed.AddRange(wrapper.Triggers.Select(trigger => (trigger, wrapper)));
        }
        // The new lookup replaces the old one whole. Runs already started keep their own list.
        Held.MessagesByTrigger = filed.ToLookup(entry => entry.Trigger, entry => entry.Wrapper);
    }

    /// <param name="onComplete">Does not run for a trigger that no message names.</param>
    /// <param name="excludeMessageId">Is asked now for all of them, not as each comes up.</param>
    public static void ShowQueue(Action? onComplete, Predicate<string>? excludeMessageId, string trigger)
    {
        if (Held.MessagesByTrigger?.Contains(trigger) != true || Held.GetParent?.Invoke() is not { } host)
            return;
        // Sorting comes before excludeMessageId because that call may use up an allowance: with
        // priorities 5 and 1 and room for one, the message with 1 is asked about first and gets
        // it. The unconfirmed ids are looked at again, as a claim may have been sent since the
        // fetch. ToList makes the whole chain run once, so no message is asked about twice.
        var due = Held.MessagesByTrigger[trigger]
            .Where(wrapper => !wrapper.SystemMessage.Read)
            .OrderBy(wrapper => wrapper.Priority)
            .Where(wrapper => !PersistTools.UnfinalizedReadMessageIds.Contains(wrapper.SystemMessage.Id))
            .Where(wrapper => excludeMessageId?.Invoke(wrapper.SystemMessage.Id) != true)
            .SelectMany(wrapper =>
                Held.Templates.Where(template => wrapper.Carries(template.Key))
                    .Select(template => (wrapper, template.Value))
            )
            .ToList();
        foreach (var (wrapper, _) in due)
            InboxLog.Debug($"Queuing message with id {wrapper.SystemMessage.Id}");
        if (due.Count == 0 && onComplete == null)
            InboxLog.Debug($"No message is due for {trigger}");
        // An empty list is run too, so that onComplete is still called.
        host.Run(ShowInTurn(host, due, onComplete));
    }

    static IEnumerator ShowInTurn(
        ModalHost host,
        List<(SystemMessageWrapper, Func<BaseSystemMessage>)> due,
        Action? onComplete
    )
    {
        foreach (var (wrapper, template) in due)
        {
            // A message that is too early is passed over for this run, not waited for. With a
            // delay of 30, it is skipped at 30 seconds and shown at 31.
            if (World.RealTime <= wrapper.DisplayDelaySeconds)
            {
                yield return null;
                continue;
            }
            // Declared inside the loop, so each pop-up sets a flag of its own.
            var hidden = false;
            Display(host, template(), wrapper.SystemMessage, () => hidden = true);
            yield return Wait.Until(() => hidden);
            yield return Wait.Seconds(wrapper.CooldownPeriodSeconds);
        }
        onComplete?.Invoke();
    }

    static void Display(ModalHost host, BaseSystemMessage popUp, UserSystemMessageResponse record, Action onHide)
    {
        InboxLog.Debug($"Showing message with id {record.Id}. Type: {record.Body.TypeUrl}");
        BrindlexLogger.NotificationMessageAppear(record.Id);
        // The click is logged in lower case, as "close" or "mainbutton".
        popUp.OnClick = click =>
            BrindlexLogger.NotificationMessageClick(record.Id, click.ToString().ToLowerInvariant());
        popUp.OnHide = onHide;
        host.ShowNew(popUp, (shown, close) => shown.Initialize(record, close()));
    }
}
