namespace Brindlex.RefData;

/// <summary>One level of a club; the reference is its number.</summary>
public sealed class ClubLevel : ReferenceRecord
{
    public int CumulativeXp { get; init; }
    public int BankDonationAmountLow { get; init; }
    public int BankDonationAmountMedium { get; init; }
    public int BankDonationAmountHigh { get; init; }

    public int Number => ReferenceAsNumber;
    public List<int> BankDonationAmounts => [BankDonationAmountLow, BankDonationAmountMedium, BankDonationAmountHigh];
}
