/*
 * Records a whole number as the lifetime highest purchase. −1 stands for a missing value, which is
 * reported and not recorded.
 */
namespace Brindlex.Data;

public sealed class SetLifetimeHighestPurchaseCommandProcessor : CommandProcessor
{
    protected override string ReportName => GetType().Name;

    public override void Process(Command command)
    {
        var value = Whole(command.Data, "value") ?? -1;
        if (value == -1)
            Report($"Value was missing for command {command.Id}");
        else
            IapCompleteMultiOutputCommandProcessor.RecordLifetimeHighestPurchase(value);
    }
}
