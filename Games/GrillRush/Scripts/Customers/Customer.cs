/*
 * Counts the burgers handed over against an order size fixed at creation: Fill raises the reactive
 * count, and both the rest and the filled check are worked out from it when read.
 */
namespace Quandrel.GrillRush.Customers;

using R3;

/// <summary>The order that somebody has come with.</summary>
public sealed class Customer(int fullOrder, int stars) : ICustomerData
{
    private readonly ReactiveProperty<int> _amountFilled = new(0);

    public ReadOnlyReactiveProperty<int> CountOfOrderFilled => _amountFilled;

    public int OrderAmount => fullOrder;

    public int Stars => stars;

    public int RemainingToBeFilled => fullOrder - _amountFilled.Value;

    public bool IsOrderFilled => _amountFilled.Value == fullOrder;

    public void Fill(int reduction) => _amountFilled.Value += reduction;
}
