namespace Quandrel.GrillRush.Customers;

using R3;

/// <summary>An order: of a customer at the counter, or of a car at the window.</summary>
public interface ICustomerData
{
    ReadOnlyReactiveProperty<int> CountOfOrderFilled { get; }

    int OrderAmount { get; }

    /// <summary>What the customer gives for a filled order besides money.</summary>
    int Stars { get; }

    int RemainingToBeFilled { get; }

    bool IsOrderFilled { get; }

    void Fill(int reduction);
}
